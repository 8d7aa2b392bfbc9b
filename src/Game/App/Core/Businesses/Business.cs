using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Raid;
using App.Core.UI.Utility;
using Common.Analytics;
using Common.ApplicationQuit.Signals;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>
/// What all kinds do alike. Here stands what a kind tells of itself, its life, its seconds and its income; upgrades, boosts, card and window
/// have files beside this one.
/// </summary>
public abstract partial class Business<TData, TWindow> : IShownBusiness, IBusinessNotificationController, IBusinessAvailableAlertHandler
    where TData : BusinessData where TWindow : BusinessWindow
{
    private readonly List<Action> m_StopListening = [];
    private TaskHandle? m_SecondTask;
    private BigInteger m_Income;

    // ---- what every kind tells

    public abstract string Category { get; }
    public abstract SKColor GetColor();
    public abstract GradientColor GetGradientColor();
    public abstract BigInteger GetCapitalization();
    public abstract string LevelText { get; }
    public abstract float Progress { get; }
    protected abstract TData MakeData(string companyType, string displayName);
    /// <summary>Reads its configuration and mends its record. An error here keeps the business out of the game, and its record in the file.</summary>
    protected abstract void Load();
    /// <summary>Shows what is the kind's own; the rest is there.</summary>
    protected abstract void Show(TWindow window);

    // ---- what it may add

    /// <summary>The income of an hour, without boosts.</summary>
    protected virtual BigInteger BaseIncome => 0;
    /// <summary>The place for `OnMine`, and for `On`.</summary>
    protected virtual void Listen() { }
    public virtual IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) => [];
    protected static IEnumerable<object> FirstAndLast(IEnumerable<BigInteger> incomes) => [incomes.FirstOrDefault(), incomes.LastOrDefault()];
    /// <summary>Ends what runs out in this kind alone.</summary>
    protected virtual void OnSecond(long now) { }

    // ---- what others read

    protected ControllersContainer Container { get; private set; } = null!;
    public TData Data { get; private set; } = null!;
    public BusinessDto Type { get; private set; } = null!;
    public string TypeName => LocalizeStub.Localize(Type.DisplayName);
    public Result<string> Size => new(Type.Size, Type.Size != null);
    public RaidInfo? Raid { get; private set; }
    public BigInteger GetIncome() => m_Income;
    public BigInteger GetTotalIncome() => Data.TotalIncome;
    public string GetDisplayName() => Data.DisplayName;
    public IBusinessData GetData() => Data;
    protected string AdPlace => AnalyticsInfo.GetPlace(Category);
    protected static long Now => TimeMaster.UnixNow;

    // ---- life

    public void SetData(IBusinessData data)
    {
        if (data is TData own && own.GetCategory() == Category) Data = own;
    }

    public IBusinessData CreateData(string companyType, string displayName) => Data = MakeData(companyType, displayName);

    public void Init(ControllersContainer container)
    {
        Container = container;
        Type = container.BusinessesController.GetBusinessDto(Data.GetCompanyType())
            ?? throw new InvalidDataException($"there is no company type {Data.GetCompanyType()}");
        Boosts = MakeBoosts(Data is IBoostedData boosted ? boosted.Boosts : []);
        Load();
        Changed();
        OnMine<BusinessBoostClickSignal, IBusiness>(OnBoostButtonClicked);
        On<LostFocusSignal>(() => m_SecondTask?.Stop());
        On<GetFocusSignal>(StartSeconds);
        Listen();
        StartSeconds();
    }

    public virtual void Dispose()
    {
        m_StopListening.ForEach(stop => stop());
        m_StopListening.Clear();
        m_SecondTask?.Stop();
        StopUpgradeNotification();
    }

    /// <summary>Brings income, card, windows and mark up to date. Whatever has changed here, this tells it.</summary>
    protected virtual void Changed()
    {
        m_Income = Boosts.GetIncome(BaseIncome, Now);
        UpdateScreen();
        Container.EventManager.TriggerEvent<BusinessUpdateIncomeSignal>();
        Container.EventManager.TriggerEvent<UpdateBusinessAvailableAlertSignal, IBusinessAvailableAlertHandler>(this);
    }

    // ---- each second

    private void StartSeconds()
    {
        m_SecondTask?.Stop();
        m_SecondTask = GlobalCoroutineProvider.DoCoroutine(EverySecond());
    }

    /// <summary>Waits before its first look: what was missed is paid before upgrades and boosts end.</summary>
    private IEnumerator EverySecond()
    {
        for (string? fault = null; ;)
        {
            yield return Wait.RealSeconds(1);
            try
            {
                CatchUp(Now);
                UpdateTimers(ShownWindow);
            }
            catch (Exception e)
            {
                // The clock goes on, and what fails each second is told once.
                if (e.Message != fault) Log.Exception(this, e, GetDisplayName());
                fault = e.Message;
            }
        }
    }

    public void CatchUp(long now)
    {
        CheckUpgradeStatus(now);
        if (Boosts.CheckBoosts(now)) Changed();
        OnSecond(now);
        foreach (var window in ShownFurtherWindows) window.ShowTime();
    }

    // ---- income

    public virtual void AddTotalIncome(BigInteger amount) => Data.TotalIncome += amount;

    /// <summary>The income between two moments. An upgrade that has ended meanwhile counts from its end on.</summary>
    public virtual BigInteger GetOfflineIncome(long now, long last)
    {
        if (RunningUpgrade is not { } upgrade) return Boosts.GetOfflineIncome(BaseIncome, last, now);
        var end = Math.Clamp(upgrade.UpgradeEndDate, last, now);
        return Boosts.GetOfflineIncome(BaseIncome, last, end) + Boosts.GetOfflineIncome(BaseIncomeAfterUpgrade, end, now);
    }
}
