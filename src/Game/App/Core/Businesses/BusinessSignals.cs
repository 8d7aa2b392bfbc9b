
namespace App.Core.Businesses;

// The tab was switched on, or off.
public sealed class OpenBusinessesScreenSignal;
public sealed class CloseBusinessesScreenSignal;

// Buying: a business is wanted; a category was chosen [BusinessCategoryDto], a company type [BusinessDto]; it is paid for [CreateBusinessInfo].
public sealed class StartCreateBusinessSignal;
public sealed class BusinessCategoryCreateSignal : ISignal<BusinessCategoryDto>;
public sealed class CreateBusinessSignal : ISignal<BusinessDto>;
public sealed class CompleteCreateBusinessSignal : ISignal<CreateBusinessInfo>;

// One business [IBusiness]: look at it, give it another name, double its income for a while.
public sealed class OpenInfoBusinessWindowSignal : ISignal<IBusiness>;
public sealed class StartBusinessRenameSignal : ISignal<IBusiness>;
public sealed class BusinessBoostClickSignal : ISignal<IBusiness>;
public sealed class BusinessRenameSignal : ISignal<BusinessRenameInfo>;

// Selling: ask first [ConfirmPopupInfo], then do it [CloseBusinessInfo].
public sealed class ShowCloseBusinessPopupSignal : ISignal<ConfirmPopupInfo>;
public sealed class HideCloseBusinessPopupSignal;
public sealed class CloseBusinessSignal : ISignal<CloseBusinessInfo>;

/// <summary>A new business is the player's, and runs.</summary>
public sealed class BusinessBoughtSignal : ISignal<IBusiness>;
/// <summary>A business earns more or less than before.</summary>
public sealed class BusinessUpdateIncomeSignal;
/// <summary>A street wants to know its houses; the answer is `StreetChangedSignal`, from left to right.</summary>
public sealed class GetStreetSignal;
public sealed class StreetChangedSignal : ISignal<IReadOnlyList<Sprite>>;
/// <summary>The records are about to be saved.</summary>
public sealed class BeforeSerializeBusinessDataSignal;
/// <summary>The boost of all businesses is wanted.</summary>
public sealed class BusinessTotalBoostClickSignal;

/// <summary>A wish of the business that a window shows; all of the kind hear it.</summary>
public interface IBusinessMessage
{
    IBusiness Business { get; }
}

public sealed record CreateBusinessInfo(string Name, BusinessDto Business);
public sealed record BusinessRenameInfo(string PrevName, string NewName, IBusiness Business);
/// <summary>`WithAds`: the better price, paid for with a ticket or a video.</summary>
public sealed record CloseBusinessInfo(int Percent, IBusiness Business, bool WithAds);
