namespace App.Core.Shop;

/// Opens the shop.
public sealed class ShopButtonClickSignal;

/// Explains, in the open shop, what more room for businesses is good for.
public sealed class ShowExpansionInfoSignal;
