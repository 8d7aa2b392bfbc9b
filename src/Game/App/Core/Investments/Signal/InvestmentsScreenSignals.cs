namespace App.Core.Investments.Signal;

// The tab was switched on, or off.
public sealed class OpenInvestmentsScreenSignal;
public sealed class CloseInvestmentsScreenSignal;
