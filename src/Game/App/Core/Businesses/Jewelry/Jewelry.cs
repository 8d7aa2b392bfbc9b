using System.Numerics;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Earns nothing by itself: gems become jewels, and finished jewels are sold by hand.</summary>
[BusinessKind(FeatureName)]
public sealed class Jewelry : Business<JewelryData, JewelryView>, IProjectedIncomeBusiness
{
    public const string FeatureName = "Jewelry", Texts = "jewelry";
    private const string ResourcesKey = "JewelryResources";
    private const int BaseCapitalization = 3_540_000;

    /// <summary>The number of finished jewels that the player sees.</summary>
    private int m_FinishedCount;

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
    public BigInteger GetProjectedIncome() => FinishedProjects.Aggregate(BigInteger.Zero, (sum, project) => sum + project.Price);

    public override BigInteger GetCapitalization() =>
        Data.StoredResources.Aggregate(new BigInteger(BaseCapitalization), (sum, stored) => sum + Resources.PriceOf(stored.Key) * stored.Value);

    /// <summary>Sales, from a thousand dollars to a billion.</summary>
    public override float Progress => Math.Clamp((float)(BigInteger.Log10(Data.TotalIncome / 100 + 1) - 3) / 6, 0, 1);
    public override string LevelText => TranslationManager.Format("gem/state", Texts, ProjectsCompleted, ProjectsInProgress);
    protected override int AvailableCount => ProjectsCompleted > 0 ? 1 : 0;
    protected override JewelryData MakeData(string companyType, string displayName) => new(companyType, displayName);

    /// <summary>What its first piece brings after how many minutes, and what it takes.</summary>
    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<JewelryDto>(type.Name, out var dto) && dto.Projects is [var ring, ..]
            && configuration.LoadConfig<JewelryResourcesDto>(ResourcesKey, out var gems) ? [ring.Price, ring.Time / 60, gems.CostOf(ring)] : [];

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<JewelryDto>(Data.GetCompanyType(), out var dto))
            throw new InvalidDataException($"{Data.GetCompanyType()} makes no jewels");
        if (!Container.ConfigLoader.LoadConfig<JewelryResourcesDto>(ResourcesKey, out var resources))
            throw new InvalidDataException("gems have no prices");
        (Dto, Resources) = (dto, resources);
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

    protected override void OnSecond(long now)
    {
        if (ProjectsCompleted != m_FinishedCount) Changed();
    }

    protected override void Show(JewelryView window) => window.Show(this);

    protected override void Changed()
    {
        m_FinishedCount = ProjectsCompleted;
        base.Changed();
    }

    /// <summary>The boosts of the businesses raise what comes by itself.</summary>
    public override void AddTotalIncome(BigInteger amount) { }

    // ---- windows

    private void OpenProjects() => Open<JewelryProjectsView>("JewelryProjectsView", window => window.Prepare());
    private void OpenBuyResources() => Open<BuyJewelryResourcesView>("BuyJewelryResourcesView", window => window.Prepare());
    private void OpenStartProject() => Open<StartJewelryProjectView>("StartJewelryProjectView", window => window.Prepare());
    private void OpenQuickBuy(QuickBuyPopupInfo info) =>
        Open<QuickBuyResourcesPopup>("QuickBuyResourcesPopup", popup => popup.UpdateInterface(info), isPopup: true);

    // ---- gems and jewels

    public BigInteger PriceOf(IReadOnlyDictionary<string, BigInteger> gems) =>
        gems.Aggregate(BigInteger.Zero, (sum, gem) => sum + Resources.PriceOf(gem.Key) * gem.Value);

    public Sprite? GetProjectIcon(string name) =>
        Array.Find(Dto.Projects, project => project.Name == name) is { } project ? AssetCatalog.Picture(project.Icon) : null;

    public bool CanBuildProject(ProjectDto project) => project.Resources.All(need => Data.GetResource(need.Key) >= need.Value);

    private void StartProject(ProjectDto project)
    {
        if (Raid != null || !Dto.Projects.Contains(project) || !CanBuildProject(project)) return;
        foreach (var (key, amount) in project.Resources) Data.RemoveResource(key, amount);
        Data.AddProject(project, Now);
        Changed();
    }

    private void BoostProject(int projectId)
    {
        if (Data.GetProject(projectId) is not { } project) return;
        var prize = new Prize(GetProjectIcon(project.ProjectName), LocalizeStub.Localize(project.ProjectName));
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.BoostTime, prize, () => !project.IsBoosted && !project.CheckCompletion(Now), () =>
        {
            project.Boost(Now);
            Changed();
        });
    }

    private void SellProject(int projectId)
    {
        if (Data.GetProject(projectId) is not { } project || !project.CheckCompletion(Now)) return;
        Data.Projects.Remove(project);
        Container.SoftCurrencyController.Add(project.Price);
        Container.BusinessesController.RecordIncome(project.Price);
        Data.TotalIncome += project.Price;
        Changed();
    }

    private void BuyResources(IReadOnlyDictionary<string, BigInteger> resources)
    {
        var total = PriceOf(resources);
        if (total < 0 || resources.Values.Any(amount => amount < 0) || !Container.SoftCurrencyController.Spend(total)) return;
        Data.AddResources(resources);
        Changed();
        ShowInterstitial("buy_resources");
    }
}
