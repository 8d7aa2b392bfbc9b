using System.Numerics;
using App.Core.UI;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Earns nothing by itself: gems become jewels, and finished jewels are sold by hand.</summary>
[BusinessKind(FeatureName)]
public sealed class Jewelry : Business<JewelryData, JewelryView>, IProjectedIncomeBusiness, IKnownIncomeBusiness
{
    public const string FeatureName = "Jewelry", Texts = "jewelry";
    private const int BaseCapitalization = 3_540_000, AFew = 5, MostAtOnce = 10, SecondsToTakeIt = 60, SecondsTogether = 5;

    private (int All, int Ready, string Time, int Progress) m_Seen;
    private List<ProjectDto> m_Proposal = [];
    private double m_ProposedUntil;

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(218, 30, 190);
    public override GradientColor GetGradientColor() => new(new(197, 0, 231), new(218, 30, 136));

    /// <summary>The jewels that this house can make.</summary>
    public JewelryDto Dto { get; private set; } = new();
    public JewelryResourcesDto Resources { get; private set; } = new();

    public IReadOnlyList<ProjectData> Projects => Data.Projects;
    public IEnumerable<ProjectData> FinishedProjects => Data.Projects.Where(project => project.CheckCompletion(Now));
    public int ProjectsCompleted => FinishedProjects.Count();
    public int ProjectsInProgress => Data.Projects.Count - ProjectsCompleted;
    /// <summary>Of those that are being made.</summary>
    public ProjectData? NextReady => Data.Projects.Where(project => !project.CheckCompletion(Now)).MinBy(project => project.EndDate);
    public string TimeToNextJewel => NextReady is { } next ? TimeText.AtMost(next.EndDate - Now) : "";
    /// <summary>The next one, with those that were begun with it.</summary>
    private IEnumerable<ProjectData> Coming => NextReady is { } next
        ? Data.Projects.Except(FinishedProjects).Where(project => project.EndDate <= next.EndDate + SecondsTogether)
        : [];
    public BigInteger ComingIncome => Coming.Aggregate(BigInteger.Zero, (sum, project) => sum + project.Price);
    public string ComingJewels => Tell([.. Coming.Select(project => project.ProjectName)]);
    public BigInteger GetProjectedIncome() => FinishedProjects.Aggregate(BigInteger.Zero, (sum, project) => sum + project.Price);

    public override BigInteger GetCapitalization() =>
        Data.StoredResources.Aggregate(new BigInteger(BaseCapitalization), (sum, stored) => sum + Resources.PriceOf(stored.Key) * stored.Value);

    /// <summary>The gems in stock, and those in unfinished jewels.</summary>
    public BigInteger GetMaterials() => Data.Projects.Except(FinishedProjects)
        .Select(work => Array.Find(Dto.Projects, jewel => jewel.Name == work.ProjectName)).OfType<ProjectDto>()
        .Aggregate(GetCapitalization() - BaseCapitalization, (sum, jewel) => sum + Resources.CostOf(jewel));

    /// <summary>From a thousand sold to a billion.</summary>
    public override float Progress => Math.Clamp((float)(BigInteger.Log10(Data.TotalIncome / 100 + 1) - 3) / 6, 0, 1);
    public override string LevelText => Data.Projects.Count == 0
        ? TranslationManager.TranslateRaw("gem/idle", Texts)
        : TranslationManager.Format("gem/state", Texts, ProjectsCompleted, ProjectsInProgress);
    protected override int AvailableCount => ProjectsCompleted > 0 ? 1 : 0;
    public override string? Needs => Data.Projects.Count == 0 ? TranslationManager.TranslateRaw("gem/make", Texts) : null;
    public override BigInteger NeedsPrice => BestProject is { } best ? MissingPriceOf(best) : Dto.Projects.Select(MissingPriceOf).DefaultIfEmpty().Min();

    /// <summary>Sells what is ready, or sets an idle house going again.</summary>
    public override QuickStep? QuickStep =>
        ProjectsCompleted > 0
            ? new(MaterialIconKind.CashMultiple, GetProjectedIncome(), TranslationManager.TranslateRaw("gem/sell", Texts), SellAll) { IsGain = true }
            : Data.Projects.Count == 0 ? Repetition : null;

