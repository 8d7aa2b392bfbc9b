using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Investments.Estates;

/// <summary>One country in the tab: its flag, how many of its estates are the player's, and whether the next one is within reach.</summary>
public sealed class EstateCountryPanel : Component, ISoftCurrencyView
{
    private readonly Text m_OwnedCount, m_Count, m_From;
    private BigInteger m_Balance;
    private BigInteger? m_LowestPrice;

    public EstateCountryPanel(EstateCountryDto country)
    {
        Kit.Entry(out var button, 196, Kit.Picture(country.IconSprite, 140),
            [
                Kit.Text(Look.Heading, LocalizeStub.Localize(country.LocalizationKey)),
                Kit.Text(out m_From, Look.Label.At(46)).Named("From")
            ],
            Kit.Row(12, Kit.Text(out m_OwnedCount, Look.Heading), Kit.Text(out m_Count, Look.Heading.In(Look.Dim))),
            Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim)).Named(country.Name).Attach(this);
        Node.Add((AlertBadge = new AlertBadge()).Node.Free().At(1, 1, 10, 14));
        button.OnClick.Set(() => EventManagerWithContextClean.Trigger<OnClickEstateCountrySignal, EstateCountryDto>(country));
        this.FollowBalance();
    }

    public AlertBadge AlertBadge { get; }

    public void UpdateInterface(EstateViewInfo info)
    {
        m_OwnedCount.Content = $"{info.OwnedCount}";
        m_OwnedCount.Color = info.OwnedCount > 0 ? Look.Teal : Look.Dim;
        m_Count.Content = $"/ {info.Estates.Count}";
        m_LowestPrice = info.LowestPrice;
        m_From.Content = m_LowestPrice is { } lowest
            ? TranslationManager.Format("estate/from", "estates", Money.FormatWithStrip(lowest))
            : TranslationManager.TranslateRaw("estate/all_owned", "estates");
        SetValue(m_Balance);
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        m_From.Color = balance >= m_LowestPrice ? Look.Green : Look.Dim;
    }
}
