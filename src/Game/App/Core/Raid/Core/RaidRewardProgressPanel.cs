using SkiaSharp;

namespace App.Core.Raid;

/// <summary>What one kind of loot is worth, and how often it was found: its pictures light up one by one.</summary>
public sealed class RaidRewardProgressPanel : Component
{
    private const float Height = 250, IconSide = 120, LootSide = 130;

    private static readonly Fill s_almost = new(Look.CardFill.From.Mix(Look.Gold, 0.18), Look.CardFill.To.Mix(Look.Gold, 0.08));

    private readonly List<(Image Loot, Image Shine)> m_Icons = [];

    public RaidRewardProgressPanel(string name, Sprite loot, string worth, int required)
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named(name).High(Height).Wide(0).Grow().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Spacing = 8, AlignAlong = Align.Center, FillsAcross = true });
        Node.Holding(Kit.Row(6, Align.Center).As(out var icons), Kit.Text(Look.Label, worth, TextAlign.Center));
        for (var i = 0; i < required; i++)
        {
            icons.Add(Kit.Frame(Look.WellFill, IconSide / 2).Square(IconSide).Holding(
                Kit.Picture(out var shine, new GlowSprite(LightOf(loot)), 1.7f * IconSide, SKColors.White.WithAlpha(0)).At(0.5f, 0.5f),
                Kit.Picture(out var icon, loot, LootSide, SKColors.White.WithAlpha(70)).At(0.5f, 0.5f)));
            m_Icons.Add((icon, shine));
        }
    }

    /// <summary>How many were found; the last ones may still be on their way.</summary>
    public int Progress { get; set; }

    /// <summary>Those beyond the last picture lie on that.</summary>
    public Node PlaceOf(int count) => m_Icons[Math.Min(count, m_Icons.Count) - 1].Loot.Node;

    public static SKColor LightOf(Sprite? loot) => loot is DrawingSprite drawing ? drawing.Light : Look.Gold;

    /// <summary>One has arrived. Those beyond the last picture change nothing.</summary>
    public void Light(int count)
    {
        if (count > m_Icons.Count) return;
        var (loot, shine) = m_Icons[count - 1];
        Tween.Fade(loot, 1, 0.2).Ease(Ease.InOutSine).Target(Node);
        loot.Node.Parent!.Get<Panel>()!.Fill = SKColors.Transparent;
        Tween.Fade(shine, 0.8f, 0.3).Ease(Ease.InOutSine).Target(Node);
        UI.Celebration.Small(loot.Node);
        if (count == m_Icons.Count - 1) Node.Marked(Look.Gold).Filled(s_almost).Get<Panel>()!.Shadow = Shadow.Around(Look.Orange);
    }

    /// <summary>Nobody looks for it any more.</summary>
    public void StepBack() => Tween.Fade(Node.Attach(new AlphaGroup()), 0.5f, 0.25);

    public void Celebrate()
    {
        Node.Marked(Look.Gold);
        Tween.Scale(Node, 1.1f, 0.25).Ease(Ease.OutSine).Loops(2, backAndForth: true);
    }
}
