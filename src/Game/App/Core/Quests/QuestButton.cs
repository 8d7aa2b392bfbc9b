/*
 * Builds the square button that leads to the quests, with an alert badge at its corner.
 * QuestsController creates it, passes the click action to Init and switches the badge through
 * SetAvailableAlertStatus when the completion of the quests is checked.
 */
using App.Core.Alerts;

namespace App.Core.Quests;

/// <summary>The way to the tasks, on the income screen.</summary>
public sealed class QuestButton : Component
{
    private const float Side = 150;

    private readonly Button m_Button;
    private readonly AlertBadge m_AlertBadge = new(showsNew: false);

    public QuestButton()
    {
        Kit.ButtonFrame(out m_Button, Look.Gold, Side).Named("QuestsButton").Wide(Side).Holding(m_AlertBadge.Node.At(1, 1, 20, 20)).Attach(this);
        Node.Get<Panel>()!.Picture = new StageSprite(AssetCatalog.Picture("QuestsIcon"), Look.Gold);
    }

    public void Init(Action onClick) => m_Button.OnClick.ReplaceAll(onClick);
    public void SetAvailableAlertStatus(bool isActive) => m_AlertBadge.TrySetAvailableAlertStatus(isActive, 0);
}
