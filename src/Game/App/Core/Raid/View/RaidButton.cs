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
    private readonly Node m_Hint;
    private readonly Text m_Text;

    public RaidButton()
    {
        Kit.ButtonFrame(out m_Button, Look.Sky, Side).Named("Raids").Wide(Side).Holding(
            (AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 20, 20),
            Kit.Frame(Look.Text, 40, 16).Named("Hint").Sized(560, 150).At(0, 0.5f, Side + 30).Holding(
                Kit.Paragraph(out m_Text, Look.Label.In(Look.Night)).Fills(30, 10, 30, 10)).Hidden().As(out m_Hint)).Attach(this);
        Node.Get<Panel>()!.Picture = new StageSprite(AssetCatalog.Picture("raid-mask"), Look.Sky);
    }

    public AlertBadge AlertBadge { get; }

    public void Init(int clickerLevel)
    {
        m_Button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<RaidButtonClickedSignal>);
        m_Text.Content = TranslationManager.Format("raid/level_required", "raid", clickerLevel);
    }

    /// <summary>Shows for some seconds, or until the next tap, when raids begin.</summary>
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
        if (hasFocus) return;
        StopAllTasks();
        m_Hint.SetActive(false);
    }
}
