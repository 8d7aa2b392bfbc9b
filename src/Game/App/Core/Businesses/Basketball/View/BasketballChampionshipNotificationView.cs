using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One line in the arena: how the last cup ended.</summary>
public sealed class BasketballChampionshipNotificationView : Component
{
    private readonly Text m_Text, m_Money;
    private readonly Image m_Icon;

    public BasketballChampionshipNotificationView()
    {
        Kit.Frame(new SkiaSharp.SKColor(0x0C, 0x0A, 0x20, 235), 36).Named("Notification").Attach(this);
        Node.Add(Kit.Row(24,
            Kit.Picture(out m_Icon, Kit.Sprite(MaterialIconKind.Medal), 60),
            Kit.Text(out m_Text, Look.Label.In(Look.Text)).Wide(0).Grow(),
            Kit.Text(out m_Money, Look.Label.In(Look.Green))).Fills(36, 0, 40));
    }

    public void UpdateNotification(ChampionshipNotificationInfo? info)
    {
        Node.SetActive(info is { IsActive: true });
        if (info == null) return;
        (m_Text.Content, m_Money.Content) = (info.Text, info.Money);
        m_Text.Color = m_Icon.Color = info.Color;
    }
}
