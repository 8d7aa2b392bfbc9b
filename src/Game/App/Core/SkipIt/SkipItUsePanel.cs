using App.Core.UI;
using Material.Icons;

namespace App.Core.SkipIt;

/// <summary>Asks whether a ticket should be spent instead of watching a video.</summary>
public sealed class SkipItUsePanel : SlidingSheet
{
    private Action<bool>? m_Callback;

    public SkipItUsePanel() : base(320,
        Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture("ticket"), 460)).High(280),
        Kit.Text(Look.Title, align: TextAlign.Center).Says("skipit", "skipit/use"),
        Kit.Paragraph(Look.Body).Says("skipit", "skipit/skips"),
        Kit.Button(out var yes, ButtonStyle.Reward, icon: MaterialIconKind.Ticket).Named("Yes").Says("skipit", "skipit/use_yes"),
        Kit.Button(out var no, ButtonStyle.Plain).Named("No").Says("skipit", "skipit/use_no"))
    {
        yes.OnClick.Set(() => Answer(true));
        no.OnClick.Set(() => Answer(false));
    }

    /// <summary>While a question is on screen, another one is not asked.</summary>
    public void ShowPanel(Action<bool> callback)
    {
        if (IsShown) return;
        m_Callback = callback;
        ShowPanel();
    }

    private void Answer(bool isWanted)
    {
        // A double click costs one ticket.
        if (!IsShown) return;
        HidePanel();
        m_Callback?.Invoke(isWanted);
    }
}
