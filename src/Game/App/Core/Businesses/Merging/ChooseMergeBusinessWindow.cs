using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The businesses that could take the place of the one that was chosen for a merger.</summary>
public sealed class ChooseMergeBusinessWindow : WindowView
{
    private readonly ShortList<StartChooseMergeBusinessPanel> m_Panels;

    public ChooseMergeBusinessWindow()
    {
        Kit.Window(
            Node.Named("ChooseMergeBusinessWindow"),
            Kit.Text(Look.Title).Says("merging", "merge/choose"),
            out var close,
            Kit.Column(28).Named("Candidates").As(out var rows));
        m_Panels = new(rows, () => new StartChooseMergeBusinessPanel(MaterialIconKind.Check));
        close.OnClick.Set(Close);
    }

    public void UpdateInterface(IReadOnlyList<IBusiness> businesses, IMergeBusinessController controller, MergeCondition condition) =>
        m_Panels.Show(businesses, (panel, business) =>
        {
            panel.UpdateInterface(business);
            panel.Button.OnClick.Set(() =>
            {
                EventManagerWithContextClean.Trigger<ChooseMergeBusinessSignal, ChooseMergeBusinessInfo>(new(business, controller, condition));
                Close();
            });
        });
}
