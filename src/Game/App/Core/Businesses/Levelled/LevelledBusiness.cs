using System.Numerics;

namespace App.Core.Businesses.Levelled;

/// A business that climbs a ladder of levels. Each upgrade costs money and time.
public abstract class LevelledBusiness : Business<LevelledBusinessData, LevelledBusinessView>
{
    public LevelledBusinessDto Dto { get; private set; } = new();
    public int CurrentLevel => Data.Level;
    public bool IsTopLevel => CurrentLevel >= Dto.Levels.Count - 1;
    public BigInteger GetUpgradePrice() => Level.UpgradePrice;
    public override bool CanUpgrade => !Data.IsUpgrading && !IsTopLevel && Container.SoftCurrencyController.IsEnough(GetUpgradePrice());
    /// A running upgrade is paid already.
    public override BigInteger GetCapitalization() => Dto.Levels[Data.IsUpgrading ? CurrentLevel + 1 : CurrentLevel].Capitalization;
    public override float Progress => (CurrentLevel + 1f) / Dto.Levels.Count;
    public override string LevelText => $"{LocalizeStub.Localize(Type!.DisplayName)} · {string.Format(LocalizeStub.Localize("current_max_format"), CurrentLevel + 1, Dto.Levels.Count)}";
    protected override BigInteger BaseIncome => Level.Profit;
    protected override long UpgradeSeconds => Level.UpgradeTime;
    private BusinessLevelDto Level => Dto.Levels[CurrentLevel];

    protected abstract void SendUpgrade(int level, string size);

    protected override void Load()
    {
        Container.ConfigLoader.LoadConfig<LevelledBusinessDto>(Data.GetCompanyType(), out var dto);
        Dto = dto ?? throw new InvalidOperationException($"{Data.GetCompanyType()} has no levels");
        if (Data.Level >= Dto.Levels.Count || Data.Level < 0)
        {
            Log.Error(this, $"{Data.GetCompanyType()} has no level {Data.Level + 1}");
            Data.Level = Math.Clamp(Data.Level, 0, Dto.Levels.Count - 1);
        }
        if (IsTopLevel) Data.IsUpgrading = false;
    }

    public override BigInteger GetOfflineIncome(long now, long last)
    {
        var end = Data.UpgradeEndDate;
        if (Data.IsUpgrading && last < end && end < now && !IsTopLevel)
            return Boosts.GetOfflineIncome(Level.Profit, last, end) + Boosts.GetOfflineIncome(Dto.Levels[CurrentLevel + 1].Profit, end, now);
        return Boosts.GetOfflineIncome(Level.Profit, last, now);
    }

    protected void StartUpgrade(LevelledBusiness business)
    {
        if (business == this && !Data.IsUpgrading && !IsTopLevel && Container.SoftCurrencyController.Spend(GetUpgradePrice())) StartUpgrade();
    }

    protected void SkipUpgrade(LevelledBusiness business)
    {
        if (business == this) SkipUpgrade();
    }

    protected override void RaiseLevel()
    {
        Data.Level++;
        var shown = CurrentLevel + 1;
        if (shown % 5 == 0 || CurrentLevel == 1 || IsTopLevel) SendUpgrade(shown, Size.Object ?? "");
    }

    protected override void Show(LevelledBusinessView window) => window.Show(this);
}