    /// <summary>
    /// Makes once more what was sold together, or the piece that was begun last. Whoever wants many of a kind needs one tap for each.
    /// What can be paid stays for a while: no price grows under a finger.
    /// </summary>
    public QuickStep? Repetition
    {
        get
        {
            if (Raid != null) return null;
            var now = Runtime.Current.RealSinceStart;
            if (now > m_ProposedUntil || !Container.SoftCurrencyController.IsEnough(PriceOf(MissingFor(m_Proposal))))
                (m_Proposal, m_ProposedUntil) = (ChooseAgain(), now + SecondsToTakeIt);
            var pieces = m_Proposal;
            if (pieces.Count == 0) return null;
            var (price, time) = (PriceOf(MissingFor(pieces)), TimeText.Brief(pieces.Max(piece => piece.Time)));
            var gain = pieces.Aggregate(BigInteger.Zero, (sum, piece) => sum + piece.Price - Resources.CostOf(piece));
            var howMany = pieces.Count > 1 ? $"×{pieces.Count} · " : "";
            return new(MaterialIconKind.Refresh, price, $"{howMany}+ {Money.FormatWithStrip(gain)} · {time}",
                () => Container.BusinessesController.AskToBuy(Tell([.. pieces.Select(piece => piece.Name)]), price, () => Make(pieces)))
            {
                Picture = JewelryLook.Jewel(pieces[^1].Name),
                IsQuiet = true,
                CanPay = Container.SoftCurrencyController.IsEnough(price),
            };
        }
    }

    /// <summary>Of several only what half of the balance pays for, without the dearest. An idle house makes another when the last cannot be paid.</summary>
    private List<ProjectDto> ChooseAgain()
    {
        var pieces = (Data.SoldTogether.Count > 0 ? Data.SoldTogether : [Data.LastProjectName ?? ""])
            .Select(name => Array.Find(Dto.Projects, jewel => jewel.Name == name)).OfType<ProjectDto>()
            .Take(MostAtOnce).OrderBy(Resources.CostOf).ToList();
        while (pieces.Count > 1 && PriceOf(MissingFor(pieces)) is var sum
            && (Container.BusinessesController.IsMuch(sum) || !Container.SoftCurrencyController.IsEnough(sum))) pieces.RemoveAt(pieces.Count - 1);
        return Data.Projects.Count == 0 && pieces is [var only] && !Container.SoftCurrencyController.IsEnough(MissingPriceOf(only))
            && BestProject is { } best ? [best] : pieces;
    }

    /// <summary>It makes any number of pieces at once.</summary>
    public bool IsOneEnough => true;

    /// <summary>What the first piece gains, one after the other.</summary>
    public BigInteger GetFirstIncome(string companyType, ConfigLoader configuration)
    {
        if (!configuration.LoadConfig<JewelryDto>(companyType, out var jewels) || jewels.Projects is not [var first, ..]) return 0;
        return configuration.LoadConfig<JewelryResourcesDto>("JewelryResources", out var gems) ? (first.Price - gems.CostOf(first)) * 3600 / first.Time : 0;
    }

    /// <summary>Of the piece that lies on the bench of the first house: all others cost gems.</summary>
    public string TellFirstWork(string companyType, ControllersContainer container)
    {
        if (!container.ConfigLoader.LoadConfig<JewelryDto>(companyType, out var jewels) || jewels.Projects is not [var first, var finer, ..]) return "";
        if (!container.BusinessesController.HadFirstJewel) return TranslationManager.Format("gem/first", Texts, Money.FormatWithStrip(finer.Price));
        var gain = container.ConfigLoader.LoadConfig<JewelryResourcesDto>("JewelryResources", out var gems) ? first.Price - gems.CostOf(first) : first.Price;
        return TranslationManager.Format("gem/usual", Texts, Money.FormatWithStrip(gain), TimeText.Brief(first.Time));
    }

