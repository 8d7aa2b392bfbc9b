using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Investments.Estates;

/// <summary>One country in the tab: its flag, and how many of its estates are the player's.</summary>
public sealed class EstateCountryPanel : Component
{
    private readonly Text m_OwnedCount, m_Count;

    public EstateCountryPanel(EstateCountryDto country)
    {
        Kit.Entry(out var button, 196, Kit.Picture(country.IconSprite, 140),
            [Kit.Text(Look.Heading, LocalizeStub.Localize(country.LocalizationKey))],
            Kit.Row(12, Kit.Text(out m_OwnedCount, Look.Heading), Kit.Text(out m_Count, Look.Heading.In(Look.Dim))),
            Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim)).Named(country.Name).Attach(this);
        Node.Add((AlertBadge = new AlertBadge()).Node.Free().At(1, 1, 10, 14));
        button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OnClickEstateCountrySignal, EstateCountryDto>(country));
    }

    public AlertBadge AlertBadge { get; }

    public void UpdateInterface(EstateViewInfo info)
    {
        m_OwnedCount.Content = $"{info.OwnedCount}";
        m_OwnedCount.Color = info.OwnedCount > 0 ? Look.Teal : Look.Dim;
        m_Count.Content = $"/ {info.Estates.Count}";
    }
}
