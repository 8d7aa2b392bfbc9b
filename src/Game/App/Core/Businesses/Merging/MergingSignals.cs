namespace App.Core.Businesses;

// The merge screen has come into view. For each merger: it begins; another business is to go in; the purchase begins.
public sealed class OpenMergeBusinessesSignal;

public sealed class StartMergeMarketplaceSignal;
public sealed class OpenChooseMarketplaceCateringViewSignal;
public sealed class OpenChooseMarketplaceBoatingViewSignal;
public sealed class OpenChooseMarketplaceTextileViewSignal;
public sealed class StartCreateMarketplaceBusinessSignal;

public sealed class StartMergeMarsColonizationSignal;
public sealed class OpenChooseMarsTextileViewSignal;
public sealed class OpenChooseMarsBoatingViewSignal;
public sealed class OpenChooseMarsJewelryViewSignal;
public sealed class StartCreateMarsColonizationBusinessSignal;

public sealed class StartMergeVentureInvestorSignal;
public sealed class OpenChooseVentureBankViewSignal;
public sealed class StartCreateVentureBusinessSignal;

/// <summary>The player picked another business for a merger.</summary>
public sealed class ChooseMergeBusinessSignal : ISignal<ChooseMergeBusinessInfo>;
public sealed record ChooseMergeBusinessInfo(IBusiness Business, IMergeBusinessController Controller, MergeCondition Condition);
