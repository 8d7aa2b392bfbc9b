using App.Core.Alerts;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>One merger: what it earns at first, what it costs, and folded below that what it wants and what it is. It shines when it can be done.</summary>
public sealed class MergeBusinessPanel : Component
{
    private const float House = 470, Head = 310, Gap = 20;

    private readonly MergeBusinessController m_Merger;
    private readonly Text m_Price, m_Income;
    private readonly Node m_PriceCheck, m_Rays;
    private readonly Panel m_Frame;
    private readonly SKColor m_Light;
    private readonly List<MergeConditionPanel> m_Conditions = [];
    private readonly Fold m_ConditionsFold, m_PotentialFold;

    public MergeBusinessPanel(MergeBusinessController merger)
    {
        m_Merger = merger;
        var house = Houses.Of(merger.Type.Sprite, 1);
        m_Light = house is DrawingSprite drawing ? drawing.Light : MergeBusinessUtility.GetColor(merger.Category);
        foreach (var condition in merger.Conditions) m_Conditions.Add(new MergeConditionPanel(condition));
        m_ConditionsFold = new("merge/conditions", Kit.Column(Gap,
            Kit.Row(Gap, [.. m_Conditions.Where(panel => !panel.IsWide).Select(panel => panel.Node)]),
            Kit.Column(Gap, [.. m_Conditions.Where(panel => panel.IsWide).Select(panel => panel.Node)]).As(out var wide)).Named("Conditions"));
        m_PotentialFold = new("merge/about", Kit.Column(0, new Edges(16, 0, 16, 0),
            Kit.Paragraph(Look.Answer, merger.Description, TextAlign.Left)).Named("About"));
        wide.SetActive(wide.Children.Count > 0);
        var card = Kit.Card(Look.CardFill, new Edges(36, 26, 36, 28), Gap,
            Kit.Column(0, new Edges(16, 0, House, 0),
                Kit.Paragraph(Look.Title, LocalizeStub.Localize(merger.Type.DisplayName), TextAlign.Left),
                Kit.Row(12,
                    Kit.Text(out m_Income, Look.Heading.At(56)).Named("Income"),
                    Kit.Text(Look.Label.In(Look.Text)).Says("general", "hour_short", "/ {0}"))).High(Head).As(out var head),
            Kit.Row(Gap, m_ConditionsFold.Button, m_PotentialFold.Button),
            m_ConditionsFold.Section,
            m_PotentialFold.Section,
            Kit.Row(20,
                Kit.Text(out m_Price, Look.Heading),
                Kit.Check(64).As(out m_PriceCheck),
                Kit.Space(),
                Kit.Button(out var merge, ButtonStyle.Buy with { Height = 120 }, icon: MaterialIconKind.CallMerge)
                    .Named("Merge")
                    .Says("merging", "merge/merge")
                    .Wide(440)).As(out var foot)).Named(merger.Category);
        foot.Get<Line>()!.Padding = new Edges(16, 0, 0, 0);
        head.Get<Line>()!.AlignAlong = Align.Center;
        (Merge, m_Frame) = (merge, card.Get<Panel>()!);
        card.Attach(this);
        // The house stands on the tiles and reaches out of the card, before its own light.
        card.Add(new Node("Light").Free().Fills().As(out var light)).SetFirst();
        light.Attach(new Mask { Radius = Look.CardRadius });
        light.Holding(
            Kit.Picture(new GlowSprite(m_Light.WithAlpha(150)), 1000).At(1, 1, 250, 350),
            Kit.Picture(new RaysSprite(SKColors.White.WithAlpha(40)), 1700).At(1, 1, 600, 720).As(out m_Rays));
        card.Add(Kit.Picture(house, House).Named("House").Free().At(1, 1, -30, House * 440 / 512 - 26 - Head - Gap + 2));
        card.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 14));
    }

    public Button Merge { get; }
    public AlertBadge AlertBadge { get; }

    /// <summary>The screen has opened: both sections are shut.</summary>
    public void AfterOpen() => m_ConditionsFold.IsOpen = m_PotentialFold.IsOpen = false;

    /// <summary>What the merger wants may have changed behind another window.</summary>
    protected override void OnEnabled() => UpdateInterface();

    public void UpdateInterface()
    {
        var isPaid = m_Merger.IsPriceThere;
        var isReady = isPaid;
        foreach (var panel in m_Conditions) isReady &= panel.UpdateInterface();
        (m_Income.Content, m_Price.Content) = (Money.Format(m_Merger.Income), Money.Format(m_Merger.Price));
        m_Price.Color = isPaid ? Look.Text : Look.Red;
        m_PriceCheck.SetActive(isPaid);
        Merge.Interactable = isReady;
        m_Frame.Fill = isReady ? new Fill(m_Light.Mix(Look.CardFill.From, 0.4), m_Light.Mix(Look.CardFill.To, 0.75)) : Look.CardFill;
        // Green could not be read on the shining card.
        m_Income.Color = isReady ? Look.Text : Look.Green;
        m_Rays.SetActive(isReady);
        m_Frame.Shadow = isReady ? Shadow.Around(m_Light) : Shadow.Soft(24);
    }

    /// <summary>A section that its button opens and shuts.</summary>
    private sealed class Fold
    {
        private readonly Node m_Arrow = Kit.Icon(MaterialIconKind.ChevronDown, 60, Look.Text);

        public Fold(string title, Node section)
        {
            Section = section.Hidden();
            Button = Kit.Button(out var button, ButtonStyle.Plain with { Height = 110 }).Named($"Show {section.Name.ToLowerInvariant()}").Says("merging", title).Wide(0).Grow();
            Button.Add(m_Arrow);
            button.OnClick.ReplaceAll(() => IsOpen = !IsOpen);
        }

        public Node Button { get; }
        public Node Section { get; }

        public bool IsOpen
        {
            get => Section.ActiveSelf;
            set
            {
                Section.SetActive(value);
                m_Arrow.LocalScale = new(1, value ? -1 : 1);
            }
        }
    }
}
