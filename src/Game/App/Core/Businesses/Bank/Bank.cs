using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Lends what savers bring. The player sets two rates; every twenty minutes a new period begins with them.</summary>
[BusinessKind(FeatureName)]
public sealed class Bank : Business<BankData, BankView>
{
    public const string FeatureName = "Bank", Texts = "business_bank_localization";
    private const int UpdateDelay = 1200;
    private const decimal DefaultDepositRate = 0.0704m, DefaultCreditRate = 0.0850m;

    private BigInteger m_BaseIncome, m_IncomeFromCredits, m_PayingToInvestors, m_PayingFromInvestors, m_TotalInCredits;
    private decimal m_CreditTurnoverRate;

    /// <summary>The new value, in cents.</summary>
    public event Action<BigInteger>? OnVaultValueChange;

    public override string Category => FeatureName;
    protected override string PanelKey => "BankBusinessPanel";
    public override SKColor GetColor() => new(0x7C, 0xE7, 0xFF);
    public override GradientColor GetGradientColor() => new(new(0x5F, 0xD1, 0x78), new(0x1A, 0x9E, 0xC9));

    public BankDto Dto { get; private set; } = new();
    public int Level => Data.Level;
    public bool IsTopLevel => Data.Level >= Dto.Levels.Length;
    public BankLevelDto CurrentLevel => Dto.Levels[Data.Level - 1];
    public BigInteger VaultValue => Data.VaultValue;
    public BigInteger VaultCapacity => CurrentLevel.Capacity;
    public BigInteger UpgradePrice => CurrentLevel.UpgradePrice;
    public BankViewConfig GetConfig() => new(Data.CurrentDepositRate, Data.CurrentCreditRate, m_CreditTurnoverRate, Data.VaultValue, VaultCapacity,
        m_TotalInCredits, m_IncomeFromCredits, m_PayingToInvestors, m_PayingFromInvestors, CurrentLevel);

    /// <summary>A running upgrade is paid already.</summary>
    public override BigInteger GetCapitalization() =>
        Dto.Levels.Take(IsUpgrading ? Data.Level : Data.Level - 1).Aggregate(Type.Price, (sum, level) => sum + level.UpgradePrice);
    public override float Progress => (float)Data.Level / Dto.Levels.Length;
    public override string LevelText => LevelOf(Data.Level, Dto.Levels.Length);
    protected override BigInteger BaseIncome => m_BaseIncome;
    protected override long UpgradeSeconds => CurrentLevel.UpgradeTime;
    protected override int AvailableCount => !IsUpgrading && !IsTopLevel && Container.SoftCurrencyController.IsEnough(UpgradePrice) ? 1 : 0;

