using App.Core.Alerts;
using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// One merger: what it brings, what it wants, what it costs. It shines when it can be done.
public sealed class MergeBusinessPanel : Component
{
    private static readonly SoftCurrencyFormatter s_money = new();

    private const float House = 350;

    private readonly Text m_Price;
    private readonly Node m_PriceCheck, m_Rays;
    private readonly Panel m_Frame;
    private readonly SKColor m_Light;
    private readonly List<ConditionTile> m_Tiles = [];

    public MergeBusinessPanel(MergeBusinessController merger)
    {
        var house = Houses.Of(merger.Type.Sprite, 1, false);
        m_Light = house is DrawingSprite drawing ? drawing.Light : MergeBusinessUtility.GetColor(merger.Category);
        foreach (var condition in merger.Conditions) m_Tiles.Add(new ConditionTile(condition));
        var card = Kit.Card(Look.CardFill, new Edges(36, 30, 36, 30), 24,
            Kit.Column(0, new Edges(16, 0, House, 0),
                Kit.Text(Look.Title.At(76), LocalizeStub.Localize(merger.Type.DisplayName)),
                Kit.Text(Look.Heading.At(56).In(Look.Green), s_money.FormatWithStrip(merger.Income) + $"<size=48><color=#9AA6D6> {TranslationManager.TranslateRaw("merge/an_hour", "merging")}</color></size>")).High(172),
            Kit.Row(24, [.. m_Tiles.Where(tile => !tile.IsWide).Select(tile => tile.Node)]),
            Kit.Column(24, [.. m_Tiles.Where(tile => tile.IsWide).Select(tile => tile.Node)]).As(out var wide),
            Kit.Row(20,
                Kit.Text(out m_Price, Look.Heading, s_money.FormatWithStrip(merger.Price)),
                Kit.Check(64).As(out m_PriceCheck),
                Kit.Space(),
                Kit.Button(out var merge, ButtonStyle.Buy with { Height = 130 }, icon: MaterialIconKind.CallMerge).Named("Merge").Says("merging", "merge/merge").Wide(440))).Named(merger.Category);
        wide.SetActive(wide.Children.Count > 0);
        (Merge, m_Frame) = (merge, card.Get<Panel>()!);
        card.Attach(this);
        // The house stands on the tiles and reaches out of the card, before its own light.
        card.Add(new Node("Light").Free().Fills().As(out var light)).SetFirst();
        light.Attach(new Mask { Radius = Look.CardRadius });
        light.Holding(
            Kit.Picture(out _, new GlowSprite(m_Light.WithAlpha(150)), 1000).At(1, 1, 250, 350),
            Kit.Picture(out _, new RaysSprite(SKColors.White.WithAlpha(40)), 1700).At(1, 1, 600, 720).As(out m_Rays));
        card.Add(Kit.Picture(out _, house, House).Named("House").Free().At(1, 1, -30, House * 440 / 512 - 30 - 172 - 20));
        card.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
    }

    public Button Merge { get; }
    public AlertBadge AlertBadge { get; }

    public void UpdateInterface(MergeBusinessController merger, bool isPaid)
    {
        var isReady = isPaid;
        foreach (var tile in m_Tiles) isReady &= tile.UpdateInterface();
        m_Price.Color = isPaid ? Look.Text : Look.Red;
        m_PriceCheck.SetActive(isPaid);
        Merge.Interactable = isReady;
        m_Frame.Fill = isReady ? new Fill(m_Light.Mix(Look.CardFill.From, 0.4), m_Light.Mix(Look.CardFill.To, 0.75)) : Look.CardFill;
        m_Rays.SetActive(isReady);
        m_Frame.Shadow = isReady ? Shadow.Around(m_Light) : Shadow.Soft(24);
    }

    /// What the best business of a sort has reached, with a bar for each thing that counts.
    private sealed class ConditionTile : Component
    {
        private readonly MergeCondition m_Condition;
        private readonly Node m_Check;
        private readonly List<(Text Value, Slider Bar)> m_Bars = [];

        public ConditionTile(MergeCondition condition)
        {
            m_Condition = condition;
            var tile = Kit.Frame(Look.WellFill, 56).Named(condition.Title);
            var name = Kit.Text(Look.Label.At(46).In(Look.Text)).Says("merging", condition.Title);
            if (!IsWide)
            {
                tile.High(396).Wide(0).Grow().Attach(new Line(Axis.Vertical) { Padding = new Edges(16, 16, 16, 24), Spacing = 8, FillsAcross = true });
                tile.Add(new Node("Stage").High(196)).Attach(new Image { Sprite = condition.Picture().OnStage() ?? new StageSprite(condition.Picture(), Look.Blue) });
                tile.Holding(Kit.Column(6, new Edges(12, 0), name, Kit.Text(out var value, Look.Caption.At(38)), Bar(out var bar)));
                m_Bars.Add((value, bar));
                tile.Add(Kit.Check(60).Free().At(1, 1, -14, -14).As(out m_Check));
            }
            else
            {
                tile.High(260).Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0), Spacing = 18, AlignAcross = Align.Center });
                tile.Add(Kit.Column(14, name, Kit.Row(0, Kit.Check(60).As(out m_Check))).Wide(170));
                foreach (var picture in condition.BarPictures)
                {
                    tile.Add(Kit.Column(4,
                        new Node("Ship").High(144).Holding(Kit.Picture(out _, picture, 192).At(0.5f, 0.5f)),
                        Kit.Text(out var value, Look.Caption, align: TextAlign.Center), Bar(out var bar)).Wide(0).Grow());
                    m_Bars.Add((value, bar));
                }
            }
            tile.Attach(this);

            static Node Bar(out Slider bar) => Kit.Bar(out bar, Look.GreenFill, 24).Filled(Look.CardFill);
        }

        /// Several things side by side take a line of their own.
        public bool IsWide => m_Condition.BarPictures.Count > 0;

        public bool UpdateInterface()
        {
            var best = m_Condition.Best;
            var measured = m_Condition.Measure(best);
            for (var i = 0; i < m_Bars.Count; i++)
            {
                m_Bars[i].Value.Content = measured[i].ValueText;
                m_Bars[i].Value.Color = measured[i].Ready ? Look.Green : Look.Text;
                m_Bars[i].Bar.Value = measured[i].Progress;
                m_Bars[i].Bar.FillArea!.Get<Panel>()!.Fill = measured[i].Ready ? Look.GreenFill : Look.ProgressFill;
            }
            var isMet = m_Condition.IsMetBy(best);
            m_Check.SetActive(isMet);
            Node.Get<Panel>()!.Fill = isMet ? Look.DeepGreen.Mix(Look.Night, 0.72) : Look.WellFill;
            return isMet;
        }
    }
}
