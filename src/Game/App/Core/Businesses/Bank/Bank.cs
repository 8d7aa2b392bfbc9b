using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>A business that lends what savers bring. The player sets two rates; every twenty minutes a new period begins with them.</summary>
[BusinessKind(FeatureName)]
public sealed class Bank : Business<BankData, BankView>
{
    public const string FeatureName = "Bank", Texts = "business_bank_localization";
    private const string ConfigName = "BankConfig";
    private const int UpdateDelay = 1200;
    private const decimal DefaultDepositRate = 0.0704m, DefaultCreditRate = 0.0850m;

    /// <summary>What the running period earns, with the vault and the rates as they were when it was reckoned.</summary>
    private BankFigures m_Figures = null!;

    /// <summary>Told with the new value in cents.</summary>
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
    public BankViewConfig GetConfig() => new(Data.CurrentDepositRate, Data.CurrentCreditRate, m_Figures.CreditTurnoverRate, Data.VaultValue, VaultCapacity,
        m_Figures.TotalInCredits, m_Figures.IncomeFromCredits, m_Figures.PayingToInvestors, m_Figures.PayingFromInvestors, CurrentLevel);

    /// <summary>The worth of the bank. A running upgrade is paid already.</summary>
    public override BigInteger GetCapitalization() =>
        Dto.Levels.Take(IsUpgrading ? Data.Level : Data.Level - 1).Aggregate(Type.Price, (sum, level) => sum + level.UpgradePrice);
    public override float Progress => (float)Data.Level / Dto.Levels.Length;
    public override string LevelText => LevelOf(Data.Level, Dto.Levels.Length);
    protected override BigInteger BaseIncome => m_Figures.Profit;
    protected override BigInteger BaseIncomeAfterUpgrade => BaseIncome + BaseGain;
    protected override long UpgradeSeconds => CurrentLevel.UpgradeTime;
    protected override BigInteger? NextUpgradePrice => IsTopLevel ? null : UpgradePrice;

    /// <summary>What the next vault adds an hour, boosts included. There has to be a next one.</summary>
    public BigInteger VaultGain => Boosts.GetIncome(BaseGain, Now);
    /// <summary>With the player's own rates a larger vault may only lose more.</summary>
    private BigInteger BaseGain => BankFigures.Best(Dto.Rates, Dto.Levels[Data.Level]).Profit - BankFigures.Best(Dto.Rates, CurrentLevel).Profit;

