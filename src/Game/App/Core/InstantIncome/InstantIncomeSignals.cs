namespace App.Core.InstantIncome.Runtime.Signals;

/// The button was pressed.
public sealed class InstantIncomeClickedSignal;
/// It was paid for.
public sealed class InstantIncomeWatchedSignal;
/// The money is due.
public sealed class InstantIncomeActivatedSignal;
