using SkiaSharp;

namespace App.Core.Businesses;

/// The match that is played now, and how long it takes.
public sealed class BasketballStartedChampionshipView : Component
{
    private const float SceneHeight = 900;

    private readonly BasketballVersus m_Versus = new();
    private readonly Text m_Stage, m_League;
    private readonly Image m_Cup;
    private readonly UpgradeTimerView m_Timer = new(BasketballClub.Texts, "basketball/finish_match", isNarrow: true);

    public BasketballStartedChampionshipView() => Kit.Column(36,
        Kit.Scene(BasketballLook.Court(SceneHeight), Look.Orange, SceneHeight).Holding(
            Kit.Row(24, Kit.Picture(out m_Cup, null, 200), Kit.Column(0, Kit.Text(out m_Stage, Look.Title).Named("Stage"), Kit.Text(out m_League, Look.Label.In(Look.Text))).Wide(0).Grow()).AtTop(220, 30, 50),
            m_Versus.Node.AtBottom(520, 20, 40)),
        Kit.Card(m_Timer.Node)).Named("Running").Attach(this);

    public void Init(Action skip) => m_Timer.Init(skip);

    public void Show(ChampionshipData running, BasketballClub club)
    {
        if (running.Match is not { } match) return;
        (m_Stage.Content, m_League.Content) = (BasketballLook.Stage(match.Stage), LocalizeStub.Localize(match.League));
        m_Cup.Sprite = running.League.Cup;
        m_Versus.Show(club.Data.ClubInfo.Name, club.Rating, match.Enemy);
    }

    public void UpdateTimer(ChampionshipData running) => m_Timer.UpdateProgress(UpgradeTimerConfig.Between(running.StartDate, running.EndDate));
}

/// The match that was played last.
public sealed class BasketballLastMatchPanel : Component
{
    private readonly BasketballVersus m_Versus = new();
    private readonly Text m_Stage, m_League, m_Result;
    private readonly Panel m_Light;

    public BasketballLastMatchPanel()
    {
        Kit.Card(
            Kit.Row(24,
                Kit.Frame(Look.GreenFill, 14).Named("Light").Sized(28, 110).As(out var light),
                Kit.Column(0, Kit.Text(out m_Stage, Look.Heading), Kit.Text(out m_League, Look.Label)).Wide(0).Grow(),
                Kit.Text(out m_Result, Look.Heading).Named("Result")),
            m_Versus.Node.High(500)).Named("Last match").Attach(this);
        m_Light = light.Get<Panel>()!;
    }

    public void Show(BasketballMatch match, BasketballClub club)
    {
        var hasWon = match.Status == BasketballMatchStatus.Win;
        (m_Stage.Content, m_League.Content, m_Result.Content) = (BasketballLook.Stage(match.Stage), LocalizeStub.Localize(match.League), BasketballLook.Result(match));
        m_Result.Color = hasWon ? Look.Green : Look.Red;
        m_Light.Fill = hasWon ? Look.GreenFill : Look.RedFill;
        m_Versus.Show(club.Data.ClubInfo.Name, match.PlayerRating, match.Enemy);
    }
}

/// Two clubs against each other.
public sealed class BasketballVersus : Component
{
    private readonly Text m_OwnLogo, m_Own, m_OwnRating, m_TheirLogo, m_Their, m_TheirRating;

    public BasketballVersus()
    {
        Kit.Row(20,
            Club(new Fill(Look.Orange, Look.Pink), out m_OwnLogo, out m_Own, out m_OwnRating),
            Kit.Text(Look.Figure, "VS", TextAlign.Center).Wide(150),
            Club(new Fill(Look.Sky, Look.Violet), out m_TheirLogo, out m_Their, out m_TheirRating)).Named("Versus").Attach(this);
        // The player has named it.
        m_OwnLogo.ReadsMarks = m_Own.ReadsMarks = false;
    }

    private static Node Club(Fill fill, out Text logo, out Text name, out Text rating)
    {
        const float side = 270;
        var emblem = Kit.Frame(fill, side / 2, 20).Named("Emblem").Square(side).Marked(SKColors.White.WithAlpha(190));
        return Kit.Column(12,
            Kit.Row(0, Align.Center, emblem.Holding(Kit.Text(out logo, Look.Figure, align: TextAlign.Center).Fills())),
            Kit.Text(out name, Look.Value, align: TextAlign.Center).Named("Name"),
            Kit.Text(out rating, Look.Label.In(Look.Text), align: TextAlign.Center)).Wide(0).Grow();
    }

    public void Show(string own, int rating, BasketballClubInfo their)
    {
        (m_OwnLogo.Content, m_Own.Content, m_OwnRating.Content) = (BasketballLook.GetLogoText(own), own, Rating(rating));
        (m_TheirLogo.Content, m_Their.Content, m_TheirRating.Content) = (BasketballLook.GetLogoText(their.Name), their.Name, Rating(their.GetRating()));

        static string Rating(int rating) => TranslationManager.Format("basketball_rating_text1", BasketballClub.Texts, rating);
    }
}
