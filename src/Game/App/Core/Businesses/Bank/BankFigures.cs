using System.Numerics;

namespace App.Core.Businesses;

/// <summary>
/// What a bank earns and pays an hour, in cents, with such a vault and such rates.
/// The dearer the loans, the less of the vault is lent; the better the savers are paid, the more they bring.
/// </summary>
public sealed record BankFigures(BankRatesDto Rates, BankLevelDto Level, BigInteger Vault, decimal DepositRate, decimal CreditRate)
{
    public decimal CreditTurnoverRate => (7 + (3 - (CreditRate - Rates.MinCreditRate) / ((Rates.MaxCreditRate - Rates.MinCreditRate) / 3))) / 10;
    public BigInteger TotalInCredits => Vault * Parts(CreditTurnoverRate * 1000) / 1000;
    public BigInteger IncomeFromCredits => TotalInCredits * Parts(CreditRate * 10000) / 10000;
    public BigInteger PayingToInvestors => Vault * Parts(DepositRate * 10000) / 10000;
    public BigInteger PayingFromInvestors =>
        Vault * Parts(((DepositRate - Rates.MinDepositRate) / (Rates.MaxDepositRate - Rates.MinDepositRate) * 2.25m + 3) * 1000) / 100000;
    public BigInteger Profit => (IncomeFromCredits - PayingToInvestors) * (int)(Level.IncomeMultiplier * 100) / 100;

    /// <summary>The most that a level can earn: a full vault, the least for savers, and loans as dear as pays when less is lent for it.</summary>
    public static BankFigures Best(BankRatesDto rates, BankLevelDto level)
    {
        var credit = (rates.MinCreditRate + (rates.MaxCreditRate - rates.MinCreditRate) / 0.3m) / 2;
        return new(rates, level, level.Capacity, rates.MinDepositRate, Math.Clamp(credit, rates.MinCreditRate, rates.MaxCreditRate));
    }

    private static int Parts(decimal share) => (int)Math.Round(share);
}
