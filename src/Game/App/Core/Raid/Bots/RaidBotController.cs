using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Raid.Signal;
using App.Core.SecondNotifier;
using Utils.Timer;

namespace App.Core.Raid.Bots;

/// <summary>
/// Plans the raids on the player: first those that insurance will hold off, then one for each income that can be locked, then none.
/// The plan follows whatever changes that.
/// </summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class RaidBotController : Component, IFocusListener, IRaidBotNotificationScheduler
{
    public const int MaxRaids = 1001;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private List<IRaidEntity> m_Entities = null!;
    [Inject] private InsuranceCurrencyController m_InsuranceCurrencyController = null!;
    [Inject] private ClickerController m_ClickerController = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private RaidBotData m_Data = null!;
    private EnemyNames m_Names = null!;
    private RaidScheduleLog m_Log = null!;
    /// <summary>Set once raids are on.</summary>
    private RaidDto? m_Config;
    private bool m_HasFocus = true;

    /// <summary>Raids come before the missed income: raiders find what the player had left behind.</summary>
    public int FocusOrder => -200;

    public Result<long> GetLastInsuranceRaidDate() =>
        m_Config is { Enabled: true } && m_Data.Raids.FindLast(raid => raid.WasInsurance) is { } last ? new(last.RaidDate, true) : default;

    public void Init(RaidDto config, EnemyNames names)
    {
        m_Data = m_DataManager.GetData<RaidBotData>();
        (m_Names, m_Log) = (names, new RaidScheduleLog(config));
        foreach (var entity in m_Entities)
        {
            if (!m_Data.RaidEntities.TryGetValue(entity.Key, out var data)) m_Data.RaidEntities[entity.Key] = data = new();
            entity.RaidLock.Data = data;
            entity.RaidLock.OnChangeReady += () => Plan(
                $"Изменилась доступность сущности для блокировки. Новое количество: {ReadyCount}",
                "Появилась сущность для блокировки, но расписания нет - генерируем новое");
        }
        m_Log.WriteEntities(m_Entities);
        if (!AreIntervalsUsable(config)) return;

        m_Config = config;
        m_Data.LastUsedRaidId = m_Data.Raids.Select(raid => raid.Id).DefaultIfEmpty().Max();
        m_EventManager.Subscribe<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, info => Plan($"Изменение страховки: текущее значение {info.Value}"));
        m_EventManager.Subscribe<CompleteUpgradeClickerSignal, int>(this,
            level => Plan(
                $"Изменился уровень кликера: {level + 1}. Минимальный уровень для рейдов: {config.ClickerLevel}",
                "Уровень кликера стал достаточным, генерируем расписание рейдов"));
        m_EventManager.Subscribe<SecondPassedSignal>(this, HandOverDueRaids);
        HandOverMissedRaids();
    }

    private static bool AreIntervalsUsable(RaidDto config)
    {
        var (min, max) = (config.RaidMinInterval, config.RaidMaxInterval);
        if (min < 1 || max < 1) Log.Error(null, $"[RaidBotController] Интервалы рейдов должны быть больше 0. Min: {min}, Max: {max}");
        else if (min > max) Log.Error(null, $"[RaidBotController] Минимальный интервал не может быть больше максимального. Min: {min}, Max: {max}");
        else return true;
        return false;
    }

    // ---- raids whose time has come

    public void OnFocus(bool hasFocus)
    {
        // A purchase or a sale in the last second counts, too. After a sleep of the computer that second is long past: the plan stands.
        if (!hasFocus && m_Config != null && !m_Data.Raids.Exists(IsDue)) Plan(null);
        m_HasFocus = hasFocus;
        if (hasFocus && m_Config != null) HandOverMissedRaids();
    }

    private static bool IsDue(RaidInfo raid) => raid.RaidDate <= TimeMaster.UnixNow;

    private void HandOverDueRaids()
    {
        // One raid may change the plan for the others.
        while (m_HasFocus && m_Data.Raids.FindLast(IsDue) is { } raid)
        {
            m_Data.Raids.Remove(raid);
            m_EventManager.TriggerEvent<StartPlayerRaidSignal, RaidInfo>(raid);
        }
    }

    private void HandOverMissedRaids()
    {
        var missed = m_Data.Raids.FindAll(IsDue);
        m_Data.Raids.RemoveAll(IsDue);
        if (missed.Count > 0) m_EventManager.TriggerEvent<OfflinePlayerRaidsSignal, List<RaidInfo>>(missed);
        Plan($"Инициализация завершена. Уровень кликера: {m_ClickerController.Level + 1}, минимальный для рейдов: {m_Config!.ClickerLevel}");
    }

    // ---- the plan

    private int ReadyCount => m_Entities.Count(entity => entity.RaidLock.IsReadyToLock);

    /// <summary>The texts are for the log: what has happened, and what is said besides when there was no plan before.</summary>
    private void Plan(string? reason, string? whenNew = null)
    {
        // Until the player is back, the plan stands.
        if (m_Config == null || !m_HasFocus) return;
        var (level, plannedBefore) = (m_ClickerController.Level + 1, m_Data.Raids.Count);
        m_Data.Raids = level >= m_Config.ClickerLevel ? Plan(m_Config, TimeMaster.UnixNow) : [];
        m_Log.Write(reason, plannedBefore == 0 ? whenNew : null, level, m_InsuranceCurrencyController, m_Entities, plannedBefore, m_Data.Raids);
    }

    /// <summary>Raids that are planned already keep their time and their raider.</summary>
    private List<RaidInfo> Plan(RaidDto config, long now)
    {
        var (known, raids) = (m_Data.Raids.FindAll(raid => raid.RaidDate > now), new List<RaidInfo>());
        var (ready, insurances) = (ReadyCount, m_InsuranceCurrencyController.Value);
        var insuredUntil = m_InsuranceCurrencyController.IsInfinity ? m_InsuranceCurrencyController.InfinityEndDate : 0;
        for (var time = now; ready > 0 && raids.Count < MaxRaids;)
        {
            var raid = raids.Count < known.Count ? known[raids.Count] : NewRaid(time = NextRaidTime(config, time));
            time = raid.RaidDate;
            raid.SpendInsurance = time > insuredUntil && insurances > 0;
            raid.WasInsurance = time <= insuredUntil || raid.SpendInsurance;
            if (raid.SpendInsurance) insurances--;
            else if (!raid.WasInsurance) ready--;
            raids.Add(raid);
        }
        return raids;
    }

    /// <summary>Random time after the next full hour.</summary>
    private long NextRaidTime(RaidDto config, long time) =>
        (time / TimeSpan.SecondsPerHour + 1) * TimeSpan.SecondsPerHour + m_Random.NextInt64(config.RaidMinInterval, config.RaidMaxInterval + 1);

    private RaidInfo NewRaid(long time) => new()
    {
        Id = ++m_Data.LastUsedRaidId,
        RaidDate = time,
        Enemy = new EnemyPlayerInfo { Id = Guid.NewGuid().ToString(), Name = m_Names.Any() },
    };
}
