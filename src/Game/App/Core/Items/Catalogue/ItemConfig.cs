using System.Numerics;
using App.Core.Cards;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>A thing as it is shown: its record, its name in the player's language, and the light it stands in.</summary>
public sealed class ItemConfig(string typeName, string groupName, ItemData data, int taxPercentage, IItemCurrency currency, string description)
    : PooledData(typeof(ItemPanelView)), ISortablePrice, ISortFilterEntity, IFilterPurchased
{
    public string TypeName => typeName;
    public string GroupName => groupName;
    public string ItemName => data.ItemName;
    /// <summary>Name on the screen. A thing that the game no longer sells goes by its saved one.</summary>
    public string LocalizedItemName =>
        TranslationManager.Translate(data.ItemName, ItemsConstants.GetLocalizationTable(typeName, groupName), out var name) ? name : data.ItemName;
    public string LocalizedDescription => description.Length > 0 ? ItemsConstants.LocalizeItemText(typeName, groupName, description) : "";
    public ItemData Data => data;
    public IItemCurrency Currency => currency;
    public int TaxPercentage => taxPercentage;
    /// <summary>Sum that a sale brings, rounded down.</summary>
    public BigInteger PriceWithAppliedTax => data.Price * (100 - taxPercentage) / 100;

    /// <summary>The light of its tier; an offer brings its own.</summary>
    public SKColor BackgroundColor { get; private set; } = Look.Violet;
    /// <summary>Picture behind a thing that an offer has brought.</summary>
    public Sprite? Background { get; private set; }
    /// <summary>Card of a thing that an offer has brought, in place of the usual one.</summary>
    public Sprite? PanelSprite { get; private set; }
    public SKColor? GlowColor { get; private set; }
    /// <summary>The bank card that its offer brings as well.</summary>
    public ICard? OfferCard { get; set; }
    public bool IsCurrentItem { get; private set; }
    /// <summary>Its card has a padlock.</summary>
    public bool IsLocked => data.IsLocked && !data.IsOfOffer;

    public void SetBackgroundInfo(Sprite? background, SKColor color) => (Background, BackgroundColor) = (background, color);
    public void SetGlowInfo(SKColor? color) => GlowColor = color;
    public void SetCurrentItemStatus(bool isCurrent) => IsCurrentItem = isCurrent;
    public void SetPanelSprite(Sprite? panel) => PanelSprite = panel;

    /// <summary>None for a thing of an offer: it stands first, whichever way the list is sorted.</summary>
    public Result<BigInteger> PriceValue => new(PriceWithAppliedTax, !data.IsOfOffer);
    public bool IsEntityPurchased => data.IsPurchased;
}
