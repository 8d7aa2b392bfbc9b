using System.Numerics;

namespace App.Core.Businesses;

public sealed class ApplyBankRatesSignal : ISignal<BankRatesConfig>;
public sealed class StartBankUpgradeSignal : ISignal<Bank>;
public sealed class SkipBankUpgradeSignal : ISignal<Bank>;

/// <summary>The rates that the player chose for the next period.</summary>
public sealed record BankRatesConfig(Bank Business, decimal DepositRate, decimal CreditRate);

/// <summary>The figures of the running period, as the windows show them. Money is in cents.</summary>
public sealed record BankViewConfig(decimal DepositRate, decimal CreditRate, decimal CreditTurnoverRate, BigInteger VaultValue, BigInteger VaultCapacity,
    BigInteger TotalInCredits, BigInteger IncomeFromCredits, BigInteger PayingToInvestors, BigInteger PayingFromInvestors, BankLevelDto CurrentLevelDto);
