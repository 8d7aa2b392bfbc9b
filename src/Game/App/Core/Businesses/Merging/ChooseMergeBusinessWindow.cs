using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The businesses that could take the place of the one that was chosen for a merger.</summary>
public sealed class ChooseMergeBusinessWindow : WindowView
{
    private readonly Node m_Rows;
    private readonly List<StartChooseMergeBusinessPanel> m_Panels = [];

    public ChooseMergeBusinessWindow()
    {
        Kit.Window(
            Node.Named("ChooseMergeBusinessWindow"),
            Kit.Text(Look.Title).Says("merging", "merge/choose"),
            out var close,
            Kit.Column(28).Named("Candidates").As(out m_Rows));
        close.OnClick.Set(Close);
    }

    public void UpdateInterface(IReadOnlyList<IBusiness> businesses, IMergeBusinessController controller, MergeCondition condition)
    {
        while (m_Panels.Count < businesses.Count) m_Panels.Add(m_Rows.Add(new StartChooseMergeBusinessPanel(MaterialIconKind.Check)));
        for (var i = 0; i < m_Panels.Count; i++)
        {
            m_Panels[i].Node.SetActive(i < businesses.Count);
            if (i >= businesses.Count) continue;
            var business = businesses[i];
            m_Panels[i].UpdateInterface(business);
            m_Panels[i].Button.OnClick.Set(() =>
            {
                EventManagerWithContextClean.Trigger<ChooseMergeBusinessSignal, ChooseMergeBusinessInfo>(new(business, controller, condition));
                Close();
            });
        }
    }
}
