using App.Core.InfoScreen;
using Common.Sound;

namespace App.Core.Raid;

/// <summary>The safes of somebody else.</summary>
public sealed class RaidCoreView : WindowView
{
    private const int Columns = 3;
    private const double SecondsToComplete = 0.4;

    private readonly Image m_Face;
    private readonly Text m_NameText, m_Task;
    private readonly Node m_ProgressParent, m_BlocksGrid;
    private readonly List<RaidBlockView> m_Blocks = [];
    private readonly Dictionary<RaidRewardDto, RaidRewardProgressPanel> m_ProgressBars = [];
    private RaidGameField m_Field = null!;

    public RaidCoreView()
    {
        Kit.Screen(Node.Named("RaidCoreView"), Look.Violet);
        Node.Holding(
            Kit.Row(40,
                Kit.Picture(out m_Face, null, 196),
                Kit.Column(0,
                    Kit.Text(Look.Label).Says("raid", "raid/safes_of"),
                    Kit.Text(out m_NameText, Look.Figure)).Wide(0).Grow(),
                new InfoScreenButton("RaidsAttack").Node).AtTop(200, 108, Look.Margin),
            Kit.Row(28).Named("Found").AtTop(200, 420, Look.Margin).As(out m_ProgressParent),
            new Node("Safes").AtTop(1760, 730, Look.Margin).As(out m_BlocksGrid),
            Kit.Column(6,
                Kit.Text(out m_Task, Look.Heading, align: TextAlign.Center),
                Kit.Text(Look.Body, align: TextAlign.Center).Says("raid", "raid/yours")).AtTop(200, 2610, Look.Margin));
        m_BlocksGrid.Attach(new Grid { Columns = Columns, CellSize = new(RaidBlockView.Side), Spacing = new(20), AlignHorizontal = Align.Center });
    }

    protected override void OnCreated()
    {
        EventManagerWithContextClean.Listen<RadeBlockClickSignal, int>(this, OnBlockClicked);
        EventManagerWithContextClean.Listen<RaidBlockOpenedSignal, RaidBlockOpenedData>(this, OnBlockOpened);
        EventManagerWithContextClean.Listen<RaidProgressUpdatedSignal, RaidProgressUpdatedData>(this, OnProgressUpdated);
    }

    public void ResetView(RaidCoreDto core, RaidGameField field)
    {
        m_Field = field;
        CreateBlocks();
        CreateProgressPanels(core);
        AskFor("raid/open_until");
    }

    public void SetEnemyName(string name) => (m_NameText.Content, m_Face.Sprite) = (name, RivalFace.Portrait(name));

    /// <summary>Tells the player what to do.</summary>
    public void AskFor(string task) => m_Task.Content = TranslationManager.TranslateRaw(task, "raid");

    /// <summary>The safes of an earlier heist stand there again.</summary>
    private void CreateBlocks()
    {
        while (m_Blocks.Count < m_Field.FieldBlocks.Count) m_Blocks.Add(m_BlocksGrid.Add(new RaidBlockView(m_Blocks.Count)));
        for (var i = 0; i < m_Blocks.Count; i++)
        {
            m_Blocks[i].Node.SetActive(i < m_Field.FieldBlocks.Count);
            if (i < m_Field.FieldBlocks.Count) m_Blocks[i].UpdateInterface(m_Field.FieldBlocks[i]);
        }
    }

    private void CreateProgressPanels(RaidCoreDto core)
    {
        foreach (var panel in m_ProgressBars.Values) panel.Node.Destroy();
        m_ProgressBars.Clear();
        foreach (var reward in core.Rewards)
            m_ProgressBars[reward] = m_ProgressParent.Add(new RaidRewardProgressPanel(reward.Id, reward.Picture, core.RequiredForWin));
    }

    private void OnBlockClicked(int blockIndex) => m_Field.OpenBlock(blockIndex);

    private void OnBlockOpened(RaidBlockOpenedData opened)
    {
        m_Blocks[opened.BlockIndex].Open();
        EventManagerWithContextClean.Trigger<PlaySoundSignal, string>("sound_coins");
    }

    private void OnProgressUpdated(RaidProgressUpdatedData updated) => m_ProgressBars[updated.Reward].SetProgress(updated.CurrentCount);

    /// <summary>Celebrates the kind that was found, then calls `onComplete`.</summary>
    public void PlayComplete(RaidRewardDto reward, Action onComplete)
    {
        m_ProgressBars[reward].Celebrate();
        foreach (var index in m_Field.OpenedBlocks)
            if (m_Field.FieldBlocks[index] == reward) m_Blocks[index].PlayCompleteAnimation();
        this.CallLater(onComplete, SecondsToComplete);
    }
}
