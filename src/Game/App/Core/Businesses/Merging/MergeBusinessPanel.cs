using App.Core.Alerts;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>One merger: what it brings, what it wants, what it costs. It shines when it can be done.</summary>
public sealed class MergeBusinessPanel : Component
{

    private const float House = 300, Head = 154, Gap = 20;

    private readonly Text m_Price, m_Income;
    private readonly Node m_PriceCheck, m_Rays;
    private readonly Panel m_Frame;
    private readonly SKColor m_Light;
    private readonly List<ConditionTile> m_Tiles = [];

    public MergeBusinessPanel(MergeBusinessController merger)
    {
        var house = Houses.Of(merger.Type.Sprite, 1);
        m_Light = house is DrawingSprite drawing ? drawing.Light : MergeBusinessUtility.GetColor(merger.Category);
        foreach (var condition in merger.Conditions) m_Tiles.Add(new ConditionTile(condition));
        var card = Kit.Card(Look.CardFill, new Edges(36, 26, 36, 28), Gap,
            Kit.Column(0, new Edges(16, 0, House, 0),
                Kit.Text(Look.Title.At(76), LocalizeStub.Localize(merger.Type.DisplayName)),
                Kit.Text(out m_Income, Look.Heading.At(56), GainText.Of(merger.Income))).High(Head),
            Kit.Row(Gap, [.. m_Tiles.Where(tile => !tile.IsWide).Select(tile => tile.Node)]),
            Kit.Column(Gap, [.. m_Tiles.Where(tile => tile.IsWide).Select(tile => tile.Node)]).As(out var wide),
            Kit.Row(20,
                Kit.Text(out m_Price, Look.Heading, Money.FormatWithStrip(merger.Price)),
                Kit.Check(64).As(out m_PriceCheck),
                Kit.Space(),
                Kit.Button(out var merge, ButtonStyle.Buy with { Height = 120 }, icon: MaterialIconKind.CallMerge)
                    .Named("Merge")
                    .Says("merging", "merge/merge")
                    .Wide(440)).As(out var foot)).Named(merger.Category);
        foot.Get<Line>()!.Padding = new Edges(16, 0, 0, 0);
        wide.SetActive(wide.Children.Count > 0);
        (Merge, m_Frame) = (merge, card.Get<Panel>()!);
        card.Attach(this);
        // The house stands on the tiles and reaches out of the card, before its own light.
        card.Add(new Node("Light").Free().Fills().As(out var light)).SetFirst();
        light.Attach(new Mask { Radius = Look.CardRadius });
        light.Holding(
            Kit.Picture(out _, new GlowSprite(m_Light.WithAlpha(150)), 1000).At(1, 1, 250, 350),
            Kit.Picture(out _, new RaysSprite(SKColors.White.WithAlpha(40)), 1700).At(1, 1, 600, 720).As(out m_Rays));
        card.Add(Kit.Picture(out _, house, House).Named("House").Free().At(1, 1, -30, House * 440 / 512 - 26 - Head - Gap + 2));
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
        // Green would be lost on it.
        m_Income.Color = isReady ? Look.Text : Look.Green;
        m_Rays.SetActive(isReady);
        m_Frame.Shadow = isReady ? Shadow.Around(m_Light) : Shadow.Soft(24);
    }

    /// <summary>What the best business of a sort has reached, with a bar for each thing that counts.</summary>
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
                tile.High(196).Wide(0).Grow().Attach(new Line(Axis.Horizontal) { Padding = new Edges(16, 0, 30, 0), Spacing = 26, AlignAcross = Align.Center });
                tile.Holding(
                    Kit.Picture(out _, condition.Picture().OnStage() ?? new StageSprite(condition.Picture(), Look.Blue), 164),
                    Kit.Column(2,
                        Kit.Row(12, name.Grow(), Kit.Check(52).As(out m_Check)).High(60),
                        Kit.Text(out var value, Look.Caption.At(42)),
                        Kit.Space(8),
                        Bar(out var bar)).Wide(0).Grow());
                m_Bars.Add((value, bar));
            }
            else
            {
                tile.High(234).Attach(new Line(Axis.Horizontal) { Padding = new Edges(30, 0), Spacing = 18, AlignAcross = Align.Center });
                tile.Add(Kit.Column(10, name, Kit.Row(0, Kit.Check(52).As(out m_Check))).Wide(160));
                foreach (var picture in condition.BarPictures)
                {
                    tile.Add(Kit.Column(2,
                        new Node("Ship").High(118).Holding(Kit.Picture(out _, picture, 164).At(0.5f, 0.5f)),
                        Kit.Text(out var value, Look.Caption, align: TextAlign.Center), Bar(out var bar)).Wide(0).Grow());
                    m_Bars.Add((value, bar));
                }
            }
            tile.Attach(this);

            static Node Bar(out Slider bar) => Kit.Bar(out bar, Look.GreenFill, 24).Filled(Look.CardFill);
        }

        /// <summary>Several things side by side take a line of their own.</summary>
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
