using App.Core.Raid;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Estates;

public sealed partial class EstateView
{
    private const float CardHeight = 386, HousesWidth = 420;
    private static readonly Fill s_sky = new(new SKColor(0x12, 0xB5, 0xAE), new SKColor(0x2F, 0x62, 0xE0), -25);

    private readonly Text m_Income;
    private readonly Panel m_Total;
    private readonly Node m_Panels;
    private readonly ScrollView m_Scroll;
    private readonly RaidPanel m_RaidPanel;

    public EstateView()
    {
        Node.Named("Estates").Fills().Holding(Kit.List(out m_Scroll, out var content, 20, new Edges(Look.Margin, 38, Look.Margin, 80)).Fills());
        content.Holding(
            Kit.Scene(null, s_sky.From, CardHeight).Named("Rent").As(out var total).Holding(
                Kit.Column(0,
                    Kit.Text(Look.Label.In(Look.Text)).Says("estates", "estate/rent"),
                    Kit.Text(out m_Income, Look.Figure)).Fills(59, 34, HousesWidth, 140),
                Kit.Row(0, InvestmentsView.Pill(
                    Kit.Icon(MaterialIconKind.HomeCity, 54, Look.Text),
                    Kit.Text(Look.Label.In(Look.Text)).Says("estates", "estate/day_and_night")))
                    .AtBottom(100, 34, 40)),
            (m_RaidPanel = new RaidPanel("fine_real_estate", "investments")).Node,
            Kit.Column(20).Named("Countries").As(out m_Panels));
        m_Total = total.Get<Panel>()!;
        ShowHouses([]);
    }

    private void ShowTotal()
    {
        var isLocked = m_RaidPanel.IsIncomeLocked;
        m_Total.Picture = Street(m_Houses, isLocked);
        m_Total.Shadow = isLocked ? Shadow.Soft(24) : Shadow.Around(s_sky.From);
        m_Income.Color = isLocked ? Look.Red : Look.Text;
    }

    /// <summary>Houses on the right of the card; a raid turns off their lights.</summary>
    private static SceneSprite Street(IReadOnlyList<Sprite?> houses, bool isDark)
    {
        var scene = new SceneSprite().With(isDark ? Look.CardFill : s_sky).Glow(Look.Gold.WithAlpha((byte)(isDark ? 0 : 110)), 1140, 330, 460);
        foreach (var (house, middle, side) in houses.Zip([1120f, 900], [390f, 165]))
            scene.Standing((house as DrawingSprite)?.With(recipe => recipe with { IsDark = isDark }), middle, CardHeight - 22, side);
        return scene;
    }
}
