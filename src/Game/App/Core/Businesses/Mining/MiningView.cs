using System.Numerics;
using Material.Icons;

namespace App.Core.Businesses;

/// The window of all mines.
public sealed class MiningView : BusinessWindow
{
    private const string Texts = "business_mining_localization";

    private readonly Text m_Diamonds, m_Gold, m_Customer, m_Profit, m_Needs;
    private readonly Button m_Upgrade, m_Resources;
    private readonly Node m_NextPanel;

    public MiningView() : base("MiningView", Mining.FeatureName, Look.Orange)
    {
        Content.Holding(
            Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/diamonds"), out m_Diamonds),
            Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/gold"), out m_Gold),
            Kit.Button(out m_Resources, ButtonStyle.Plain, icon: MaterialIconKind.DiamondStone).Named("Resources").Says(Texts, "mining/resources"),
            (IncomeView = new BusinessIncomeView()).Node,
            (UpgradeTimer = new UpgradeTimerView()).Node,
            Kit.Column(Look.Gap,
                Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/customer"), out m_Customer),
                Kit.Fact(Kit.Text(Look.Label).Says("business", "business/after_upgrade"), out m_Profit, Look.Value.In(Look.Green)),
                Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/needs"), out m_Needs),
                Kit.Button(out m_Upgrade, ButtonStyle.Buy).Named("Upgrade").Says("business", "business/upgrade")).As(out m_NextPanel));
        MarkWhenAvailable(m_Upgrade.Node);
    }

    private Mining Mine => (Mining)Business!;

    public override void Init(IEventManager eventManager)
    {
        base.Init(eventManager);
        m_Upgrade.OnClick.Set(() => eventManager.TriggerEvent<StartMiningUpgradeSignal, Mining>(Mine));
        m_Resources.OnClick.Set(() => eventManager.TriggerEvent<OpenMiningResourcesWindowSignal, Mining>(Mine));
        UpgradeTimer!.Init(() => eventManager.TriggerEvent<SkipMiningUpgradeSignal, Mining>(Mine));
    }

    public void Show(Mining mine)
    {
        m_Diamonds.Content = Amount(mine.Data.Diamonds, "mining/carat_short");
        m_Gold.Content = Amount(mine.Data.Gold, "mining/gram_short");
        m_NextPanel.SetActive(!mine.IsTopLevel && !mine.IsUpgrading);
        m_Upgrade.Interactable = mine.CanUpgrade;
        if (mine.IsTopLevel) return;
        m_Customer.Content = mine.Dto.Customers[mine.Data.Level];
        m_Profit.Content = Formatter.Format(mine.NextLevelIncome);
        m_Needs.Content = $"{Amount(mine.DiamondsCondition, "mining/carat_short")} · {Amount(mine.GoldCondition, "mining/gram_short")}";
    }

    private static string Amount(BigInteger value, string unit) => $"{MiningResourcesFormatter.Format(value)} {TranslationManager.TranslateRaw(unit, Texts)}";
}
