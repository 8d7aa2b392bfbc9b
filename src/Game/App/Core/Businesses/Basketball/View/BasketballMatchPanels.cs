/*
 * Shows a match in two forms: the running one in an arena with a timer, and the last one as a card
 * with its result. Both leave the two clubs to BasketballVersus, which draws names, ratings and
 * crests. The running view needs Init once for its skip action; after that Show sets what is
 * constant during a match, and UpdateTimer moves only the clock.
 */
namespace App.Core.Businesses;

/// <summary>The match that is played now, and how long it takes.</summary>
public sealed class BasketballStartedChampionshipView : Component
{
    private const float SceneHeight = 900;

    private readonly BasketballVersus m_Versus = new();
    private readonly Text m_Stage, m_League;
    private readonly Image m_Cup;
    private readonly UpgradeTimerView m_Timer = new(BasketballClub.Texts, "basketball/finish_match", isNarrow: true) { TimeFormat = ClockText.Of };

    public BasketballStartedChampionshipView() => Kit.Column(36,
        Kit.Scene(BasketballLook.Court(SceneHeight), Look.Orange, SceneHeight).Holding(
            Kit.Row(24, Kit.Picture(out m_Cup, null, 200), Kit.Column(0,
                Kit.Text(out m_Stage, Look.Title).Named("Stage"),
                Kit.Text(out m_League, Look.Label.In(Look.Text))).Wide(0).Grow()).AtTop(220, 30, 50),
            m_Versus.Node.AtBottom(520, 20, 40)),
        Kit.Card(m_Timer.Node)).Named("Running").Attach(this);

    public void Init(Action skip)
    {
        m_Timer.SkipButton.IsTicketEnough = true;
        m_Timer.Init(skip);
    }

    public void Show(ChampionshipData running, BasketballClub club)
    {
        // Without a match the view keeps what it showed before.
        if (running.Match is not { } match) return;
        m_Timer.SkipButton.Button.Subject = match;
        (m_Stage.Content, m_League.Content) = (BasketballLook.Stage(match.Stage), LocalizeStub.Localize(match.League));
        m_Cup.Sprite = running.League.Cup;
        // A running match shows the club's rating as it is now, whereas the last match shows the
        // one stored with it.
        m_Versus.Show(club.Data.ClubInfo.Name, club.Rating, match.Enemy);
    }

    /// <summary>
    /// Progress is worked out anew from the start and end dates at each call, so missed or repeated
    /// calls do not add up to an error.
    /// </summary>
    public void UpdateTimer(ChampionshipData running) => m_Timer.UpdateProgress(UpgradeTimerConfig.Between(running.StartDate, running.EndDate));
}

/// <summary>The match that was played last.</summary>
public sealed class BasketballLastMatchPanel : Component
{
    private readonly BasketballVersus m_Versus = new();
    private readonly Text m_Stage, m_League, m_Result;
    private readonly Image m_Cup;
    /// <summary>
    /// Kept apart from its node because the fill changes with each result; the green given in the
    /// constructor is only a start.
    /// </summary>
    private readonly Panel m_Light;

    public BasketballLastMatchPanel()
    {
        Kit.Card(
            Kit.Row(24,
                Kit.Frame(Look.GreenFill, 14).Named("Light").Sized(28, 110).As(out var light),
                Kit.Picture(out m_Cup, null, 130),
                Kit.Column(0, Kit.Text(out m_Stage, Look.Heading), Kit.Text(out m_League, Look.Label)).Wide(0).Grow(),
                Kit.Text(out m_Result, Look.Heading).Named("Result")),
            m_Versus.Node.High(500)).Named("Last match").Attach(this);
        m_Light = light.Get<Panel>()!;
    }

    public void Show(BasketballMatch match, BasketballClub club)
    {
        // Everything but a win takes the red of a defeat.
        var hasWon = match.Status == BasketballMatchStatus.Win;
        (m_Stage.Content, m_League.Content, m_Result.Content) =
            (BasketballLook.Stage(match.Stage), LocalizeStub.Localize(match.League), BasketballLook.Result(match));
        // An unknown league leaves the picture empty.
        m_Cup.Sprite = club.Championship.GetLeagueInfo(match.League)?.Cup;
        m_Result.Color = hasWon ? Look.Green : Look.Red;
        m_Light.Fill = hasWon ? Look.GreenFill : Look.RedFill;
        // The rating stored with the match is used, so that changes in the team since then do not
        // alter what is shown.
        m_Versus.Show(club.Data.ClubInfo.Name, match.PlayerRating, match.Enemy);
    }
}

