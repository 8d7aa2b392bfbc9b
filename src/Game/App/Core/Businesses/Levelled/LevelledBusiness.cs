using System.Numerics;

namespace App.Core.Businesses;

/// <summary>A business that climbs a ladder of levels. Each upgrade costs money and time.</summary>
public abstract class LevelledBusiness : Business<LevelledBusinessData, LevelledBusinessView>
{
    public LevelledBusinessDto Dto { get; private set; } = new();
    public int CurrentLevel => Data.Level;
    public bool IsTopLevel => CurrentLevel >= Dto.Levels.Count - 1;
    public BigInteger GetUpgradePrice() => Level.UpgradePrice;
    /// <summary>A running upgrade is paid already.</summary>
    public override BigInteger GetCapitalization() => Dto.Levels[IsUpgrading ? CurrentLevel + 1 : CurrentLevel].Capitalization;
    public override float Progress => (CurrentLevel + 1f) / Dto.Levels.Count;
    public override Sprite? Picture => Houses.OfLevel(Type.Sprite, CurrentLevel + 1, Progress, Raid != null, IsUpgrading);
    public override string LevelText => LevelOf(CurrentLevel + 1, Dto.Levels.Count);
    protected override BigInteger BaseIncome => Level.Profit;
    protected override BigInteger BaseIncomeAfterUpgrade => Dto.Levels[CurrentLevel + 1].Profit;
    protected override long UpgradeSeconds => Level.UpgradeTime;
    protected override BigInteger? NextUpgradePrice => IsTopLevel ? null : GetUpgradePrice();
    protected override IncomeBoostDto BoostForAds => IncomeBoostDto.Doubled;
    private BusinessLevelDto Level => Dto.Levels[CurrentLevel];

    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<LevelledBusinessDto>(type.Name, out var dto) ? FirstAndLast(dto.Levels.Select(level => level.Profit)) : [];

    /// <summary>Tells the statistics, for a kind whose upgrades are counted.</summary>
    protected virtual void SendUpgrade(int level, string size) { }

    protected override void Listen()
    {
        OnMine<StartLevelUpgradeSignal, LevelledBusiness>(BuyUpgrade);
        OnMine<SkipLevelUpgradeSignal, LevelledBusiness>(SkipUpgrade);
    }

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<LevelledBusinessDto>(Data.GetCompanyType(), out var dto) || dto.Levels.Count == 0)
            throw new InvalidDataException($"{Data.GetCompanyType()} has no levels");
        Dto = dto;
        if (Data.Level >= Dto.Levels.Count || Data.Level < 0)
        {
            Log.Error(this, $"Level out of range: {Data.Level}");
            Data.Level = Math.Clamp(Data.Level, 0, Dto.Levels.Count - 1);
        }
        if (IsTopLevel) Data.IsUpgrading = false;
    }

    protected override void CompleteUpgrade()
    {
        Data.Level++;
        var shown = CurrentLevel + 1;
        if (shown % 5 == 0 || CurrentLevel == 1 || IsTopLevel) SendUpgrade(shown, Type.Size ?? "");
    }

    protected override void Show(LevelledBusinessView window) => window.Show(this);
}

/// <summary>The player starts the next upgrade of the business that the window shows. Textile and catering have signals of their own.</summary>
public sealed class StartLevelUpgradeSignal : ISignal<LevelledBusiness>;
/// <summary>The player ends the running upgrade at once.</summary>
public sealed class SkipLevelUpgradeSignal : ISignal<LevelledBusiness>;
