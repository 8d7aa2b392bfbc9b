using System.Numerics;
using App.Core.Alerts;

namespace App.Core.Businesses;

/// <summary>A kind of business to choose, with the price of its cheapest company.</summary>
public sealed class BusinessCategoryPanel : HouseCard
{
    private readonly Func<BusinessCategoryDto, BigInteger> m_GetLowestPrice;

    public BusinessCategoryPanel(BusinessCategoryDto category, Func<BusinessCategoryDto, BigInteger> getLowestPrice)
        : base(TranslationManager.TranslateRaw("open_business/from", "general"))
    {
        (Category, m_GetLowestPrice) = (category, getLowestPrice);
        Node.Named(category.Name);
        ShowPrice();
        Node.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
    }

    public BusinessCategoryDto Category { get; }
    public AlertBadge AlertBadge { get; }

    public void ShowPrice() => Show(Category.IconSprite, LocalizeStub.Localize(Category.DisplayName), m_GetLowestPrice(Category));
}
