using App.Core.InfoScreen;

namespace App.Core.Offers.Referral;

/// <summary>How many friends have come, how many are still to come, and what they bring.</summary>
public sealed partial class ReferralProgressPopupView : WindowView
{
    private readonly List<ReferralGoal> m_Goals = [];

    public void Init(string itemName, int tickets, int invitesGoal, Action onInvite, Action onGetReward)
    {
        (m_ItemName.Content, m_Tickets.Content) = (itemName, $"+{tickets}");
        m_Invite.OnClick.ReplaceAll(onInvite);
        m_GetReward.OnClick.ReplaceAll(onGetReward);
        CreateGoals(invitesGoal);
        m_Progress.Max = invitesGoal - 1;
    }

    private void CreateGoals(int goalsCount)
    {
        for (var number = 1; number <= goalsCount; number++)
        {
            m_Goals.Add(new ReferralGoal(number, HideTooltips));
            if (number > 1) m_GoalsParent.Add(Kit.Space());
            m_GoalsParent.Add(m_Goals[^1].Node);
        }
    }

    /// <summary>One mark is explained at a time.</summary>
    private void HideTooltips()
    {
        foreach (var goal in m_Goals) goal.HideGoalTooltip();
    }

    public void SetItemIcon(Sprite? icon) => m_Head.Picture = Scene(icon);

    public void SetGoalProgress(int friends)
    {
        m_Progress.Value = Math.Max(0, friends - 1);
        for (var i = 0; i < m_Goals.Count; i++) m_Goals[i].SetGoalState(i < friends);
        var left = m_Goals.Count - friends;
        m_Left.Content = left > 0 ? TranslationManager.Format("Referral/left", Texts, left) : TranslationManager.TranslateRaw("Referral/all", Texts);
    }

    public void SetPopupState(bool isRewardReady)
    {
        m_Invite.Node.SetActive(!isRewardReady);
        m_GetReward.Node.SetActive(isRewardReady);
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        HideTooltips();
        if (isActive) EventManagerWithContextClean.Trigger<ShowFeatureInfoScreenSignal, string>("ReferralOffer");
    }
}
