using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One league: for whom it is, and what each place is worth.</summary>
public sealed class BasketballChampionshipLeagueInfoView : BasketballWindow
{
    private const float HeadHeight = 760;
    private static readonly int[] s_places = [1, 2, 3, 4, 5, 9];

    private readonly Panel m_Head;
    private readonly Text m_Name, m_From, m_Range, m_Fund;
    private readonly Text[] m_Prizes = new Text[s_places.Length];
    private readonly Node m_Warning;
    private readonly Button m_Start;
    private BasketballLeagueDto m_League = null!;

    public BasketballChampionshipLeagueInfoView()
    {
        Kit.Window(Node.Named("BasketballChampionshipLeagueInfoView"), out m_Head, HeadHeight, out CloseButton,
            Kit.Row(24, Kit.Text(out m_Name, Look.Figure).Named("Name").Wide(0).Grow(), BasketballLook.From(out m_From, Look.Title)),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/club_rating"), out m_Range),
                Kit.Told(Kit.Text(Look.Label).Says(BasketballClub.Texts, "basketball/prize_fund"), out m_Fund, Look.Value.In(Look.Gold))),
            Kit.Row(24, Medal(0), Medal(1), Medal(2)),
            Kit.Row(24, Place(3), Place(4), Place(5)),
            Kit.Well(
                Kit.Icon(MaterialIconKind.AlertCircleOutline, 64, Look.Gold),
                Kit.Paragraph(Look.Label.In(Look.Gold), align: TextAlign.Left).Says(BasketballClub.Texts, "basketball/too_easy").Wide(0).Grow())
                .High(170)
                .As(out m_Warning),
            Kit.Foot,
            Kit.Button(out m_Start, ButtonStyle.Buy with { Height = 200 }).Named("Start").Says(BasketballClub.Texts, "basketball/start"));
        m_Start.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<StartBasketballLeagueSignal, BasketballLeagueInfo>(new(Business, m_League)));

        Node Medal(int index) => Kit.Card(Look.WellFill, new Edges(16, 24), 8,
            Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture($"icon_medal_{index + 1}"), 200)),
            Kit.Text(out m_Prizes[index], Look.Label.In(Look.Green), align: TextAlign.Center)).Wide(0).Grow();

        Node Place(int index) => Kit.Told(Kit.Text(Look.Label.At(44), PlaceText(s_places[index])), out m_Prizes[index], Look.Label.In(Look.Green));
    }

    private static string PlaceText(int place) => place switch
    {
        5 => TranslationManager.Format("basketball_place_text1", BasketballClub.Texts, 5, 8),
        9 => TranslationManager.Format("basketball_place_text1", BasketballClub.Texts, 9, 16),
        _ => TranslationManager.Format("basketball_place", BasketballClub.Texts, place),
    };

    public void Choose(BasketballLeagueDto league) => m_League = league;

    public override void Show()
    {
        m_Head.Picture = BasketballLook.Court(HeadHeight, circle: 667)
            .Rays(SkiaSharp.SKColors.White.WithAlpha(40), 667, 380, 900)
            .Standing(m_League.Cup, 667, HeadHeight - 70, 640);
        m_Name.Content = LocalizeStub.Localize(m_League.Name);
        m_From.Content = $"{m_League.MinRating}+";
        m_Range.Content = $"{m_League.MinRating}-{m_League.MaxRating}";
        m_Fund.Content = Money.Format(m_League.PrizeFund);
        for (var i = 0; i < s_places.Length; i++) m_Prizes[i].Content = Money.Format(m_League.GetPrize(s_places[i]));
        SetRating(Business.Rating);
    }

    private void SetRating(int rating)
    {
        m_Start.Node.SetActive(rating >= m_League.MinRating);
        m_Warning.SetActive(rating >= m_League.MaxRating);
    }
}
