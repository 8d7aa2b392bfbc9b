using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Window of all film studios: films, staff and places.</summary>
public sealed class CinemaView : BusinessWindow
{
    private const float SceneHeight = 740;
    private static readonly SKColor s_dust = Look.Spark.WithAlpha(200);

    private readonly Text m_Total, m_Finished, m_FinishedValue, m_Running, m_RunningValue, m_StaffCount, m_Salary;
    private readonly Slider m_Places;
    private readonly CinemaEmployeesPanel[] m_Kinds = [.. EmployeeCreator.Kinds.Select(kind => new CinemaEmployeesPanel(kind))];
    private readonly UpgradeCinemaButton[] m_Upgrades = [new(), new(), new()];
    private readonly Node m_IncomeView, m_NewFilm, m_UpgradePanel, m_TimerPanel;

    public CinemaView() : base("CinemaView", Cinema.FeatureName, Look.Pink)
    {
        var scene = Kit.Scene(new SceneSprite()
            .With(new Fill(new(0xB8, 0x3C, 0x80), new(0x2C, 0x14, 0x62)))
            .Glow(new SKColor(0xFF, 0xA8, 0x4A, 150), 1030, 360, 640)
            .With(AssetCatalog.Picture("projector-beam"), 0, 0, 1334, SceneHeight)
            .Spark(s_dust, 760, 238, 34).Spark(s_dust, 880, 456, 44).Spark(s_dust, 1230, 130, 54).Spark(s_dust, 1150, 488, 30)
            .Standing(AssetCatalog.Picture("camera"), 306, 500, 540), Look.Pink, SceneHeight);
        var kinds = new Node("Kinds");
        kinds.Attach(new Grid { Columns = 3, CellSize = new(CinemaEmployeesPanel.Width, CinemaEmployeesPanel.Height), Spacing = new(22) });
        kinds.Holding([.. m_Kinds.Select(kind => kind.Node)]);
        MainCard = scene;
        Content.Holding(
            scene.Holding(
                Kit.Column(0,
                    Kit.Text(Look.Value.In(Look.Text), align: TextAlign.Right).Says(Cinema.Texts, "movie/films"),
                    Kit.Text(out m_Total, Look.Figure.At(100), align: TextAlign.Right)).Sized(680, 210).At(1, 1, -60, -200).As(out m_IncomeView),
                Kit.Row(20,
                    Films(MaterialIconKind.CheckCircle, Look.Green, "movie/finished", out var finished, out m_Finished, out m_FinishedValue),
                    Films(MaterialIconKind.Clapperboard, Look.Gold, "movie/filming", out var running, out m_Running, out m_RunningValue))
                    .AtBottom(196, 36, 36)),
            Kit.Button(out var newFilm, ButtonStyle.Buy with { Height = 200 }, icon: MaterialIconKind.Plus)
                .Named("New film")
                .Says(Cinema.Texts, "movie/new")
                .Apart(8)
                .As(out m_NewFilm),
            Kit.Card(Look.CardFill, new Edges(34, 30, 34, 34), 24,
                Kit.Row(20,
                    Kit.Text(Look.Title.At(76)).Says(Cinema.Texts, "movie/staff"),
                    Kit.Text(out m_StaffCount, Look.Heading),
                    Kit.Space(),
                    Kit.Text(out m_Salary, Look.Label.In(Look.Red)),
                    Kit.Space(10),
                    Kit.Button(out var hire, ButtonStyle.Brand with { Height = 116 }).Named("Hire").Says(Cinema.Texts, "movie/hire").Wide(260)),
                Kit.Bar(out m_Places, Look.ProgressFill, 34),
                kinds).Apart(16).Named("Staff"),
            Kit.Column(20,
                Kit.Text(Look.Heading).Says(Cinema.Texts, "movie/more_places"),
                Kit.Row(24, [.. m_Upgrades.Select(upgrade => upgrade.Node)]).As(out m_UpgradePanel),
                Kit.Card(Look.CardFill, new Edges(44, 40), 0, (UpgradeTimer = new UpgradeTimerView { IsTruncated = true }).Node).As(out m_TimerPanel))
                .Apart(16)
                .Named("Places"));
        MarkWhenAvailable(finished.Node);
        newFilm.OnClick.ReplaceAll(Raise<OpenNewProjectsWindowSignal, IBusiness>);
        finished.OnClick.ReplaceAll(Raise<OpenCompleteProjectsWindowSignal, IBusiness>);
        running.OnClick.ReplaceAll(Raise<OpenInProgressProjectsWindowSignal, IBusiness>);
        hire.OnClick.ReplaceAll(Raise<OpenHireEmployeesWindowSignal, IBusiness>);
        UpgradeTimer.Init(Raise<TrySkipCinemaUpgradeSignal, IBusiness>);
        foreach (var kind in m_Kinds)
            kind.Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<ShowEmployeesPanelSignal, Pair<Type, IBusiness>>(new(kind.Kind, Studio)));
        foreach (var upgrade in m_Upgrades)
            upgrade.Button.OnClick.ReplaceAll(
                () => EventManagerWithContextClean.Trigger<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(new(upgrade.Upgrade!, Studio)));
    }

    private static Node Films(MaterialIconKind icon, SKColor color, string key, out Button button, out Text count, out Text value)
    {
        var node = Kit.ButtonFrame(out button, new Fill(new(0x58, 0x42, 0x98), new(0x3C, 0x2A, 0x7A)), 196, 60).Named(key).Wide(0).Grow();
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, 0, 20, 0), Spacing = 10, AlignAcross = Align.Center });
        return node.Holding(
            Kit.Column(0,
                Kit.Row(14, Kit.Icon(icon, 54, color), Kit.Text(Look.Label.In(Look.Text)).Says(Cinema.Texts, key)),
                Kit.Row(16,
                    Kit.Text(out count, Look.Title.In(color)),
                    Kit.Text(out value, Look.Label.At(46).In(Look.Text)).Wide(0).Grow())).Wide(0).Grow(),
            Kit.Icon(MaterialIconKind.ChevronRight, 64, Look.Text));
    }

    private Cinema Studio => (Cinema)Business!;

    public void Show(Cinema studio)
    {
        m_IncomeView.SetActive(studio.Raid == null);
        m_NewFilm.SetActive(studio.Raid == null);
        SetProjects(studio);
        SetEmployees(studio);
        SetUpgradeStatus(studio);
    }

    private void SetProjects(Cinema studio)
    {
        m_Total.Content = Money.Format(CinemaProject.PriceOf(studio.Data.Projects));
        (m_Finished.Content, m_FinishedValue.Content) = Told(studio.FinishedFilms);
        (m_Running.Content, m_RunningValue.Content) = Told(studio.RunningFilms);

        (string Count, string Value) Told(IEnumerable<CinemaProject> films) =>
            ($"{films.Count()}", studio.Data.Projects.Count == 0 ? "/ $ 0" : "/ " + Money.Format(CinemaProject.PriceOf(films)));
    }

    private void SetEmployees(Cinema studio)
    {
        var count = studio.Staff.Count;
        m_StaffCount.Content = $"{count}<size=50><color={Look.Dim.Code()}>/{studio.Data.Capacity}</color></size>";
        m_Places.Value = (float)count / studio.Data.Capacity;
        // A boost takes a part of the wages off.
        var share = studio.BoostShare;
        m_Salary.Content = (share > 0 ? $"−{share}%  " : "") + CinemaLook.Wages(BigInteger.Abs(studio.GetIncome()));
        m_Salary.Color = share > 0 ? Look.Green : Look.Red;
        foreach (var kind in m_Kinds) kind.UpdateView(studio.StaffOf(kind.Kind));
    }

    private void SetUpgradeStatus(Cinema studio)
    {
        m_UpgradePanel.SetActive(!studio.IsUpgrading);
        m_TimerPanel.SetActive(studio.IsUpgrading);
        foreach (var (button, upgrade) in m_Upgrades.Zip(studio.Upgrades)) button.Show(upgrade);
    }
}