    protected override BankData MakeData(string companyType, string displayName) => new(companyType, displayName)
    {
        NextUpdateDate = Now + UpdateDelay,
        CurrentDepositRate = DefaultDepositRate,
        NextDepositRate = DefaultDepositRate,
        CurrentCreditRate = DefaultCreditRate,
        NextCreditRate = DefaultCreditRate,
    };

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<BankDto>("BankConfig", out var dto) || dto.Levels.Length == 0)
            throw new InvalidDataException("a bank has no levels");
        if (dto.Rates.MinCreditRate >= dto.Rates.MaxCreditRate || dto.Rates.MinDepositRate >= dto.Rates.MaxDepositRate)
            throw new InvalidDataException("the rates of a bank leave no choice");
        Dto = dto;
        Data.Level = Math.Clamp(Data.Level, 1, Dto.Levels.Length);
        if (IsTopLevel) Data.IsUpgrading = false;
        (Data.CurrentDepositRate, Data.NextDepositRate) = (Deposit(Data.CurrentDepositRate), Deposit(Data.NextDepositRate));
        (Data.CurrentCreditRate, Data.NextCreditRate) = (Credit(Data.CurrentCreditRate), Credit(Data.NextCreditRate));
        if (Data.VaultValue <= 0) SetVault(VaultCapacity);
        if (!TimeMaster.IsCredible(Data.NextUpdateDate) || Data.NextUpdateDate > Now + UpdateDelay) Data.NextUpdateDate = Now + UpdateDelay;
        CalculateParameters();

        // The choice may have been another one when they were saved.
        decimal Deposit(decimal rate) => Math.Clamp(rate, dto.Rates.MinDepositRate, dto.Rates.MaxDepositRate);
        decimal Credit(decimal rate) => Math.Clamp(rate, dto.Rates.MinCreditRate, dto.Rates.MaxCreditRate);
    }

    protected override void Listen()
    {
        OnMine<StartBankUpgradeSignal, Bank>(() =>
        {
            if (!IsUpgrading && !IsTopLevel && Container.SoftCurrencyController.Spend(UpgradePrice)) StartUpgrade();
        });
        OnMine<SkipBankUpgradeSignal, Bank>(SkipUpgrade);
        On<ApplyBankRatesSignal, BankRatesConfig>(rates =>
        {
            if (rates.Business == this) (Data.NextDepositRate, Data.NextCreditRate) = (rates.DepositRate, rates.CreditRate);
        });
        OnMine<OpenBankRatesSignal, Bank>(() =>
        {
            var panel = Shared<BankRatesPanel>("BankRatesPanel", panel => panel.Init(Dto.Rates), isPopup: true);
            panel.Prepare(this);
            panel.Open(panel.ShowTime);
        });
        OnMine<OpenBankVaultSignal, Bank>(() =>
        {
            var panel = Shared<BankVaultPanel>("BankVaultPanel", isPopup: true);
            panel.Open(() => panel.UpdateInterface(GetConfig()));
        });
        OnMine<OpenBankLastInfoSignal, Bank>(() =>
        {
            var panel = Shared<BankLastInfoPanel>("BankLastInfoPanel", isPopup: true);
            panel.Open(() => panel.UpdateInterface(GetConfig()));
        });
    }

    /// <summary>The vault is not filled by it, and the figures change with the next period.</summary>
    protected override void CompleteUpgrade()
    {
        Data.Level++;
        if (Data.Level % 10 == 0 || Data.Level == 2 || IsTopLevel) Container.AnalyticsEventsBusiness.SendBankUpgrade(Data.Level);
    }

    protected override void Show(BankView window)
    {
        window.Show(this);
        if (FindOpen<BankVaultPanel>("BankVaultPanel") is { } vault) vault.UpdateInterface(GetConfig());
        if (FindOpen<BankLastInfoPanel>("BankLastInfoPanel") is { } period) period.UpdateInterface(GetConfig());
    }

    // ---- periods

    protected override void OnSecond(long now)
    {
        FindOpen<BankRatesPanel>("BankRatesPanel")?.ShowTime();
        if (now < Data.NextUpdateDate) return;
        CalculateParameters();
        Data.TakeNextRates();
        FillVault();
        Data.NextUpdateDate += UpdateDelay;
        OnIncomeChanged();
    }

    /// <summary>Every missed period is paid with the figures of its end. `until` comes before now when a raid has stopped the income.</summary>
    public override BigInteger GetOfflineIncome(long until, long last)
    {
        var (now, next) = (Now, Data.NextUpdateDate);
        if (now < next)
        {
            EndUpgradeBy(now);
            return Pay(last, now);
        }
        EndUpgradeBy(next);
        var total = Pay(last, next);
        Data.TakeNextRates();
        var periods = (now - next) / UpdateDelay;
        for (var i = 0L; i <= periods; i++)
        {
            var boundary = next + UpdateDelay * i;
            EndUpgradeBy(boundary);
            FillVault();
            CalculateParameters();
            if (i > 0) total += Pay(boundary - UpdateDelay, boundary);
        }
        total += Pay(next + UpdateDelay * periods, now);
        Data.NextUpdateDate = next + UpdateDelay * (periods + 1);
        OnIncomeChanged();
        return total;

        BigInteger Pay(long from, long to) => from < Math.Min(to, until) ? Boosts.GetOfflineIncome(m_BaseIncome, Math.Max(from, last), Math.Min(to, until)) : 0;
    }

    private void FillVault()
    {
        if (Data.VaultValue < VaultCapacity) SetVault(BigInteger.Min(VaultCapacity, Data.VaultValue + m_PayingFromInvestors));
    }

    private void SetVault(BigInteger value)
    {
        Data.VaultValue = value;
        OnVaultValueChange?.Invoke(value);
    }

    /// <summary>
    /// The figures of a period, an hour. The dearer the loans, the less of the vault is lent; the better the savers are paid, the more they bring.
    /// </summary>
    private void CalculateParameters()
    {
        var (rates, vault, deposit, credit) = (Dto.Rates, Data.VaultValue, Data.CurrentDepositRate, Data.CurrentCreditRate);
        m_CreditTurnoverRate = (7 + (3 - (credit - rates.MinCreditRate) / ((rates.MaxCreditRate - rates.MinCreditRate) / 3))) / 10;
        m_TotalInCredits = vault * (int)Math.Round(m_CreditTurnoverRate * 1000) / 1000;
        m_IncomeFromCredits = m_TotalInCredits * (int)Math.Round(credit * 10000) / 10000;
        m_PayingToInvestors = vault * (int)Math.Round(deposit * 10000) / 10000;
        m_PayingFromInvestors =
            vault * (int)Math.Round(((deposit - rates.MinDepositRate) / (rates.MaxDepositRate - rates.MinDepositRate) * 2.25m + 3) * 1000) / 100000;
        m_BaseIncome = (m_IncomeFromCredits - m_PayingToInvestors) * (int)(CurrentLevel.IncomeMultiplier * 100) / 100;
    }
}
