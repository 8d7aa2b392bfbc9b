using Material.Icons;

namespace App.Core.Raid;

/// <summary>The way to pay a fine. When half of it is enough, the full one stands below, crossed out.</summary>
public sealed class FineButton : Component
{
    private const float FullSize = 40;

    private readonly Text m_Fine, m_Full;

    public FineButton(ButtonStyle style, Action pay, MaterialIconKind? icon = null)
    {
        Kit.Button(out var button, out m_Fine, style, icon: icon).Named("Pay").Attach(this);
        Node.Add(Kit.Row(0, Align.Center, Kit.Text(out m_Full, Look.Label.At(FullSize).In(Look.Text)).Named("Full fine").CrossedOut())
            .Free()
            .AtBottom(1.2f * FullSize, 10));
        button.OnClick.Set(pay);
    }

    public void Show(RaidInfo raid)
    {
        m_Fine.Content = TranslationManager.Format("raid/pay", "raid", Money.FormatWithStrip(raid.FineToPay));
        m_Full.Content = Money.FormatWhole(raid.Fine);
        m_Full.Node.Parent!.SetActive(raid.HasDiscount);
        var line = Node.Get<Line>()!;
        line.Padding = line.Padding with { Bottom = raid.HasDiscount ? 1.2f * FullSize : 0 };
    }
}
