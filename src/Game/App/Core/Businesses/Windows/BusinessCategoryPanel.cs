using System.Numerics;
using App.Core.Alerts;

namespace App.Core.Businesses;

/// <summary>A kind of business to choose, with the price of its cheapest company.</summary>
public sealed class BusinessCategoryPanel : HouseCard
{
    private readonly Func<BusinessCategoryDto, KindForSale> m_GetCheapest;

    public BusinessCategoryPanel(BusinessCategoryDto category, Func<BusinessCategoryDto, KindForSale> getCheapest)
        : base(TranslationManager.TranslateRaw("open_business/from", "general"))
    {
        (Category, m_GetCheapest) = (category, getCheapest);
        Node.Named(category.Name);
        ShowPrice();
        Node.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
    }

    public BusinessCategoryDto Category { get; }
    public AlertBadge AlertBadge { get; }

    public void ShowPrice()
    {
        var (price, gain, owned) = m_GetCheapest(Category);
        Show(Category.IconSprite, LocalizeStub.Localize(Category.DisplayName), price, gain, owned);
    }
}

/// <summary>Its cheapest company: what that costs and brings. And how many the player has, if no company of the kind is missing.</summary>
public readonly record struct KindForSale(BigInteger Price, string? Gain, int Owned);