/// <summary>Two clubs against each other.</summary>
public sealed class BasketballVersus : Component
{
    private readonly Crest m_OwnCrest = new(), m_TheirCrest = new();
    private readonly Text m_Own, m_OwnRating, m_Their, m_TheirRating;

    /// <summary>
    /// Two rows share one grid: the "VS" and the empty node below it are both 150 wide, and the
    /// sides grow equally. This keeps each name under its crest, so the two widths must change
    /// together.
    /// </summary>
    public BasketballVersus()
    {
        Kit.Column(16,
            Kit.Row(20,
                Kit.Row(0, Align.Center, m_OwnCrest.Node).Wide(0).Grow(),
                Kit.Text(Look.Figure, "VS", TextAlign.Center).Wide(150),
                Kit.Row(0, Align.Center, m_TheirCrest.Node).Wide(0).Grow()),
            Kit.Row(20, Club(out m_Own, out m_OwnRating), new Node("Between").Wide(150), Club(out m_Their, out m_TheirRating))).Named("Versus").Attach(this);
        // The player named the club: no sign in it is a mark.
        m_Own.ReadsMarks = false;

        static Node Club(out Text name, out Text rating) => Kit.Column(0,
            Kit.Text(out name, Look.Value, align: TextAlign.Center).Named("Name"),
            Kit.Text(out rating, Look.Label.In(Look.Text), align: TextAlign.Center)).Wide(0).Grow();
    }

    /// <summary>
    /// Only the own club is marked as such, which picks its fixed crest; the rival's crest is
    /// looked up by name.
    /// </summary>
    public void Show(string own, int rating, BasketballClubInfo their)
    {
        m_OwnCrest.Show(own, isOwn: true);
        m_TheirCrest.Show(their.Name, isOwn: false);
        (m_Own.Content, m_OwnRating.Content, m_Their.Content, m_TheirRating.Content) = (own, Rating(rating), their.Name, Rating(their.GetRating()));

        static string Rating(int rating) => TranslationManager.Format("basketball_rating_text1", BasketballClub.Texts, rating);
    }

    /// <summary>
    /// A shield with either a sign or initials on it, never both.
    /// </summary>
    private sealed class Crest : Component
    {
        /// <summary>
        /// The sign's size and offset are shares of this: 0.46 * 320 = 147.2 wide. The initials'
        /// text size of 124 and the insets of 62 are fixed numbers and do not follow it.
        /// </summary>
        private const float Side = 320;

        private readonly Image m_Shield, m_Sign;
        private readonly Text m_Initials;

        public Crest()
        {
            Kit.Picture(out m_Shield, null, Side).Named("Crest").Attach(this);
            Node.Holding(
                Kit.Picture(out m_Sign, null, 0.46f * Side).At(0.5f, 0.5f, up: -0.08f * Side),
                Kit.Text(out m_Initials, Look.Figure.At(124), align: TextAlign.Center).Fills(62, 0.33f * Side, 62, 0.17f * Side));
            // Initials are cut from a club's name, which a player may have chosen, so their
            // characters are not read as marks.
            m_Initials.ReadsMarks = false;
        }

        public void Show(string name, bool isOwn)
        {
            (m_Shield.Sprite, m_Sign.Sprite) = BasketballLook.Crest(name, isOwn);
            // Depends on the sprite assigned just above; the node is switched back on when a later
            // club has a sign.
            m_Sign.Node.SetActive(m_Sign.Sprite != null);
            // "River Foxes" without a sign gives "RF". With a sign the text is emptied, or the
            // initials of the club shown before would stay on top of it.
            m_Initials.Content = m_Sign.Sprite == null ? BasketballLook.GetLogoText(name) : "";
        }
    }
}
