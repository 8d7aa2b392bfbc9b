using App.Core.InfoScreen;

namespace App.Core.Raid;

/// <summary>The safes of somebody else.</summary>
public sealed class RaidCoreView : WindowView
{
    private const int Columns = 3;

    private readonly Image m_Face;
    private readonly Text m_Owner, m_Name, m_Task, m_Hint;
    private readonly Node m_Progress, m_Grid;
    private readonly List<RaidBlockView> m_Blocks = [];
    private readonly Dictionary<RaidRewardDto, RaidRewardProgressPanel> m_Panels = [];
    private RaidGameField m_Field = null!;
    private RivalSafes m_Safes = null!;
    private bool m_IsExciting;
    private (RaidRewardDto Reward, Action OnComplete)? m_Completed;

    public RaidCoreView()
    {
        Kit.Screen(Node.Named("RaidCoreView"), Look.Violet);
        Node.Holding(
            Kit.Row(40,
                Kit.Picture(out m_Face, null, 196),
                Kit.Column(0,
                    Kit.Text(out m_Owner, Look.Label),
                    Kit.Text(out m_Name, Look.Figure)).Wide(0).Grow(),
                new InfoScreenButton("RaidsAttack").Node).AtTop(200, 108, Look.Margin),
            Kit.Row(28).Named("Found").AtTop(250, 390, Look.Margin).As(out m_Progress),
            new Node("Safes").AtTop(1760, 730, Look.Margin).As(out m_Grid),
            Kit.Column(6,
                Kit.Text(out m_Task, Look.Heading, align: TextAlign.Center),
                Kit.Text(out m_Hint, Look.Body, align: TextAlign.Center)).AtTop(200, 2610, Look.Margin));
        m_Grid.Attach(new Grid { Columns = Columns, CellSize = new(RaidBlockView.Side), Spacing = new(20), AlignHorizontal = Align.Center });
    }

    protected override void OnCreated()
    {
        EventManagerWithContextClean.Listen<RadeBlockClickSignal, int>(this, OnBlockClicked);
        EventManagerWithContextClean.Listen<RaidBlockOpenedSignal, RaidBlockOpenedData>(this, OnBlockOpened);
        EventManagerWithContextClean.Listen<RaidProgressUpdatedSignal, RaidProgressUpdatedData>(this, OnProgressUpdated);
    }

    /// <summary>`worth`: of each kind of loot, in words. Who `isPractised` needs no telling what to do, and hears the rival instead.</summary>
    public void ResetView(string enemy, RaidCoreDto core, RaidGameField field, Func<RaidRewardDto, string> worth, bool isPractised)
    {
        (m_Field, m_Safes, m_Name.Content) = (field, new RivalSafes(enemy), enemy);
        m_Owner.Content = TranslationManager.TranslateRaw(m_Safes.AreGolden ? "raid/golden_safes_of" : "raid/safes_of", "raid");
        m_Owner.Color = m_Safes.AreGolden ? Look.Gold : Look.Label.Color;
        m_Face.Sprite = RivalFace.Portrait(enemy);
        Node.Filled(m_Safes.Wall);
        foreach (var panel in m_Panels.Values) panel.Node.Destroy();
        m_Panels.Clear();
        foreach (var reward in core.Rewards)
            m_Panels[reward] = m_Progress.Add(new RaidRewardProgressPanel(reward.Id, m_Safes.PictureOf(reward), worth(reward), core.RequiredForWin));
        for (var i = 0; i < field.FieldBlocks.Count; i++)
        {
            if (i == m_Blocks.Count) m_Blocks.Add(m_Grid.Add(new RaidBlockView(i)));
            m_Blocks[i].Close(m_Safes, field.FieldBlocks[i]);
        }
        Ask(isPractised ? m_Safes.Words : "raid/open_until", TranslationManager.Format("raid/hoarded", "raid", m_Safes.NameOf(m_Safes.Hoarded(core))));
        for (var i = 0; i < m_Blocks.Count; i++) m_Blocks[i].Node.SetActive(i < field.FieldBlocks.Count);
    }

    /// <summary>What was found counts no more; the rest of it lies in these safes.</summary>
    public void GoOn(int[] rest)
    {
        foreach (var index in rest) m_Blocks[index].Open(isExciting: false, opened: () => { });
        m_Panels[m_Field.Spent!].StepBack();
        Ask("raid/open_again", TranslationManager.TranslateRaw("raid/yours", "raid"));
    }

    private void Ask(string task, string hint)
    {
        (m_Task.Content, m_Hint.Content) = (TranslationManager.TranslateRaw(task, "raid"), hint);
        Light(IsWanted);
    }

    private bool IsWanted(int index) => m_Field.FieldBlocks[index] != m_Field.Spent;

    private void Light(Predicate<int> isLit)
    {
        for (var i = 0; i < m_Blocks.Count; i++) m_Blocks[i].SetLit(isLit(i));
    }

    private void OnBlockClicked(int index)
    {
        m_IsExciting = m_Field.IsAnyAlmostCompleted;
        m_Field.OpenBlock(index);
    }

    /// <summary>What was found flies to those of its kind.</summary>
    private void OnBlockOpened(RaidBlockOpenedData opened)
    {
        var (block, panel) = (m_Blocks[opened.BlockIndex], m_Panels[opened.Reward]);
        var count = panel.Progress + 1;
        if (m_IsExciting) Light(other => other == opened.BlockIndex);
        block.Open(m_IsExciting, () =>
        {
            Light(IsWanted);
            Node.Fly(m_Safes.PictureOf(opened.Reward), Middle(block.Loot), Middle(panel.PlaceOf(count)), () =>
            {
                panel.Light(count);
                if (m_Completed?.Reward == opened.Reward && count == panel.Progress) Complete();
            }, count: 1, side: 200);
        });
    }

    private void OnProgressUpdated(RaidProgressUpdatedData updated) => m_Panels[updated.Reward].Progress = updated.CurrentCount;

    /// <summary>Celebrates the winning kind as soon as its last piece has arrived; then `onComplete`.</summary>
    public void PlayComplete(RaidRewardDto reward, Action onComplete) => m_Completed = (reward, onComplete);

    private void Complete()
    {
        var (reward, onComplete) = m_Completed!.Value;
        m_Completed = null;
        bool IsAlike(int index) => m_Field.IsOpened(index) && m_Field.FieldBlocks[index] == reward;

        m_Panels[reward].Celebrate();
        Light(IsAlike);
        foreach (var i in Enumerable.Range(0, m_Field.FieldBlocks.Count).Where(IsAlike)) m_Blocks[i].PlayCompleteAnimation();
        onComplete();
    }

    private static System.Numerics.Vector2 Middle(Node node) => node.ToWorld(node.Rect.Center);
}
