namespace App.Core.Businesses;

// Buying. The player wants a business; he chose a category [BusinessCategoryDto], a company type [BusinessDto]; he buys it [CreateBusinessInfo].
public sealed class StartCreateBusinessSignal;
public sealed class BusinessCategoryCreateSignal;
public sealed class CreateBusinessSignal;
public sealed class CompleteCreateBusinessSignal;

// One business [IBusiness]: look at it, give it another name, double its income for a while.
public sealed class OpenInfoBusinessWindowSignal;
public sealed class StartBusinessRenameSignal;
public sealed class BusinessBoostClickSignal;
/// [BusinessRenameInfo]
public sealed class BusinessRenameSignal;

// Selling: ask first [ConfirmPopupInfo], then do it [CloseBusinessInfo].
public sealed class ShowCloseBusinessPopupSignal;
public sealed class HideCloseBusinessPopupSignal;
public sealed class CloseBusinessSignal;

/// A business earns more or less than before.
public sealed class BusinessUpdateIncomeSignal;
/// The records are about to be saved.
public sealed class BeforeSerializeBusinessDataSignal;
/// The boost of all businesses is wanted.
public sealed class BusinessTotalBoostClickSignal;
/// [int]
public sealed class BusinessChangeTierSignal;

public sealed record CreateBusinessInfo(string Name, BusinessDto Business);
public sealed record BusinessRenameInfo(string PrevName, string NewName, IBusiness Business);
/// `WithAds`: the better price, paid for with a ticket or a video.
public sealed record CloseBusinessInfo(int Percent, IBusiness Business, bool WithAds);
