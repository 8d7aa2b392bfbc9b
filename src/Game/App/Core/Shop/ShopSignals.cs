namespace App.Core.Shop;

/// <summary>Opens the shop.</summary>
public sealed class ShopButtonClickSignal;

/// <summary>Explains, in the open shop, what more room for businesses is good for.</summary>
public sealed class ShowExpansionInfoSignal;
