namespace App.Core.Offers.NoAds;

/// <summary>The button on the income screen was pressed.</summary>
public sealed class NoAdsButtonClickSignal;
/// <summary>The player wants a game without interruptions.</summary>
public sealed class NoAdsBuySignal;
