using System.Numerics;
using App.Core.Alerts;
using Material.Icons;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The window of all film studios: the films, the people, the places.</summary>
public sealed class CinemaView : BusinessWindow
{
    private const float SceneHeight = 740, SkipHeight = 130, MainHeight = 230;
    private static readonly SKColor s_dust = new(0xFF, 0xF0, 0xC0, 200);

    private readonly Text m_Total, m_Finished, m_FinishedValue, m_Running, m_RunningValue, m_RunningTime, m_StaffCount, m_Wages;
    private readonly Text m_Collect, m_FilmName, m_FilmGain, m_NewFilm;
    private readonly Slider m_Places, m_FilmProgress;
    private readonly CinemaEmployeesPanel[] m_Kinds = [.. EmployeeCreator.Kinds.Select(kind => new CinemaEmployeesPanel(kind))];
    private readonly UpgradeCinemaButton[] m_Upgrades = [new(), new(), new()];
    private readonly Node m_UpgradePanel, m_Upgrading, m_Film, m_Filming, m_Collecting, m_Start;
    private readonly Image m_Poster;
    private readonly AlertBadge m_FinishedBadge = new(showsNew: false);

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
                    Kit.Text(out m_Total, Look.Figure.At(100), align: TextAlign.Right)).AtTop(210, 200, 60),
                Kit.Row(20,
                    Films(MaterialIconKind.CheckCircle, Look.Green, "movie/finished", out var finishedButton, out m_Finished, out m_FinishedValue, out _),
                    Films(MaterialIconKind.Clapperboard, Look.Gold, "movie/filming", out var runningButton, out m_Running, out m_RunningValue, out m_RunningTime))
                    .AtBottom(196, 36, 36)),
            // One place for both: what is ready is collected first, then its crew is free for the next film.
            Kit.Button(out var collect, out m_Collect, ButtonStyle.Buy with { Height = MainHeight }).Named("Collect").Apart(8).As(out m_Collecting),
            Kit.Row(24,
                Kit.ButtonFrame(out var film, Look.GreenFill, MainHeight, shadow: ButtonStyle.Buy.Shadow).Named("Best film").Wide(0).Grow().As(out m_Film),
                Kit.Button(out var newFilm, out m_NewFilm, ButtonStyle.Plain with { Height = MainHeight }).Named("New film")).Apart(8).As(out m_Filming),
            Kit.Card(Look.CardFill, new Edges(34, 30, 34, 34), 24,
                Kit.Row(20,
                    Kit.Text(Look.Title.At(76)).Says(Cinema.Texts, "movie/staff"),
                    Kit.Text(out m_StaffCount, Look.Heading),
                    Kit.Space(),
                    Kit.Text(out m_Wages, Look.Label.In(Look.Red)),
                    Kit.Space(10),
                    Kit.Button(out var hire, ButtonStyle.Brand with { Height = 116 }).Named("Hire").Says(Cinema.Texts, "movie/hire").Wide(260)),
                Kit.Bar(out m_Places, Look.ProgressFill, 34),
                kinds).Apart(16).Named("Staff"),
            Kit.Column(20,
                Kit.Text(Look.Heading).Says(Cinema.Texts, "movie/more_places"),
                Kit.Row(24, [.. m_Upgrades.Select(upgrade => upgrade.Node)]).As(out m_UpgradePanel),
                // As high, and no shortcut where a price was tapped.
                Kit.Column(24,
                    Kit.Row(0).High(SkipHeight).As(out var shortcut),
                    (UpgradeTimer = new UpgradeTimerView(UpgradeCinemaButton.Height - SkipHeight - 24, out var skip) { IsTruncated = true }).Node).As(out m_Upgrading))
                .Apart(16)
                .Named("Places"));
        m_Film.Attach(new Line(Axis.Horizontal) { Padding = new Edges(44, 0, 30, 0), Spacing = 36, AlignAcross = Align.Center });
        m_Film.Holding(
            CinemaLook.FramedPoster(out m_Poster, 150, 4),
            Kit.Column(0,
                Kit.Text(Look.Label.In(Look.Text)).Says(Cinema.Texts, "movie/start").As(out m_Start),
                Kit.Text(out m_FilmName, Look.Heading),
                Kit.Text(out m_FilmGain, Look.Value),
                Kit.Bar(out m_FilmProgress, Look.GoldFill, 26).Apart(14)).Wide(0).Grow());
        UpgradeTimer.Node.Apart(0);
        shortcut.Add(skip.High(SkipHeight).Wide(0).Grow());
        finishedButton.Node.Add(m_FinishedBadge.Node.Free().At(1, 1, 10, 12));
        collect.OnClick.Set(() => Studio.CollectAll());
        film.OnClick.Set(() =>
        {
            if (Studio.BestFilm is { } best) Prepare(best);
            else EventManagerWithContextClean.Trigger<OpenInProgressProjectsWindowSignal, IBusiness>(Studio);
        });
        newFilm.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenNewProjectsWindowSignal, IBusiness>(Studio));
        finishedButton.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenCompleteProjectsWindowSignal, IBusiness>(Studio));
        runningButton.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenInProgressProjectsWindowSignal, IBusiness>(Studio));
        hire.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenHireEmployeesWindowSignal, IBusiness>(Studio));
        UpgradeTimer.Init(() => EventManagerWithContextClean.Trigger<TrySkipCinemaUpgradeSignal, IBusiness>(Studio));
        foreach (var kind in m_Kinds)
            kind.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<ShowEmployeesPanelSignal, Pair<Type, IBusiness>>(new(kind.Kind, Studio)));
        foreach (var upgrade in m_Upgrades)
            upgrade.Button.OnClick.Set(
                () => EventManagerWithContextClean.Trigger<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(new(upgrade.Upgrade!, Studio)));
    }

    private static Node Films(MaterialIconKind icon, SKColor color, string key, out Button button, out Text count, out Text value, out Text time)
    {
        var node = Kit.ButtonFrame(out button, new Fill(new(0x58, 0x42, 0x98), new(0x3C, 0x2A, 0x7A)), 196, 60).Named(key).Wide(0).Grow();
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, 0, 20, 0), Spacing = 10, AlignAcross = Align.Center });
        return node.Holding(
            Kit.Column(0,
                Kit.Row(14, Kit.Icon(icon, 54, color), Kit.Text(Look.Label.In(Look.Text)).Says(Cinema.Texts, key),
                    Kit.Text(out time, Look.Label.In(color))),
                Kit.Row(16,
                    Kit.Text(out count, Look.Title.In(color)),
                    Kit.Text(out value, Look.Label.At(46).In(Look.Text)).Wide(0).Grow())).Wide(0).Grow(),
            Kit.Icon(MaterialIconKind.ChevronRight, 64, Look.Text));
    }

    private Cinema Studio => (Cinema)Business!;
    private void Prepare(CinemaProjectDto film) =>
        EventManagerWithContextClean.Trigger<OpenNewProjectWindowSignal, CinemaNewProjectInfo>(new(Studio, film));

    public void Show(Cinema studio)
    {
        var finished = studio.FinishedFilms.Count();
        SetProjects(studio, finished);
        m_RunningTime.Content = studio.TimeToNextFilm;
        SetEmployees(studio);
        m_Collecting.SetActive(finished > 0);
        m_Collect.Content = $"{TranslationManager.TranslateRaw("movie/collect", Cinema.Texts)} {Money.FormatWithStrip(studio.GetProjectedIncome())}";
        m_Filming.SetActive(finished == 0 && studio.Raid == null);
        ShowFilm(studio);
        m_UpgradePanel.SetActive(!studio.IsUpgrading);
        m_Upgrading.SetActive(studio.IsUpgrading);
        for (var i = 0; i < m_Upgrades.Length; i++) m_Upgrades[i].Show(studio.Upgrades.ElementAtOrDefault(i));
    }

    /// <summary>The greatest that can begin; while everybody is busy, the next to be ready.</summary>
    private void ShowFilm(Cinema studio)
    {
        var (best, running) = (studio.BestFilm, studio.NextReady);
        m_Film.SetActive(best != null || running != null);
        // Alone it takes the whole place.
        m_NewFilm.Node.Parent!.Grow(m_Film.ActiveSelf ? 0 : 1);
        m_NewFilm.Style = (ButtonStyle.Plain with { Height = m_Film.ActiveSelf ? SkipHeight : MainHeight }).Label;
        m_NewFilm.Content = TranslationManager.TranslateRaw(m_Film.ActiveSelf ? "movie/others" : "movie/new", Cinema.Texts);
        m_Start.SetActive(best != null);
        m_FilmProgress.Node.SetActive(best == null);
        m_Film.Filled(best != null ? Look.GreenFill : Look.CardFill).Get<Panel>()!.Shadow = best != null ? ButtonStyle.Buy.Shadow : Shadow.Soft(16);
        if (best != null) TellNew(best, m_Poster, m_FilmName, m_FilmGain);
        else if (running != null)
        {
            Tell(running.Icon, running.Name, running.Price, studio.TimeToNextFilm, m_Poster, m_FilmName, m_FilmGain);
            m_FilmProgress.Value = running.ProgressAt(TimeMaster.UnixNow);
        }

        void TellNew(CinemaProjectDto film, Image poster, Text title, Text gain) =>
            Tell(film.Icon, film.Name, film.Price, TimeText.Brief(studio.TimeOf(film)), poster, title, gain);

        static void Tell(string icon, string name, BigInteger price, string time, Image poster, Text title, Text gain)
        {
            poster.Sprite = CinemaLook.Poster(icon);
            (title.Content, gain.Content) = (LocalizeStub.Localize(name), $"+ {Money.FormatWithStrip(price)} · {time}");
        }
    }

    private void SetProjects(Cinema studio, int finished)
    {
        var (ready, coming) = (studio.GetProjectedIncome(), studio.ComingIncome);
        m_Total.Content = Money.FormatWithStrip(ready + coming);
        (m_Finished.Content, m_FinishedValue.Content) = ($"{finished}", "/ " + Money.FormatWithStrip(ready));
        (m_Running.Content, m_RunningValue.Content) = ($"{studio.RunningFilms.Count()}", "/ " + Money.FormatWithStrip(coming));
        m_FinishedBadge.TrySetAvailableAlertStatus(finished > 0, 0);
    }

    private void SetEmployees(Cinema studio)
    {
        var count = studio.Staff.Count;
        m_StaffCount.Content = $"{count}<size=50><color=#9AA6D6>/{studio.Data.Capacity}</color></size>";
        m_Places.Value = (float)count / studio.Data.Capacity;
        // A boost can pay them all.
        var wages = -studio.GetIncome();
        var isPaid = count > 0 && wages <= 0;
        m_Wages.Content = isPaid ? TranslationManager.TranslateRaw("movie/paid", Cinema.Texts) : CinemaLook.Wages(wages / 100);
        m_Wages.Color = wages > 0 ? Look.Red : Look.Green;
        foreach (var kind in m_Kinds)
        {
            var people = studio.StaffOf(kind.Kind);
            kind.UpdateView(people.Count, isPaid ? null : people.Aggregate(BigInteger.Zero, (sum, one) => sum + one.Salary));
        }
    }
}
