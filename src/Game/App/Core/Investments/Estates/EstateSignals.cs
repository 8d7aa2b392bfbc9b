using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>The player chose a country in the tab.</summary>
public sealed class OnClickEstateCountrySignal : ISignal<EstateCountryDto>;
/// <summary>[the estate's id] The player wants to look at it closely.</summary>
public sealed class OpenEstateInfoSignal : ISignal<string>;
/// <summary>The player tapped its marker on the map.</summary>
public sealed class OpenEstateInfoPanelSignal : ISignal<EstateInfo>;
/// <summary>The panel of the chosen marker closed.</summary>
public sealed class DisableEstateMapArtSignal;

// Each carries the estate's id.
public sealed class BuyEstateSignal : ISignal<string>;
public sealed class EstateSellSignal : ISignal<string>;

/// <summary>Something that the player builds on an owned estate.</summary>
public sealed record EstateBuyUpgradeInfo(string EstateId, string UpgradeId, BigInteger Price);
public sealed class EstateBuyUpgradeSignal : ISignal<EstateBuyUpgradeInfo>;
