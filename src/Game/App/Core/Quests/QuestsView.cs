/*
 * Shows the list of quests and the button that takes their common reward. QuestsController calls
 * Init with the reward, then CreatePanel for each quest, and afterwards UpdateInterface whenever
 * completion is checked. The view decides nothing about the reward: its button raises
 * QuestsGetRewardSignal, and the controller checks, pays, celebrates and closes.
 */
using App.Core.Alerts;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Quests;

/// <summary>The tasks, and what they are worth together.</summary>
public sealed class QuestsView : WindowView
{
    private readonly Text m_Description, m_Reward;
    private readonly Node m_PanelsParent, m_GetNode;
    private readonly Button m_GetButton;
    private readonly AlertBadge m_AlertBadge = new(showsNew: false);

    public QuestsView()
    {
        Kit.Popup(Node.Named("QuestsView"),
            Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold,
                Kit.Paragraph(Look.Question).Says(QuestsConstants.LocalizationKey, "tutor/first_steps"),
                Kit.Paragraph(out m_Description, Look.Answer), side: 560),
            Kit.Column(20).Named("Quests").As(out m_PanelsParent),
            Kit.Foot,
            Kit.Button(out m_GetButton, out m_Reward, ButtonStyle.Reward).Named("Get").As(out m_GetNode));
        Frame.Add(Kit.RoundButton(out var close, MaterialIconKind.Close, Look.WellFill, Look.Text).Named("Close").Free().At(1, 1, -44, -44));
        m_GetNode.Add(m_AlertBadge.Node.Free().At(1, 1, 10, 16));
        close.OnClick.ReplaceAll(Close);
        m_GetButton.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<QuestsGetRewardSignal>);
    }

    public void Init(int reward)
    {
        m_Description.Content = TranslationManager.Format("tutor/complete", QuestsConstants.LocalizationKey, reward);
        m_Reward.Content = TranslationManager.Format("tutor/get", QuestsConstants.LocalizationKey, reward);
    }

    /// <summary>
    /// Panels are added in the order of the calls, which is the order of the saved records. The
    /// caller hands the panel to a Quest, which fills it.
    /// </summary>
    public QuestPanel CreatePanel() => m_PanelsParent.Add(new QuestPanel());

    public void UpdateInterface(bool allQuestsCompleted)
    {
        // One flag drives the button, its style, the colour of its text and the badge, so that
        // they agree.
        m_GetButton.Interactable = allQuestsCompleted;
        var style = allQuestsCompleted ? ButtonStyle.Reward : ButtonStyle.Plain;
        m_GetNode.Restyle(style);
        m_Reward.Color = style.Text;
        SetAvailableAlertStatus(allQuestsCompleted);
    }

    /// <summary>
    /// Separate from UpdateInterface, so that GetReward can clear the badge without restyling the
    /// button.
    /// </summary>
    public void SetAvailableAlertStatus(bool isActive) => m_AlertBadge.TrySetAvailableAlertStatus(isActive, 0);
    public void Celebrate() => Celebration.LargeWithTickets(m_GetNode);
}