    protected override JewelryData MakeData(string companyType, string displayName) => new(companyType, displayName);

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<JewelryDto>(Data.GetCompanyType(), out var dto))
            throw new InvalidDataException($"{Data.GetCompanyType()} makes no jewels");
        if (!Container.ConfigLoader.LoadConfig<JewelryResourcesDto>("JewelryResources", out var resources))
            throw new InvalidDataException("gems have no prices");
        (Dto, Resources) = (dto, resources);
        // A fine piece lies on the bench, nearly finished: one sees what the house is for before one pays for gems.
        // It is worth more than a house, so whoever sells that and buys another finds none.
        if (!Container.BusinessesController.HadFirstJewel
            && Data is { LastProjectName: null, Projects.Count: 0 }
            && Dto.Projects is [var first, var finer, ..])
            Data.AddProject(finer, Now - finer.Time + first.Time);
        Container.BusinessesController.HadFirstJewel = true;
    }

    protected override void Listen()
    {
        OnMine<OpenJewelryProjectsWindowSignal, Jewelry>(OpenProjects);
        OnMine<OpenBuyJewelryResourcesWindowSignal, Jewelry>(OpenBuyResources);
        OnMine<OpenStartJewelryProjectWindowSignal, Jewelry>(OpenStartProject);
        OnMine<TryStartJewelryProjectSignal, StartJewelryProjectInfo>(info => StartProject(info.Project));
        OnMine<BoostJewelryProjectClickSignal, BoostJewelryProjectInfo>(info => BoostProject(info.ProjectId));
        OnMine<SellJewelrySignal, SellJewelryProjectInfo>(info => SellProject(info.ProjectId));
        OnMine<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(info => BuyResources(info.Resources));
        OnMine<OpenQuickBuyPopupSignal, QuickBuyPopupInfo>(OpenQuickBuy);
    }

    /// <summary>The jewels tell by themselves when they are ready.</summary>
    protected override void OnSecond(long now)
    {
        ShownProjects?.UpdateProjectStatuses();
        var jewels = (Projects.Count, ProjectsCompleted, TimeToNextJewel, BusinessCard.StepOf(NextReady?.ProgressAt(now)));
        if (jewels == m_Seen) return;
        m_Seen = jewels;
        Refresh();
        UpdateAlert();
    }

    protected override void Show(JewelryView window) => window.Show(this);
    protected override void OnRaidChanged() => RefreshStartProject();

    /// <summary>The boosts of the businesses raise what comes by itself.</summary>
    public override void AddTotalIncome(BigInteger amount) { }

    // ---- windows

    private void OpenProjects()
    {
        var window = Shared<JewelryProjectsView>("JewelryProjectsView");
        window.Prepare(this);
        window.Open(window.UpdatePanels);
    }

    private void OpenBuyResources()
    {
        var window = Shared<BuyJewelryResourcesView>("BuyJewelryResourcesView");
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    private void OpenStartProject()
    {
        var window = Shared<StartJewelryProjectView>("StartJewelryProjectView");
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    private void RefreshStartProject()
    {
        if (FindOpen<StartJewelryProjectView>("StartJewelryProjectView") is { } window && window.Business == this) window.UpdateInterface();
    }

    private void OpenQuickBuy(QuickBuyPopupInfo info)
    {
        if (!Container.BusinessesController.IsMuch(info.TotalCost))
        {
            BuyResources(info.Resources.ToDictionary(missing => missing.Key, missing => missing.Amount));
            return;
        }
        var popup = Shared<QuickBuyResourcesPopup>("QuickBuyResourcesPopup", isPopup: true);
        popup.Open(() => popup.UpdateInterface(info));
    }

    private JewelryProjectsView? ShownProjects => FindOpen<JewelryProjectsView>("JewelryProjectsView") is { } window && window.Business == this ? window : null;

    // ---- gems and jewels

    /// <summary>Of the gems that are still to be bought for it.</summary>
    public BigInteger MissingPriceOf(ProjectDto project) => PriceOf(MissingFor([project]));

    private Dictionary<string, BigInteger> MissingFor(IEnumerable<ProjectDto> projects) => projects.SelectMany(project => project.Resources)
        .GroupBy(need => need.Key, need => need.Value)
        .ToDictionary(
            needs => needs.Key,
            needs => BigInteger.Max(0, needs.Aggregate(BigInteger.Zero, (sum, need) => sum + need) - Data.GetResource(needs.Key)));

    private BigInteger PriceOf(IReadOnlyDictionary<string, BigInteger> gems) =>
        gems.Aggregate(BigInteger.Zero, (sum, gem) => sum + Resources.PriceOf(gem.Key) * gem.Value);

    /// <summary>Of those that can be paid, what gains most: a few pieces of it, for half of the money.</summary>
    public ProjectDto? BestProject => Dto.Projects.Where(jewel => Container.SoftCurrencyController.IsEnough(MissingPriceOf(jewel))).MaxBy(jewel =>
    {
        var (cost, money) = (Resources.CostOf(jewel), Container.SoftCurrencyController.Value);
        var pieces = BigInteger.Clamp(money / 2 / BigInteger.Max(1, cost), 1, AFew);
        return (!Container.BusinessesController.IsMuch(MissingPriceOf(jewel)), pieces * (jewel.Price - cost));
    });

    public bool CanBuildProject(ProjectDto project) => project.Resources.All(need => Data.GetResource(need.Key) >= need.Value);

    private void Make(IReadOnlyList<ProjectDto> pieces)
    {
        if (Raid != null) return;
        BuyResources(MissingFor(pieces));
        foreach (var piece in pieces) StartProject(piece);
        if (SeenPlace is { } place) Celebration.Middle(place);
    }

    private void StartProject(ProjectDto project)
    {
        if (Raid != null || !Dto.Projects.Contains(project) || !CanBuildProject(project)) return;
        foreach (var (key, amount) in project.Resources) Data.RemoveResource(key, amount);
        Data.AddProject(project, Now);
        Data.SoldTogether.Clear();
        m_ProposedUntil = 0;
        Refresh();
    }

    /// <summary>"Silver ring", "3 × Silver ring", "3 pieces".</summary>
    private static string Tell(string[] jewels) =>
        jewels.Distinct().Count() > 1 ? TranslationManager.Format("gem/pieces", Texts, jewels.Length)
        : (jewels.Length > 1 ? $"{jewels.Length} × " : "") + LocalizeStub.Localize(jewels[0]);

    /// <summary>Those that can still be sped up. One break is enough for all of them.</summary>
    public IEnumerable<ProjectData> Boostable => Data.Projects.Where(project => !project.IsBoosted && !project.CheckCompletion(Now));

    private void BoostProject(int projectId)
    {
        if (Data.GetProject(projectId) is not { } project || !Boostable.Contains(project)) return;
        var prize = new Prize(JewelryLook.Jewel(project.ProjectName), Tell([.. Boostable.Select(jewel => jewel.ProjectName)]));
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.BoostTime, prize, () =>
        {
            // Some may have become ready during the break, or been sold.
            foreach (var jewel in Boostable) jewel.Boost(Now);
            ShownProjects?.UpdatePanels();
        });
    }

    public void SellAll()
    {
        var (ready, sum) = (FinishedProjects.ToArray(), GetProjectedIncome());
        foreach (var jewel in ready) SellProject(jewel.ProjectIndex);
        Data.SoldTogether.Clear();
        Data.SoldTogether.AddRange(ready.Select(jewel => jewel.ProjectName));
        m_ProposedUntil = 0;
        // They can be made again from now on.
        Refresh();
        UpdateAlert();
        if (SeenPlace is { } place) Celebration.Large(place, sum);
    }

    private void SellProject(int projectId)
    {
        if (Data.GetProject(projectId) is not { } project || !project.CheckCompletion(Now)) return;
        Data.Projects.Remove(project);
        Container.SoftCurrencyController.Add(project.Price);
        Container.BusinessesController.RecordIncome(project.Price);
        Data.TotalIncome += project.Price;
        ShownProjects?.UpdatePanels();
        Refresh();
        UpdateAlert();
    }

    private void BuyResources(IReadOnlyDictionary<string, BigInteger> resources)
    {
        var total = PriceOf(resources);
        if (total <= 0 || resources.Values.Any(amount => amount < 0) || !Container.SoftCurrencyController.Spend(total)) return;
        foreach (var (key, amount) in resources) Data.AddResource(key, amount);
        Refresh();
        RefreshStartProject();
        ShowInterstitial("buy_resources");
    }
}
