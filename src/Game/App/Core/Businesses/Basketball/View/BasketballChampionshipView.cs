using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The cups that a club can play, or the match that it plays now; and the last one.</summary>
public sealed class BasketballChampionshipView : Component
{
    private const float SceneHeight = 620;

    private readonly ScrollView m_Scroll;
    private readonly Node m_Leagues;
    private readonly BasketballStartedChampionshipView m_Started = new();
    private readonly BasketballLastMatchPanel m_LastMatch = new();
    private readonly List<BasketballChampionshipLeaguePanel> m_Panels = [];
    private Func<BasketballClub> m_Club = null!;

    public BasketballChampionshipView()
    {
        Kit.List(out m_Scroll, out var content, 32, new Edges(0, 0, 0, 90)).Named("Cups").Attach(this);
        content.Holding(
            m_Started.Node,
            Kit.Column(32,
                Kit.Scene(Cup(), Look.Orange, SceneHeight).Named("Info").Holding(
                    Kit.Column(8,
                        Kit.Text(Look.Figure).Says(BasketballClub.Texts, "basketball/play"),
                        Kit.Paragraph(Look.Label.In(Look.Text), align: TextAlign.Left).Says(BasketballClub.Texts, "basketball/play_text"))
                        .Sized(700, 400)
                        .At(1, 0.5f, -50))).As(out m_Leagues),
            m_LastMatch.Node);
    }

    private static SceneSprite Cup() => new SceneSprite()
        .With(BasketballLook.Banner)
        .Glow(Look.Gold.WithAlpha(200), 320, 300, 420).Rays(SKColors.White.WithAlpha(60), 320, 300, 1100)
        .Standing(AssetCatalog.Picture("icon_league_4"), 320, 570, 560);

    public void Init(Func<BasketballClub> club)
    {
        m_Club = club;
        m_Started.Init(() => EventManagerWithContextClean.Trigger<SkipBasketballMatchSignal, BasketballClub>(club()));
    }

    public void Reset() => m_Scroll.VerticalPosition = 1;

    public void UpdateInterface(BasketballClub club)
    {
        if (m_Panels.Count == 0)
            m_Panels.AddRange(club.Championship.Leagues.Select(league =>
                m_Leagues.Add(new BasketballChampionshipLeaguePanel(league,
                    () => EventManagerWithContextClean.Trigger<OpenBasketballLeagueSignal, BasketballLeagueInfo>(new(m_Club(), league))))));
        foreach (var panel in m_Panels) panel.Show(club.Rating);
        var running = club.Championship.Data;
        m_Leagues.SetActive(running == null);
        m_Started.Node.SetActive(running != null);
        if (running != null) m_Started.Show(running, club);
        if (club.Data.History is [.., var last]) SetLastMatch(last, club);
        else HideLastMatch();
    }

    private void SetLastMatch(BasketballMatch match, BasketballClub club)
    {
        m_LastMatch.Node.SetActive(true);
        m_LastMatch.Show(match, club);
    }

    private void HideLastMatch() => m_LastMatch.Node.SetActive(false);

    public void UpdateTimer(BasketballClub club)
    {
        if (club.Championship.Data is { } running) m_Started.UpdateTimer(running);
    }
}

/// <summary>A league: from which rating on it can be played, and its prize fund.</summary>
public sealed class BasketballChampionshipLeaguePanel : Component
{
    private readonly BasketballLeagueDto m_League;
    private readonly Text m_Rating;
    private readonly Image m_Cup;

    public BasketballChampionshipLeaguePanel(BasketballLeagueDto league, Action open)
    {
        m_League = league;
        Kit.Entry(out var button, 290,
            Kit.Picture(out m_Cup, new StageSprite(league.Cup, (league.Cup as DrawingSprite)?.Light ?? Look.Gold), 234),
            [
                Kit.Text(Look.Heading, LocalizeStub.Localize(league.Name)),
                Kit.Text(Look.Value.In(Look.Gold), Money.Format(league.PrizeFund))
            ],
            BasketballLook.From(out m_Rating, Look.Heading),
            Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim)).Named(league.Name).Attach(this);
        m_Rating.Content = $"{league.MinRating}+";
        button.OnClick.ReplaceAll(open);
    }

    public void Show(int rating)
    {
        var isOpen = rating >= m_League.MinRating;
        m_Rating.Color = isOpen ? Look.Text : Look.Red;
        m_Cup.Color = isOpen ? SKColors.White : new SKColor(0x90, 0x90, 0xA8);
    }
}
