namespace App.Core.InstantIncome.Runtime.Signals;

/// <summary>The button was pressed.</summary>
public sealed class InstantIncomeClickedSignal;
/// <summary>Instant income was paid for.</summary>
public sealed class InstantIncomeWatchedSignal;
/// <summary>The money is due.</summary>
public sealed class InstantIncomeActivatedSignal;
