using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The businesses that go into a merger. Each can be exchanged for another that is good enough.</summary>
public sealed class MergeBusinessesWindow : WindowView
{
    private const float Foot = 240;

    private readonly Panel m_Head;
    private readonly Button m_Close, m_Continue;
    private readonly Node m_Rows;
    private readonly List<(MergeCondition Condition, StartChooseMergeBusinessPanel Panel)> m_Panels = [];

    public MergeBusinessesWindow()
    {
        Kit.Window(Node.Named("MergeBusinessesWindow"), out m_Head, 1010, out m_Close,
            Kit.Column(0,
                Kit.Paragraph(Look.Figure).Says("merging", "merge/give"),
                Kit.Paragraph(Look.Label).Says("merging", "merge/gone")),
            Kit.Column(28).Named("Businesses").As(out m_Rows),
            Kit.Foot,
            Kit.Button(out m_Continue, ButtonStyle.Buy with { Height = 228 }).Named("Continue").Says("merging", "merge/go_on"));
        // However few go in, its button stays below the one that then buys.
        Frame.At(0.5f, 0, 0, Foot);
    }

    public void Init(MergeBusinessController merger, Action goOn)
    {
        m_Close.OnClick.ReplaceAll(Close);
        m_Continue.OnClick.ReplaceAll(goOn);
        if (Houses.Of(merger.Type.Sprite, 1) is DrawingSprite house) m_Head.Picture = new HousePortrait(house, isPrize: true);
        foreach (var condition in merger.Conditions.Where(condition => condition.IsConsumed))
        {
            var panel = m_Rows.Add(new StartChooseMergeBusinessPanel());
            panel.Button.OnClick.ReplaceAll(condition.TriggerChoice!);
            m_Panels.Add((condition, panel));
        }
    }

    public void UpdateInterface(MergeBusinessController merger)
    {
        foreach (var (condition, panel) in m_Panels)
            if (merger.Chosen.TryGetValue(condition, out var business)) panel.UpdateInterface(business);
    }
}

/// <summary>One business that goes in. A tap chooses another in its place.</summary>
public sealed class StartChooseMergeBusinessPanel : Component
{
    private readonly Image m_Picture;
    private readonly Text m_Name, m_Profit;

    public StartChooseMergeBusinessPanel()
    {
        Kit.Entry(out var button, 252, Kit.Picture(out m_Picture, null, 210),
            [
                Kit.Text(out m_Name, Look.Title.At(76)).Named("Name"),
                Kit.Text(out m_Profit, Look.Heading.At(54).In(Look.Green))
            ],
            Kit.Frame(Look.PlainFill.From.Mix(SkiaSharp.SKColors.White, 0.12), 56, 10).Square(112)
                .Holding(Kit.Icon(MaterialIconKind.SwapHorizontal, 60, Look.Text).At(0.5f, 0.5f)))
            .Filled(Look.PlainFill)
            .Attach(this);
        m_Name.ReadsMarks = false;
        Button = button;
    }

    public Button Button { get; }

    public void UpdateInterface(IBusiness business)
    {
        m_Picture.Sprite = business.Picture.OnStage();
        m_Name.Content = business.GetDisplayName();
        m_Profit.ShowProfit(business.GetIncome());
    }
}
