using System.Numerics;

namespace App.Core.Investments.Estates;

/// The player chose a country in the tab.
public sealed class OnClickEstateCountrySignal : ISignal<EstateCountryDto>;
/// Carries the estate's id. The player wants to look at it closely.
public sealed class OpenEstateInfoSignal : ISignal<string>;
/// The player tapped its marker on the map.
public sealed class OpenEstateInfoPanelSignal : ISignal<EstateInfo>;
/// The panel of the chosen marker closed.
public sealed class DisableEstateMapArtSignal;

// Each carries the estate's id.
public sealed class BuyEstateSignal : ISignal<string>;
public sealed class EstateSellSignal : ISignal<string>;

/// Something that the player builds on an estate of his.
public sealed record EstateBuyUpgradeInfo(string EstateId, string UpgradeId, BigInteger Price);
public sealed class EstateBuyUpgradeSignal : ISignal<EstateBuyUpgradeInfo>;
