using System.Collections;
using App.Core.Alerts;
using App.Core.Raid.View;

namespace App.Core.Raid;

/// <summary>The way to the raids, on the income screen. Before they begin, the button says when they will.</summary>
public sealed class RaidButton : Component, IFocusListener
{
    private const float Side = 150;
    private const double SecondsToScale = 0.2, SecondsOfHint = 3;

    private readonly Button m_Button;
    private readonly Node m_Hint, m_TimerContainer;
    private readonly Text m_Text, m_TimerText;
    private (RaidState, bool)? m_State;

    public RaidButton()
    {
        Kit.ButtonFrame(out m_Button, Look.Sky, Side).Named("Raids").Wide(Side).Holding(
            (AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 20, 20),
            Kit.Frame(Look.RedFill, 28).Named("Timer").Sized(Side, 56).At(0.5f, 0, up: -46).Hidden().As(out m_TimerContainer)
                .Holding(Kit.Text(out m_TimerText, Look.Caption.In(Look.Text), align: TextAlign.Center).Fills()),
            Kit.Frame(Look.Text, 40, 16).Named("Hint").Sized(560, 150).At(0, 0.5f, Side + 30).Holding(
                Kit.Paragraph(out m_Text, Look.Label.In(Look.Night)).Fills(30, 10, 30, 10)).Hidden().As(out m_Hint)).Attach(this);
        Show(RaidState.Safe, canRaid: false);
    }

    public AlertBadge AlertBadge { get; }

    public void Init(int clickerLevel)
    {
        m_Button.OnClick.Set(EventManagerWithContextClean.Trigger<RaidButtonClickedSignal>);
        m_Text.Content = TranslationManager.Format("raid/level_required", "raid", clickerLevel);
    }

    /// <summary>A broken shield, one without its tick; or else the mask of who can raid, or a whole shield.</summary>
    public void Show(RaidState state, bool canRaid)
    {
        if (m_State == (state, canRaid)) return;
        m_State = (state, canRaid);
        var (picture, light) = state switch
        {
            RaidState.Robbed => ("shield-cracked", Look.Red),
            RaidState.Open => ("shield-bare", Look.Dim),
            _ => canRaid ? ("raid-mask", Look.Violet) : ("shield", Look.Sky),
        };
        Node.Get<Panel>()!.Picture = new StageSprite(AssetCatalog.Picture(picture), light);
    }

    /// <summary>Until an income stops; none while no fine is open.</summary>
    public void ShowTimer(long? seconds)
    {
        m_TimerContainer.SetActive(seconds > 0);
        if (seconds > 0) m_TimerText.Content = TimeText.Rough(seconds.Value);
    }

    /// <summary>Until the player goes on.</summary>
    public void ShowHint()
    {
        StopAllTasks();
        Runtime.Tweens.Kill(m_Hint);
        m_Hint.LocalScale = default;
        m_Hint.SetActive(true);
        Tween.Scale(m_Hint, 1, SecondsToScale).Ease(Ease.OutBack);
        StartTask(HideLater());

        IEnumerator HideLater()
        {
            var end = Runtime.RealSinceStart + SecondsOfHint;
            yield return null;
            yield return Wait.Until(() => Runtime.RealSinceStart >= end || Runtime.Pointer.Touches.Any(touch => touch.Phase == TouchPhase.Began));
            HideHint();
        }
    }

    private void HideHint() => Tween.Scale(m_Hint, 0, SecondsToScale).Ease(Ease.InBack).OnComplete(() => m_Hint.SetActive(false));

    public void OnFocus(bool hasFocus)
    {
        if (!hasFocus && m_Hint.ActiveSelf) HideHint();
    }
}
