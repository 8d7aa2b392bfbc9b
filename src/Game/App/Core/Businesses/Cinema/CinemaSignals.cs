using System.Numerics;

namespace App.Core.Businesses;

// The studio's window: the ways to films and people, and more places.
public sealed class OpenNewProjectsWindowSignal : ISignal<IBusiness>;
public sealed class OpenInProgressProjectsWindowSignal : ISignal<IBusiness>;
public sealed class OpenCompleteProjectsWindowSignal : ISignal<IBusiness>;
public sealed class OpenHireEmployeesWindowSignal : ISignal<IBusiness>;
public sealed class ShowEmployeesPanelSignal : ISignal<Pair<Type, IBusiness>>;
public sealed class TryStartCinemaUpgradeSignal : ISignal<Pair<CinemaUpgradeDto, IBusiness>>;
public sealed class TrySkipCinemaUpgradeSignal : ISignal<IBusiness>;

// A new film: which one, who makes it, how fast.
public sealed class OpenNewProjectWindowSignal : ISignal<CinemaNewProjectInfo>;
public sealed class OpenSelectCinemaEmployeeWindowSignal : ISignal<SelectCinemaEmployeeInfo>;
public sealed class FastChooseCinemaEmployeesSignal : ISignal<FastChooseCinemaEmployeesInfo>;
public sealed class ConfirmSelectCinemaEmployeesSignal : ISignal<SelectCinemaEmployeeInfo>;
public sealed class ClickBoostNewCinemaProjectSignal : ISignal<IBusiness>;
public sealed class StartCinemaProjectSignal : ISignal<StartCinemaProjectInfo>;

// Films that are made, or finished.
public sealed class OpenCinemaProjectSignal : ISignal<OpenCinemaProjectInfo>;
public sealed class CloseCinemaProjectSignal : ISignal<CloseCinemaProjectInfo>;
public sealed class CompleteCinemaProjectsSignal : ISignal<CinemaCompleteProjectInfo>;

// People: those who would like to be hired, and those who work here.
public sealed class UpdateOfferEmployeesSignal : ISignal<IBusiness>;
public sealed class ClickCinemaOfferEmployeeSignal : ISignal<EmployeeInfo>;
public sealed class HireCinemaEmployeeSignal : ISignal<EmployeeInfo>;
public sealed class ClickEmployeeSignal : ISignal<EmployeeInfo>;
public sealed class CinemaFireEmployeeSignal : ISignal<EmployeeInfo>;
public sealed class OpenFastHireEmployeesWindowSignal : ISignal<HireEmployeesViewInfo>;
public sealed class HireCinemaEmployeesSignal : ISignal<HireEmployeesInfo>;

public sealed record CinemaNewProjectInfo(IBusiness Business, CinemaProjectDto Project) : IBusinessMessage;
/// <summary>`SelectedEmployees` is the whole crew so far; `Employees` are the free people of the category.</summary>
public sealed record SelectCinemaEmployeeInfo(
    IBusiness Business,
    IReadOnlyList<IEmployee> SelectedEmployees,
    IReadOnlyList<IEmployee> Employees,
    string Title,
    CinemaEmployeeCategory Category,
    CinemaProjectDto ProjectDto) : IBusinessMessage;
/// <summary>`Time` is in seconds.</summary>
public sealed record StartCinemaProjectInfo(IBusiness Business, CinemaProjectDto Project, long Time, IReadOnlyList<IEmployee> SelectedEmployees)
    : IBusinessMessage;
public sealed record OpenCinemaProjectInfo(IBusiness Business, CinemaProject Project) : IBusinessMessage;
public sealed record CloseCinemaProjectInfo(IBusiness Business, CinemaProject Project) : IBusinessMessage;
public sealed record CinemaCompleteProjectInfo(IBusiness Business, IReadOnlyList<CinemaProject> Projects) : IBusinessMessage;
public sealed record EmployeeInfo(IBusiness Business, IEmployee Employee) : IBusinessMessage;
public sealed record HireEmployeesViewInfo(IBusiness Business, Type EmployeeType) : IBusinessMessage;
/// <summary>`Price` is what all of them cost.</summary>
public sealed record HireEmployeesInfo(IBusiness Business, Type Type, int Count, BigInteger Price) : IBusinessMessage;

/// <summary>Takes the first `Count` people of a kind; heard by the window that shows them.</summary>
public sealed record FastChooseCinemaEmployeesInfo(Type EmployeeType, int Count);
