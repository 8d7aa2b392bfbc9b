namespace App.Core.Businesses;

/// <summary>The state of a condition: what the best business of its sort has reached, with a bar for each thing that counts.</summary>
public sealed class MergeConditionPanel : Component
{
    private readonly MergeCondition m_Condition;
    private readonly Node m_Check;
    private readonly List<(Text Value, Slider Bar)> m_Bars = [];

    public MergeConditionPanel(MergeCondition condition)
    {
        m_Condition = condition;
        var tile = Kit.Frame(Look.WellFill, 56).Named(condition.Title);
        var name = Kit.Text(Look.Label.At(46).In(Look.Text)).Says("merging", condition.Title);
        if (!IsWide)
        {
            tile.High(196).Wide(0).Grow().Attach(new Line(Axis.Horizontal) { Padding = new Edges(16, 0, 30, 0), Spacing = 26, AlignAcross = Align.Center });
            tile.Holding(
                Kit.Picture(condition.Picture().OnStage() ?? new StageSprite(condition.Picture(), Look.Blue), 164),
                Kit.Column(2,
                    Kit.Row(12, name.Grow(), Kit.Check(52).As(out m_Check)).High(60),
                    Kit.Text(out var value, Look.Caption.At(42)),
                    Kit.Space(8),
                    Bar(out var bar)).Wide(0).Grow());
            m_Bars.Add((value, bar));
        }
        else
        {
            tile.Attach(new Line(Axis.Vertical) { Padding = new Edges(30, 0, 30, 24), FillsAcross = true });
            var bars = tile.Add(Kit.Row(18, Kit.Column(10, name, Kit.Row(0, Kit.Check(52).As(out m_Check))).Wide(160)).High(234));
            tile.Add(Kit.Text(Look.Caption.At(42)).Says("merging", condition.Advice));
            foreach (var picture in condition.BarPictures)
            {
                bars.Add(Kit.Column(2,
                    new Node("Ship").High(118).Holding(Kit.Picture(picture, 164).At(0.5f, 0.5f)),
                    Kit.Text(out var value, Look.Caption, align: TextAlign.Center), Bar(out var bar)).Wide(0).Grow());
                m_Bars.Add((value, bar));
            }
        }
        tile.Attach(this);

        static Node Bar(out Slider bar) => Kit.Bar(out bar, Look.GreenFill, 24).Filled(Look.CardFill);
    }

    /// <summary>Takes a line of its own, for several things side by side.</summary>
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
