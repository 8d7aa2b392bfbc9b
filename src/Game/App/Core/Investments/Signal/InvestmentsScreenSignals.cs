namespace App.Core.Investments.Signal;

// The tab was switched on, or off.
public sealed class OpenInvestmentsScreenSignal;
public sealed class CloseInvestmentsScreenSignal;

/// <summary>The tab of a market went on or off.</summary>
public sealed record InvestmentToggleStatusInfo(int Id, bool IsOn);
public sealed class InvestmentToggleChangeStatusSignal : ISignal<InvestmentToggleStatusInfo>;