    /// <summary>What it earns with the best rates, with those of a new bank, and fully built.</summary>
    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration)
    {
        if (!configuration.LoadConfig<BankDto>(ConfigName, out var dto) || !dto.IsUsable) return [];
        var first = BankFigures.Best(dto.Rates, dto.Levels[0]);
        return
        [
            first.Profit,
            (first with { DepositRate = DefaultDepositRate, CreditRate = DefaultCreditRate }).Profit,
            BankFigures.Best(dto.Rates, dto.Levels[^1]).Profit,
        ];
    }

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
        if (!Container.ConfigLoader.LoadConfig<BankDto>(ConfigName, out var dto) || !dto.IsUsable)
            throw new InvalidDataException("a bank wants levels, and rates to choose from");
        Dto = dto;
        Data.Level = Math.Clamp(Data.Level, 1, Dto.Levels.Length);
        if (IsTopLevel) Data.IsUpgrading = false;
        UpdateVaultInfo();
        (Data.CurrentDepositRate, Data.NextDepositRate) = (Deposit(Data.CurrentDepositRate), Deposit(Data.NextDepositRate));
        (Data.CurrentCreditRate, Data.NextCreditRate) = (Credit(Data.CurrentCreditRate), Credit(Data.NextCreditRate));
        if (!TimeMaster.IsCredible(Data.NextUpdateDate)) Data.NextUpdateDate = Now + UpdateDelay;
        CalculateParameters();

        // The bounds may have been others when the rates were saved.
        decimal Deposit(decimal rate) => Math.Clamp(rate, dto.Rates.MinDepositRate, dto.Rates.MaxDepositRate);
        decimal Credit(decimal rate) => Math.Clamp(rate, dto.Rates.MinCreditRate, dto.Rates.MaxCreditRate);
    }

    /// <summary>A new bank has a full vault.</summary>
    private void UpdateVaultInfo() => SetVault(Data.VaultValue > 0 ? Data.VaultValue : VaultCapacity);

    protected override void Listen()
    {
        OnMine<StartBankUpgradeSignal, Bank>(BuyUpgrade);
        OnMine<SkipBankUpgradeSignal, Bank>(SkipUpgrade);
        On<ApplyBankRatesSignal, BankRatesConfig>(ApplyNewRates);
    }

    private void ApplyNewRates(BankRatesConfig rates)
    {
        if (rates.Business == this) (Data.NextDepositRate, Data.NextCreditRate) = (rates.DepositRate, rates.CreditRate);
    }

    public void ShowRatesPanel() =>
        Open<BankRatesPanel>("BankRatesPanel", panel => panel.Prepare(), panel => panel.Init(Dto.Rates), isPopup: true);
    public void ShowVaultPanel() => Open<BankVaultPanel>("BankVaultPanel", isPopup: true);
    public void ShowLastInfoPanel() => Open<BankLastInfoPanel>("BankLastInfoPanel", isPopup: true);

    /// <summary>A new level does not fill the vault. The figures change with the next period, or with a boost before that.</summary>
    protected override void CompleteUpgrade()
    {
        Data.Level++;
        if (Data.Level % 10 == 0 || Data.Level == 2 || IsTopLevel) Container.AnalyticsEventsBusiness.SendBankUpgrade(Data.Level);
    }

    public override void AddBoost(IBusinessBoost boost)
    {
        if (boost is BusinessBoost) CalculateProfit();
        else CalculateParameters();
        base.AddBoost(boost);
    }

    protected override void Show(BankView window) => window.Show(this);

    // ---- periods

    protected override void OnSecond(long now)
    {
        if (now < Data.NextUpdateDate) return;
        // Nobody asks for the income of a raided bank; it is in its present period all the same.
        do BeginPeriod();
        while (now >= Data.NextUpdateDate);
        Changed();
    }

    /// <summary>The income of a period follows the rates and the vault with which it begins; the chosen rates earn in the next one.</summary>
    private void BeginPeriod()
    {
        CalculateParameters();
        UpdateRates();
        Data.NextUpdateDate += UpdateDelay;
    }

    private void UpdateRates()
    {
        Data.TakeNextRates();
        if (Data.VaultValue < VaultCapacity) GrowVault();
    }

    /// <summary>Pays each missed period with the figures of its end. `until` comes before now when a raid has stopped the income.</summary>
    public override BigInteger GetOfflineIncome(long until, long last)
    {
        var (now, from, total) = (Now, last, BigInteger.Zero);
        CheckUpgradeStatus(Math.Min(now, Data.NextUpdateDate));
        if (now >= Data.NextUpdateDate)
        {
            PayTo(Data.NextUpdateDate);
            Data.TakeNextRates();
            for (; Data.NextUpdateDate <= now; Data.NextUpdateDate += UpdateDelay)
            {
                CheckUpgradeStatus(Data.NextUpdateDate);
                if (Data.VaultValue != VaultCapacity) GrowVault();
                CalculateParameters();
                PayTo(Data.NextUpdateDate);
            }
        }
        PayTo(now);
        Changed();
        return total;

        void PayTo(long end)
        {
            end = Math.Min(end, until);
            if (from >= end) return;
            total += Boosts.GetOfflineIncome(BaseIncome, from, end);
            from = end;
        }
    }

    private void GrowVault() => SetVault(BigInteger.Min(VaultCapacity, Data.VaultValue + m_Figures.PayingFromInvestors));

    private void SetVault(BigInteger value)
    {
        Data.VaultValue = value;
        OnVaultValueChange?.Invoke(value);
    }

    private void CalculateParameters() => m_Figures = new(Dto.Rates, CurrentLevel, Data.VaultValue, Data.CurrentDepositRate, Data.CurrentCreditRate);

    /// <summary>Takes over the multiplier of a new level, and nothing else.</summary>
    private void CalculateProfit() => m_Figures = m_Figures with { Level = CurrentLevel };
}
