using App.Core.UI;
using Common.Advertisement;
using Material.Icons;

namespace App.Core.SkipIt;

/// <summary>
/// Asks whether a ticket should be spent for something instead of watching a video. It ends below the coin: a finger that taps on there answers nothing.
/// </summary>
public sealed class SkipItUsePanel : SlidingSheet
{
    private const float Picture = 205;

    private readonly Image m_Picture;
    private readonly Text m_Prize;
    private Action<bool>? m_Callback;

    public SkipItUsePanel() : base(320,
        Kit.Row(0, Align.Center, Kit.Picture(out var picture, null, Picture)).High(Picture),
        Kit.Text(out var prize, Look.Title, align: TextAlign.Center),
        Kit.Paragraph(Look.Body).Says("skipit", "skipit/skips"),
        Kit.Button(out var yes, ButtonStyle.Reward, icon: MaterialIconKind.Ticket).Named("Yes").Says("skipit", "skipit/use_yes"),
        Kit.Button(out var no, ButtonStyle.Plain).Named("No").Says("skipit", "skipit/use_no"))
    {
        (m_Picture, m_Prize) = (picture, prize);
        yes.OnClick.ReplaceAll(ClickYes);
        no.OnClick.ReplaceAll(ClickNo);
    }

    /// <summary>Asks, unless another question is on the screen.</summary>
    public void ShowPanel(Prize prize, Action<bool> callback)
    {
        if (IsShown) return;
        (m_Picture.Sprite, m_Prize.Content, m_Callback) = (new FittedSprite(prize.Picture), prize.Text, callback);
        ShowPanel();
    }

    public void ClickYes() => Answer(true);
    public void ClickNo() => Answer(false);

    private void Answer(bool isWanted)
    {
        // Nobody answers a question that is on its way out: it was answered or put away, or its offer is over.
        if (!IsShown) return;
        HidePanel();
        m_Callback?.Invoke(isWanted);
    }
}
