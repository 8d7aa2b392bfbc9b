using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using Utils.Timer;

namespace App.Core.Businesses.Levelled;

/// The window of a kind with levels.
public abstract class LevelledBusinessView : BusinessWindow, ISoftCurrencyView
{
    private readonly Text m_UpgradePrice, m_UpgradeProfit, m_NotEnough;
    private readonly Node m_NextFact;
    private BigInteger m_Price;

    protected LevelledBusinessView(string name, Fill fill, Func<long, string>? timeFormat = null)
    {
        Build(name, fill,
            [Kit.Fact(Kit.Text(Look.Label).Says("business", "business/after_upgrade"), out m_UpgradeProfit, Look.Value.In(Look.Green)).As(out m_NextFact)],
            [Kit.Paragraph(out m_NotEnough, Look.Label.In(Look.Red)).Named("Not enough")],
            timeFormat);
        UpgradePanel.Add(Kit.Text(out m_UpgradePrice, Look.Heading).Named("Price"));
    }

    public override void Init(IEventManager eventManager)
    {
        base.Init(eventManager);
        eventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    /// The balance, as soon as it changes.
    public void SetValue(BigInteger balance)
    {
        if (!IsActive) return;
        var missing = m_Price - balance;
        Upgrade.Interactable = missing <= 0;
        m_NotEnough.Node.SetActive(missing > 0 && UpgradePanel.ActiveSelf);
        m_NotEnough.Content = string.Format(LocalizeStub.Localize("business/missing"), Formatter.Format(missing));
    }

    public void Show(LevelledBusiness business)
    {
        m_NextFact.SetActive(!business.IsTopLevel);
        if (!business.IsTopLevel)
        {
            var (level, levels, now) = (business.CurrentLevel, business.Dto.Levels, TimeMaster.UnixNow);
            m_Price = business.GetUpgradePrice();
            m_UpgradePrice.Content = Formatter.FormatWithStrip(m_Price);
            m_UpgradeProfit.Content = $"+ {Formatter.Format(business.Boosts.Raise(levels[level + 1].Profit, now) - business.Boosts.Raise(levels[level].Profit, now))}";
        }
        EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }
}

public sealed class TextileView() : LevelledBusinessView("TextileView", new Fill(Look.Violet, Look.Sky, 0), Padded)
{
    private static string Padded(long seconds) => new TimeLocalizer().Localize(seconds / 3600, seconds % 3600 / 60, seconds % 60);
    protected override void OnUpgrade() => EventManager.TriggerEvent<StartUpgradeTextileSignal, Textile>((Textile)Business!);
    protected override void OnSkip() => EventManager.TriggerEvent<SkipTextileUpgradeSignal, Textile>((Textile)Business!);
}

public sealed class CateringView() : LevelledBusinessView("CateringView", new Fill(Look.Orange, Look.Pink, 0))
{
    protected override void OnUpgrade() => EventManager.TriggerEvent<StartUpgradeCateringSignal, Catering>((Catering)Business!);
    protected override void OnSkip() => EventManager.TriggerEvent<SkipCateringUpgradeSignal, Catering>((Catering)Business!);
}
