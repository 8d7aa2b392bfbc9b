using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Signal;
using App.Core.UI;
using Common.Advertisement;

namespace App.Core.Clicker.View;

/// <summary>The income screen: the large button, what a tap pays, the level, and the shortcuts. It only shows and tells; the controller decides.</summary>
public sealed partial class ClickerView : Component
{
    /// <summary>The level from which on the player saves for each next one.</summary>
    private const int GreatLevel = 20;
    private static readonly Fill s_fullBar = new(Look.Orange, Look.Gold, 0);

    private ClickerLevelDto? m_Level;
    private ClickerPaymentsDto? m_Payments;
    private bool m_IsBoostActive;
    private BigInteger? m_ShownPay;
    private readonly Random m_Random = Runtime.NewRandom();

    public AlertBadge AlertBadge => m_AlertBadge;
    public ClickerRewardButtonsView RewardButtons => m_RewardButtons;
    public Node NoAdsButtonParent => m_NoAdsButtonParent;
    public Node QuestsButtonParent => m_QuestsButtonParent;
    public Node RaidButtonParent => m_RaidButtonParent;

    // ---- tap speed

    /// <summary>The speed, from 0 to 1.</summary>
    public void SetValue(float value)
    {
        if (m_Graph.IsUsed || value > float.Epsilon) m_Graph.Add(value);
        // Called in every frame, mostly with the same pay.
        if (m_Payments?.At(value) is { } pay && pay != m_ShownPay) m_CurrentPay.Content = Money.Format((m_ShownPay = pay).Value);
    }

    // ---- level

    public void SetLevelsConfig(ClickerLevelDto current, ClickerLevelDto? next, bool isMaxLevel)
    {
        m_Level = current;
        m_Upgrade.Subject = next;
        m_RewardButtons.UpdateLevelStatus(current);
        m_LevelInfo.SetActive(!isMaxLevel);
        m_LastLevel.SetActive(isMaxLevel);
        var (pay, perTap) = (PayOf(current), LocalizeStub.Localize("per_click"));
        m_LastLevelPay.Content = TranslationManager.IsRtlLanguage ? $"{perTap} {pay}" : $"{pay} {perTap}";
        if (isMaxLevel) return;

        (m_CurrentLevel.Content, m_NextLevel.Content) = ($"{current.Level} LVL", $"{next?.Level} LVL");
        (m_CurrentLevelPay.Content, m_NextLevelPay.Content) = (pay, next == null ? "" : PayOf(next));
        m_UpgradePrice.Content = m_ProgressPrice.Content = Money.Format(current.PriceInCents);

        static string PayOf(ClickerLevelDto level) => Money.Format(level.Payments.At(0));
    }

    /// <summary>How much of the next level can be paid.</summary>
    public void SetProgress(float progress, bool isReadyUpgrade, bool isMaxLevel)
    {
        var isReady = isReadyUpgrade && !isMaxLevel;
        m_UpgradePanel.SetActive(isReady);
        m_ProgressBar.Fill = isReady ? s_fullBar : Look.ProgressFill;
        m_ProgressPrice.Color = isReady ? Look.DarkText : Look.Text;
        m_ProgressPanel.SetActive(!isMaxLevel);
        if (!isMaxLevel) m_Progress.Value = progress;
    }

    private void OnUpgradeClick()
    {
        EventManagerWithContextClean.Trigger<UpgradeClickerSignal>();
        Celebration.Middle(m_LevelInfo);
        Celebration.Small(m_CurrentLevelPay.Node);
        if (m_Level is { Level: >= GreatLevel }) Celebration.Large(m_Animation.Node);
        if (m_Level is { Level: 2 }) EventManagerWithContextClean.Trigger<ClickerRewardsEnabledSignal>();
    }

    // ---- shortcuts

    /// <summary>Shows the pay per tap now: more than the level says while a boost runs.</summary>
    public void SetPayments(ClickerPaymentsDto payments, bool isBoosted)
    {
        m_Payments = payments;
        if (m_IsBoostActive != isBoosted) ShowBoost(isBoosted);
        if (!m_Graph.IsUsed) SetValue(0);
    }

    /// <summary>The cool parts stay until the warm ones cover them.</summary>
    private void ShowBoost(bool isActive)
    {
        m_IsBoostActive = isActive;
        (m_CurrentPay.Color, m_Graph.Color) = isActive ? (Look.Gold, Look.Gold) : (Look.Text, Look.Teal);
        foreach (var cool in m_Cool) cool.Alpha = 1;
        Tween.To(() => m_Warm[0].Alpha, alpha => m_Warm.ForEach(warm => warm.Alpha = alpha), isActive ? 1 : 0, isActive ? 0.3 : 0.6).Target(this)
            .OnComplete(() => m_Cool.ForEach(cool => cool.Alpha = isActive ? 0 : 1));
    }

    /// <summary>Asks whether a ticket should be spent for it.</summary>
    public void ShowPanel(Prize prize, Action<bool> callback) => m_SkipItPanel.ShowPanel(prize, callback);
    public void HidePanel() => m_SkipItPanel.HidePanel();

    // ---- the rest

    public void SetHandActive(bool isActive) => m_Hand.SetActive(isActive);

    /// <summary>Plays a press, for every tap that pays. A tap without a place falls on the button.</summary>
    public void ManualClick(Vector2 place, BigInteger pay)
    {
        if (place == Vector2.Zero) place = m_Animation.Node.WorldPosition + new Vector2(m_Random.Next(-150, 150), m_Random.Next(-150, 150));
        m_Taps.Show(place, "+" + Money.Format(pay), m_IsBoostActive);
        StartTask(PressAndRelease());
        IEnumerator PressAndRelease()
        {
            m_Animation.Press();
            yield return Wait.Seconds(0.15);
            m_Animation.Release();
        }
    }
}
