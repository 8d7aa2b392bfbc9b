/*
 * Draws one quest as a row with an icon, the description and a mark. Both marks, done and open,
 * are built in the constructor, and Show makes one of them visible. Quest calls Show from Init and
 * after each change of the value, so it may run many times and sets the look from the QuestInfo
 * anew.
 */
using Material.Icons;

namespace App.Core.Quests;

/// <summary>One task in the list; green when it is done.</summary>
public sealed class QuestPanel : Component
{
    private static readonly Fill s_doneFill = new(new(0x1C, 0x4F, 0x48), new(0x16, 0x3E, 0x3F));

    private readonly Text m_DescriptionText;
    private readonly Node m_Icon, m_Done, m_Open;

    public QuestPanel()
    {
        Kit.Well(
            new Node("Icon").Square(112).As(out m_Icon),
            Kit.Text(out m_DescriptionText, Look.Value).Wide(0).Grow(),
            Kit.Check(80).As(out m_Done),
            Kit.Unchecked(80).As(out m_Open))
            .High(168).Attach(this);
        Node.Get<Panel>()!.Radius = Look.CardRadius;
        Node.Get<Line>()!.Padding = new Edges(28, 0, 40, 0);
        Node.Get<Line>()!.Spacing = 36;
    }

    public void Show(QuestInfo info)
    {
        Node.Name = info.Type;
        // The type is not known in the constructor, so the icon is made at the first Show. Later
        // calls keep it, which ties a panel to one type of quest.
        if (m_Icon.Children.Count == 0) m_Icon.Add(Icon(info.Type).At(0.5f, 0.5f));
        // The text takes the target, not the progress, so a higher value changes nothing in the
        // row until the quest is complete.
        m_DescriptionText.Content = TranslationManager.Format(info.Description, QuestsConstants.LocalizationKey, info.TargetValue);
        m_DescriptionText.Color = info.IsComplete ? Look.Green : Look.Text;
        Node.Get<Panel>()!.Fill = info.IsComplete ? s_doneFill : Look.WellFill;
        Node.Marked(info.IsComplete ? Look.DeepGreen : null);
        m_Done.SetActive(info.IsComplete);
        m_Open.SetActive(!info.IsComplete);
    }

    /// <summary>
    /// The last arm serves the clicker quest and also any type without an arm of its own, so a row
    /// has an icon even where Quest logs an unknown type.
    /// </summary>
    private static Node Icon(string type) => type switch
    {
        QuestsConstants.BusinessQuestType => Kit.Tile(MaterialIconKind.BriefcaseVariant, new Fill(Look.Orange, Look.Pink), 112),
        QuestsConstants.StocksQuestType => Kit.Tile(MaterialIconKind.Finance, new Fill(Look.Teal, Look.Blue), 112),
        QuestsConstants.CryptoQuestType => Kit.Tile(MaterialIconKind.HexagonMultiple, Look.GoldFill, 112),
        QuestsConstants.ItemCarQuestType => Kit.Tile(MaterialIconKind.CarSports, new Fill(Look.Pink, Look.Violet), 112),
        _ => Kit.Tile(MaterialIconKind.CursorPointer, new Fill(Look.Violet, Look.Blue), 112),
    };
}
