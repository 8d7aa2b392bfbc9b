using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Currency.External;
using Core.Canvases;

namespace App.Core.Businesses;

/// <summary>The three mergers alike: they show how far the conditions are met, ask what goes in, and take it once the new business is there.</summary>
public abstract class MergeBusinessController : Component, IControlEntity, IMergeBusinessController, IMergeBusinessNewAlertContainer
{
    [Inject] private WindowCreator m_WindowCreator = null!;
    [Inject] private PopupCanvas m_PopupCanvas = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] protected ConfigLoader ConfigLoader = null!;
    [Inject] protected BusinessesController Businesses = null!;

    /// <summary>The businesses that the merge window shows. They stay until the next merger, whatever the balance does meanwhile.</summary>
    private readonly Dictionary<MergeCondition, IBusiness> m_Chosen = [];
    private ChooseMergeBusinessWindow m_ChooseWindow = null!;
    private MergeBusinessPanel m_Panel = null!;
    private BusinessDto m_Type = null!;
    private Action m_TriggerStart = null!, m_TriggerCreate = null!;

    /// <summary>The category of the merged kind.</summary>
    public abstract string Category { get; }
    /// <summary>The company type, which is also the key of its stages.</summary>
    protected abstract string CompanyType { get; }
    protected abstract string WindowKey { get; }
    /// <summary>Reads the configuration; answers the price.</summary>
    protected abstract BigInteger Load(List<MergeCondition> conditions);
    /// <summary>Calls `Hear`, and `HearChoice` for each business that goes in.</summary>
    protected abstract void Listen();

    public List<MergeCondition> Conditions { get; } = [];
    public IReadOnlyDictionary<MergeCondition, IBusiness> Chosen => m_Chosen;
    public BusinessDto Type => m_Type;
    public string Description => Businesses.Describe(m_Type);
    /// <summary>The price that has to be there, in cents.</summary>
    public BigInteger Price { get; private set; }
    /// <summary>The income of the merged business at first, an hour.</summary>
    public BigInteger Income { get; private set; }
    public AlertBadge AlertBadge => m_Panel.AlertBadge;

    public bool IsPriceThere => m_SoftCurrencyController.IsEnough(Price);
    /// <summary>Without its configuration a merger has no conditions, and is off.</summary>
    public bool IsConditionMet() => Conditions.Count > 0 && IsPriceThere && Conditions.All(condition => condition.IsMetBy(condition.Best));

    public void Init(ChooseMergeBusinessWindow chooseMergeBusinessWindow)
    {
        m_ChooseWindow = chooseMergeBusinessWindow;
        m_Type = Businesses.GetBusinessDto(CompanyType) ?? throw new InvalidDataException($"there is no company type {CompanyType}");
        if (!ConfigLoader.LoadConfig<StagedBusinessDto>(CompanyType, out var stages) || stages.Upgrades.Length == 0)
            throw new InvalidDataException($"{CompanyType} has no stages");
        Income = stages.Upgrades[0].Profit;
        Price = Load(Conditions);
        Listen();
        m_EventManager.Subscribe<ChooseMergeBusinessSignal, ChooseMergeBusinessInfo>(this, Choose);
        m_EventManager.Subscribe<BusinessBoughtSignal, IBusiness>(this, Consume);
        m_EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, _ => Refresh());
        m_EventManager.Subscribe<BusinessUpdateIncomeSignal>(this, Refresh);
    }

    public void CreatePanel(Node parent)
    {
        m_Panel = parent.Add(new MergeBusinessPanel(this));
        m_Panel.Merge.OnClick.ReplaceAll(() =>
        {
            m_EventManager.TriggerEvent<MergeBusinessPanelClickSignal, string>(Category);
            m_TriggerStart();
        });
    }

    public void AfterOpen() => m_Panel.AfterOpen();

    /// <summary>The balance, or what a business has reached, is another one.</summary>
    private void Refresh()
    {
        if (m_Panel.Node.ActiveInHierarchy) m_Panel.UpdateInterface();
    }

    /// <summary>The button of the panel, and the one of the merge window.</summary>
    protected void Hear<TStart, TCreate>()
    {
        m_EventManager.Subscribe<TStart>(this, StartMerge);
        m_EventManager.Subscribe<TCreate>(this, StartCreate);
        (m_TriggerStart, m_TriggerCreate) = (m_EventManager.TriggerEvent<TStart>, m_EventManager.TriggerEvent<TCreate>);
    }

    /// <summary>A row of the merge window.</summary>
    protected void HearChoice<TSignal>(MergeCondition condition)
    {
        m_EventManager.Subscribe<TSignal>(this, () => ShowCandidates(condition));
        condition.TriggerChoice = m_EventManager.TriggerEvent<TSignal>;
    }

    private void StartMerge()
    {
        if (!IsConditionMet()) return;
        m_Chosen.Clear();
        foreach (var condition in Conditions)
            if (condition.Best is { } best) m_Chosen[condition] = best;
        var window = m_WindowCreator.GetShared<MergeBusinessesWindow>(WindowKey, m_PopupCanvas.GetTransform(), made => made.Init(this, m_TriggerCreate));
        window.Open(() => window.UpdateInterface(this));
    }

    private void ShowCandidates(MergeCondition condition) =>
        m_ChooseWindow.Open(() => m_ChooseWindow.UpdateInterface([.. condition.Candidates!().Where(condition.IsMetBy)], this, condition));

    private void Choose(ChooseMergeBusinessInfo info)
    {
        if (info.Controller == this) m_Chosen[info.Condition] = info.Business;
    }

    /// <summary>Leads to the purchase, which is like any other.</summary>
    private void StartCreate() => m_EventManager.TriggerEvent<CreateBusinessSignal, BusinessDto>(m_Type);

    /// <summary>Takes what the new business is made of, once it is there.</summary>
    private void Consume(IBusiness bought)
    {
        if (bought.Category != Category) return;
        foreach (var business in m_Chosen.Values) Businesses.CloseBusinessWithoutNotify(business);
        m_Chosen.Clear();
    }

    // ---- conditions that several mergers have

    protected MergeCondition Levelled<T>(string title, string companyType, long level) where T : LevelledBusiness => new()
    {
        Title = title,
        Picture = () => Houses.Of(Businesses.GetBusinessDto(companyType)?.Sprite, 0.5f),
        Candidates = () => [.. Businesses.GetBusinesses<T>(business => business.GetData().GetCompanyType() == companyType)
            .OrderByDescending(business => business.CurrentLevel)],
        Measure = business => [MergeSliderConfig.Of(business == null ? 0 : ((T)business).CurrentLevel + 1, level)],
    };

    protected MergeCondition Ships(params int[] counts)
    {
        var models = ConfigLoader.LoadConfig<BoatsDto>("BoatsDto", out var dto) ? dto.Boats : [];
        return new()
        {
            Title = "merge/ships",
            Advice = "merge/ships_last",
            Picture = () => null,
            BarPictures = [.. counts.Select((_, i) => models.FirstOrDefault(model => model.Type == TypeOf(i))?.Picture)],
            Candidates = () => [.. Businesses.GetBusinesses<Boating>(_ => true).OrderByDescending(boating => boating.CountActiveBoats(_ => true))],
            Measure = business =>
                [.. counts.Select((count, i) => MergeSliderConfig.Of(((Boating?)business)?.CountActiveBoats(boat => boat.Type == TypeOf(i)) ?? 0, count))],
        };

        static string TypeOf(int number) => $"shipping/tip{number + 1}";
    }
}
