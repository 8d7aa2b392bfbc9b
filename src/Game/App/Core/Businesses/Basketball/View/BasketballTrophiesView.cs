using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The trophies of a club: three medals in each league.</summary>
public sealed class BasketballTrophiesView : BasketballWindow
{
    private readonly ScrollView m_Scroll;
    private readonly Text m_Completed;
    private readonly Node m_Leagues;
    private readonly List<BasketballTrophyPanel> m_Panels = [];

    public BasketballTrophiesView()
    {
        Kit.Page(Node.Named("BasketballTrophiesView"), Look.Gold, Kit.Title(
            Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/trophies"),
            Kit.Text(out m_Completed, Look.Label)), out CloseButton, Kit.List(out m_Scroll, out m_Leagues, 32, new Edges(0, 0, 0, 90)));
    }

    public override void Prepare() => m_Scroll.VerticalPosition = 1;

    public override void Show()
    {
        if (m_Panels.Count == 0) m_Panels.AddRange(Business.Championship.Leagues.Select(league => m_Leagues.Add(new BasketballTrophyPanel(league))));
        var earned = m_Panels.Sum(panel => panel.Show(Business.Championship.CommonData.TrophyData?.LeaguesTrophies.GetValueOrDefault(panel.LeagueName)));
        m_Completed.Content = TranslationManager.Format("basketball/completed_1", BasketballClub.Texts,
            $"<color=#FF7D2D><size=60>{earned}</size></color>", 3 * m_Panels.Count);
    }
}

/// <summary>The cup of a league, and how often the club was first, second and third.</summary>
public sealed class BasketballTrophyPanel : Component
{
    private static readonly SKColor s_dark = new(0x38, 0x3C, 0x70);

    private readonly Image m_Cup;
    private readonly (Image Medal, Text Count)[] m_Medals = new (Image, Text)[3];

    public BasketballTrophyPanel(BasketballLeagueDto league)
    {
        LeagueName = league.Name;
        var medals = Kit.Row(20);
        for (var i = 0; i < m_Medals.Length; i++)
        {
            medals.Add(Kit.Column(4,
                Kit.Row(0, Align.Center, Kit.Picture(out var medal, AssetCatalog.Picture($"icon_medal_{i + 1}"), 230)),
                Kit.Text(out var count, Look.Heading, align: TextAlign.Center)).Wide(0).Grow());
            m_Medals[i] = (medal, count);
        }
        Kit.Card(Look.CardFill, new Edges(36, 36), 0,
            Kit.Row(40,
                Kit.Picture(out m_Cup, null, 460),
                Kit.Column(20, Kit.Text(Look.Heading, LocalizeStub.Localize(league.Name)), medals).Wide(0).Grow())).Named(league.Name).Attach(this);
        m_Cup.Sprite = new StageSprite(league.Cup, (league.Cup as DrawingSprite)?.Light ?? Look.Gold);
    }

    public string LeagueName { get; }

    /// <summary>Answers how many kinds of medals there are.</summary>
    public int Show(LeagueTrophyData? trophies)
    {
        int[] counts = trophies == null ? [0, 0, 0] : [trophies.GoldTrophyCount, trophies.SilverTrophyCount, trophies.BronzeTrophyCount];
        for (var i = 0; i < m_Medals.Length; i++)
        {
            m_Medals[i].Medal.Color = counts[i] > 0 ? SKColors.White : s_dark;
            m_Medals[i].Count.Content = $"{counts[i]}";
            m_Medals[i].Count.Color = counts[i] > 0 ? Look.Text : Look.Dim;
        }
        m_Cup.Color = trophies is { Count: > 0 } ? SKColors.White : new SKColor(0x80, 0x80, 0xA0);
        return counts.Count(count => count > 0);
    }
}
