using App.Core.InfoScreen;

namespace App.Core.Raid;

/// <summary>The safes of somebody else.</summary>
public sealed class RaidCoreView : WindowView
{
    private const int Columns = 3;

    private readonly Image m_Face;
    private readonly Text m_Name;
    private readonly Node m_Progress, m_Grid;
    private readonly List<RaidBlockView> m_Blocks = [];
    private readonly List<RaidRewardProgressPanel> m_Panels = [];
    private RaidCoreDto m_Core = null!;
    private RaidGameField m_Field = null!;
    private Action<int> m_OnOpen = null!;

    public RaidCoreView()
    {
        Kit.Screen(Node.Named("RaidCoreView"), Look.Violet);
        Node.Holding(
            Kit.Row(40,
                Kit.Picture(out m_Face, null, 196),
                Kit.Column(0,
                    Kit.Text(Look.Label).Says("raid", "raid/safes_of"),
                    Kit.Text(out m_Name, Look.Figure)).Wide(0).Grow(),
                new InfoScreenButton("RaidsAttack").Node).AtTop(200, 108, Look.Margin),
            Kit.Row(28).Named("Found").AtTop(250, 390, Look.Margin).As(out m_Progress),
            new Node("Safes").AtTop(1760, 730, Look.Margin).As(out m_Grid),
            Kit.Column(6,
                Kit.Text(Look.Heading, align: TextAlign.Center).Says("raid", "raid/open_until"),
                Kit.Text(Look.Body, align: TextAlign.Center).Says("raid", "raid/yours")).AtTop(200, 2610, Look.Margin));
        m_Grid.Attach(new Grid { Columns = Columns, CellSize = new(RaidBlockView.Side), Spacing = new(20), AlignHorizontal = Align.Center });
    }

    public void Init(Action<int> onOpen) => m_OnOpen = onOpen;

    public void ResetView(string enemy, RaidCoreDto core, RaidGameField field)
    {
        (m_Core, m_Field, m_Name.Content) = (core, field, enemy);
        m_Face.Sprite = RivalFace.Portrait(enemy);
        foreach (var panel in m_Panels) panel.Node.Destroy();
        m_Panels.Clear();
        foreach (var reward in core.Rewards) m_Panels.Add(m_Progress.Add(new RaidRewardProgressPanel(reward, core.RequiredForWin)));
        for (var i = 0; i < field.Blocks.Count; i++)
        {
            if (i == m_Blocks.Count) AddBlock(i);
            m_Blocks[i].Close(field.Blocks[i]);
        }
        Light(_ => true);
        for (var i = 0; i < m_Blocks.Count; i++) m_Blocks[i].Node.SetActive(i < field.Blocks.Count);
    }

    private void AddBlock(int index)
    {
        var block = m_Grid.Add(new RaidBlockView());
        block.Node.Named($"Safe {index + 1}");
        block.Button.OnClick.Set(() => m_OnOpen(index));
        m_Blocks.Add(block);
    }

    public void Light(Predicate<int> isLit)
    {
        for (var i = 0; i < m_Blocks.Count; i++) m_Blocks[i].SetLit(isLit(i));
    }

    /// <summary>What was found flies to those of its kind. `completed` hears when the player has seen that they are enough.</summary>
    public void OpenBlock(int index, bool isExciting, Action? completed)
    {
        var (block, reward) = (m_Blocks[index], m_Field.Blocks[index]);
        var panel = m_Panels[m_Core.Rewards.IndexOf(reward)];
        if (isExciting) Light(other => other == index);
        block.Open(isExciting, () =>
        {
            Light(_ => true);
            Node.Fly(AssetCatalog.Picture(reward.Icon)!, Middle(block.Loot), Middle(panel.Next), () =>
            {
                panel.LightNext();
                if (completed == null) return;
                Celebrate(panel, reward);
                completed();
            }, count: 1, side: 200);
        });
    }

    private void Celebrate(RaidRewardProgressPanel panel, RaidRewardDto reward)
    {
        bool IsAlike(int index) => m_Field.IsOpened(index) && m_Field.Blocks[index] == reward;

        panel.Celebrate();
        Light(IsAlike);
        foreach (var i in Enumerable.Range(0, m_Field.Blocks.Count).Where(IsAlike)) m_Blocks[i].Celebrate();
    }

    private static System.Numerics.Vector2 Middle(Node node) => node.ToWorld(node.Rect.Center);
}
