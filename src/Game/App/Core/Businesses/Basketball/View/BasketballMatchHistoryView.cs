/*
 * Draws a club's past matches as cards, one for each cup, and a note with a button to the cups
 * when there are none. Show compares the history and the club's name with what it drew last and
 * rebuilds the cards only if either differs. The rows take their values in the constructor and
 * have no update of their own, so a change means new rows.
 */
namespace App.Core.Businesses;

/// <summary>The matches of a club, a card for each cup. What was played last stands first.</summary>
public sealed class BasketballMatchHistoryView : BasketballWindow
{
    private readonly ScrollView m_Scroll;
    private readonly Node m_Cups, m_Nothing;
    /// <summary>
    /// A copy of the history as last drawn. Keeping the club's own list instead would compare it
    /// with itself and miss later matches.
    /// </summary>
    private BasketballMatch[] m_Shown = [];
    private string m_OwnName = "";

    public BasketballMatchHistoryView()
    {
        Kit.Page(
            Node.Named("BasketballMatchHistoryView"),
            Look.Teal,
            Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/matches"),
            out CloseButton,
            Kit.List(out m_Scroll, out m_Cups, 30, new Edges(0, 0, 0, 90)),
            Kit.Nothing(AssetCatalog.Picture("scoreboard"),
                Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(BasketballClub.Texts, "basketball/no_matches"),
                Kit.Button(out var play, ButtonStyle.Buy).Named("Play").Says(BasketballClub.Texts, "basketball/play")).As(out m_Nothing));
        play.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenBasketballCupsSignal, BasketballClub>(Business));
    }

    public override void Prepare() => m_Scroll.VerticalPosition = 1;

    public override void Show()
    {
        var (history, name) = (Business.Data.History, Business.GetDisplayName());
        m_Nothing.SetActive(history.Count == 0);
        // The name counts too, because every row prints it: after a renaming the rows are rebuilt
        // though the matches are the same.
        if (name == m_OwnName && history.SequenceEqual(m_Shown)) return;
        (m_OwnName, m_Shown) = (name, [.. history]);
        // The loop runs over a copy, since destroying a card can change the list of children.
        foreach (var cup in m_Cups.Children.ToArray()) cup.Destroy();
        // Groups come in the order in which their ids first appear. Cup ids 1, 1, 2, 2 in the
        // history are read as 2, 2, 1, 1, so the card of cup 2 comes first, with its latest match
        // on top. AsEnumerable selects the Reverse that leaves the history itself untouched.
        foreach (var cup in history.AsEnumerable().Reverse().GroupBy(match => match.LeagueId)) m_Cups.Add(Cup(cup.First().League, cup));
    }

    /// <summary>
    /// A league that the championship does not know gives a card without a cup picture; its name is
    /// still printed.
    /// </summary>
    private Node Cup(string league, IEnumerable<BasketballMatch> matches) => Kit.Card(
    [
        Kit.Row(24,
            Kit.Picture(Business.Championship.GetLeagueInfo(league)?.Cup, 130),
            Kit.Text(Look.Heading, LocalizeStub.Localize(league)).Wide(0).Grow()),
        .. matches.Select(match => new BasketballMatchHistoryPanel(match, m_OwnName).Node),
    ]).Named("Cup");
}

/// <summary>A match that was played, in two lines.</summary>
public sealed class BasketballMatchHistoryPanel : Component
{
    public BasketballMatchHistoryPanel(BasketballMatch match, string ownName)
    {
        // Any status other than a win is shown as a defeat, as in BasketballLook.Result, so colour
        // and word agree.
        var hasWon = match.Status == BasketballMatchStatus.Win;
        Kit.Row(28,
            Kit.Frame(hasWon ? Look.GreenFill : Look.RedFill, 14).Named("Light").Sized(28, 92),
            Kit.Column(0,
                Kit.Text(Look.Value.At(54), $"{match.Enemy.Name} ({match.Enemy.GetRating()})"),
                Kit.Text(Look.Label.At(44), BasketballLook.Stage(match.Stage))).Wide(0).Grow(),
            Kit.Column(0,
                Kit.Text(Look.Value.At(54).In(hasWon ? Look.Green : Look.Red), BasketballLook.Result(match), TextAlign.Right),
                Kit.Text(out var own, Look.Label.At(44), $"{ownName} ({match.PlayerRating})", TextAlign.Right)))
                .Named("Match")
                .Attach(this);
        // The player named the club: no sign in it is a mark.
        own.ReadsMarks = false;
    }
}
