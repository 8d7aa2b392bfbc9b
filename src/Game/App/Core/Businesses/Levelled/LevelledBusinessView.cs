using App.Core.Currency;
using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The window of a kind with levels.</summary>
public class LevelledBusinessView : BusinessWindow
{
    private readonly Panel m_House;
    private readonly StepBar m_Level;
    private readonly Text m_UpgradeProfit;
    private readonly Node m_Next;
    private readonly PriceButton m_Upgrade;

    public LevelledBusinessView(string name, string category, Fill fill) : base(name, category, out var house)
    {
        m_House = house;
        Content.Holding(
            Kit.Column(0, new Edges(0, 0, 0, 16), Kit.Steps(out m_Level, fill)).Apart(Look.AboveBar),
            (IncomeView = new BusinessIncomeView(
                Kit.Told(Kit.Text(Look.Label).Says("business", "business/after_upgrade"), out m_UpgradeProfit, Look.Value.In(Look.Green)).As(out m_Next))).Node,
            (UpgradeTimer = new UpgradeTimerView()).Node,
            (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = 210 }, "business", "business/upgrade")).Node);
        m_Upgrade.Button.Node.Named("Upgrade");
        MarkWhenAvailable(m_Upgrade, MaterialIconKind.ArrowUpBold);
        m_Upgrade.Button.OnClick.Set(OnUpgrade);
        UpgradeTimer.Init(OnSkip);
    }

    protected virtual void OnUpgrade() => EventManagerWithContextClean.Trigger<StartLevelUpgradeSignal, LevelledBusiness>((LevelledBusiness)Business!);
    protected virtual void OnSkip() => EventManagerWithContextClean.Trigger<SkipLevelUpgradeSignal, LevelledBusiness>((LevelledBusiness)Business!);
    protected override string Subtitle(IShownBusiness business) => business.LevelText;

    public void Show(LevelledBusiness business)
    {
        m_House.Picture = business.Picture is DrawingSprite house ? new HousePortrait(house) : business.Picture;
        (m_Level.Count, m_Level.Done) = (business.Dto.Levels.Count, business.CurrentLevel + 1);
        m_Next.SetActive(!business.IsTopLevel);
        m_Upgrade.Node.SetActive(!business.IsTopLevel && !business.IsUpgrading);
        if (business.IsTopLevel) return;
        var (level, levels, now) = (business.CurrentLevel, business.Dto.Levels, TimeMaster.UnixNow);
        m_Upgrade.Price = business.GetUpgradePrice();
        m_UpgradeProfit.Content =
            $"+ {Formatter.Format(business.Boosts.GetIncome(levels[level + 1].Profit, now) - business.Boosts.GetIncome(levels[level].Profit, now))}";
    }
}
