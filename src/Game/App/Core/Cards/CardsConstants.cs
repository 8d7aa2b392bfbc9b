namespace App.Core.Cards;

public static class CardsConstants
{
    public const string
        FeatureName = "Cards",
        LocalizationKey = "cards_localization",
        CardsConfigKey = "CardsConfig",
        AtlasKey = "atlas_cards",
        PushIconKey = "icon_card_push";
}

/// <summary>States of a card in the list.</summary>
public static class CardStates
{
    public const string
        Locked = "Locked",
        Available = "Available",
        AvailableForPurchase = "AvailableForPurchase",
        Hidden = "Hidden",
        IsMain = "IsMain";
}
