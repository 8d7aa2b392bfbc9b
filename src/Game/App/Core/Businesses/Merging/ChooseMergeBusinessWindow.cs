namespace App.Core.Businesses;

/// <summary>The businesses that could take the place of the one that was chosen for a merger.</summary>
public sealed class ChooseMergeBusinessWindow : WindowView
{
    private readonly ShortList<ChooseMergeBusinessPanel> m_Panels;
    private Func<string, BusinessCategoryDto> m_GetCategory = null!;

    public ChooseMergeBusinessWindow()
    {
        Kit.Window(
            Node.Named("ChooseMergeBusinessWindow"),
            Kit.Text(Look.Title).Says("merging", "merge/choose"),
            out var close,
            Kit.Column(28).Named("Candidates").As(out var rows));
        m_Panels = new(rows, () => new ChooseMergeBusinessPanel());
        close.OnClick.ReplaceAll(Close);
    }

    public void Init(Func<string, BusinessCategoryDto> getCategory) => m_GetCategory = getCategory;

    public void UpdateInterface(IReadOnlyList<IBusiness> businesses, IMergeBusinessController controller, MergeCondition condition) =>
        m_Panels.Show(businesses, (panel, business) =>
        {
            panel.Show(business, m_GetCategory(business.Category));
            panel.ChooseButton.OnClick.ReplaceAll(() =>
            {
                EventManagerWithContextClean.Trigger<ChooseMergeBusinessSignal, ChooseMergeBusinessInfo>(new(business, controller, condition));
                Close();
            });
        });
}

/// <summary>A candidate: what it is called, what it is, what it earns.</summary>
public sealed class ChooseMergeBusinessPanel : Component
{
    private readonly Image m_Icon;
    private readonly Text m_Name, m_Category, m_Income;

    public ChooseMergeBusinessPanel()
    {
        Kit.Frame(Look.PlainFill, Look.CardRadius, 16).Named("Candidate").High(290).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(32, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, 210),
            Kit.Column(2,
                Kit.Text(out m_Name, Look.Title.At(70)).Named("Name"),
                Kit.Text(out m_Category, Look.Label.In(Look.Text)),
                Kit.Text(out m_Income, Look.Heading.At(54))).Wide(0).Grow(),
            Kit.Button(out var choose, ButtonStyle.Buy with { Height = 120 }).Named("Choose").Says("merging", "merge/take").Wide(270));
        m_Name.ReadsMarks = false;
        ChooseButton = choose;
    }

    public Button ChooseButton { get; }

    public void Show(IBusiness business, BusinessCategoryDto category)
    {
        Node.Name = business.GetDisplayName();
        m_Icon.Sprite = category.IconSprite.OnStage();
        (m_Name.Content, m_Category.Content) = (business.GetDisplayName(), LocalizeStub.Localize(category.DisplayName));
        m_Income.ShowProfit(business.GetIncome());
    }
}
