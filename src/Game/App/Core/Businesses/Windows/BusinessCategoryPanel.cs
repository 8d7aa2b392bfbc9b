using System.Numerics;
using App.Core.Alerts;

namespace App.Core.Businesses;

/// <summary>A kind of business to choose, with the price of its cheapest company.</summary>
public sealed class BusinessCategoryPanel : HouseCard
{
    public BusinessCategoryPanel(BusinessCategoryDto category, BigInteger lowestPrice) : base(TranslationManager.TranslateRaw("open_business/from", "general"))
    {
        Category = category;
        Node.Named(category.Name);
        Show(category.IconSprite, LocalizeStub.Localize(category.DisplayName), lowestPrice);
        Node.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
    }

    public BusinessCategoryDto Category { get; }
    public AlertBadge AlertBadge { get; }
}
