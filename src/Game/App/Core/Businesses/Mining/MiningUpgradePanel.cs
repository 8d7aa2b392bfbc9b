using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The next customer: what he brings, what must lie in stock for him, and the work that wins him.</summary>
public sealed class MiningUpgradePanel : Component
{
    private const float NeedHeight = 196, UpgradeHeight = 228;

    private readonly Text m_Customer, m_ProfitTitle, m_Profit;
    private readonly Need m_Diamonds = new("icon_mine_diamonds"), m_Gold = new("icon_mine_gold");
    private readonly Node m_Next, m_Needs, m_Skip, m_Work, m_Full;

    public MiningUpgradePanel()
    {
        Kit.Column(36,
            Kit.Row(40,
                Kit.Stage(AssetCatalog.Picture("contract"), Look.Orange, 264),
                Kit.Column(0,
                    Kit.Text(Look.Label).Says(Mining.Texts, "mining/customer"),
                    Kit.Text(out m_Customer, Look.Title.At(80)),
                    Kit.Row(20, Kit.Text(out m_ProfitTitle, Look.Label), Kit.Text(out m_Profit, Look.Heading.In(Look.Green)))).Wide(0).Grow().As(out m_Next),
                Kit.Paragraph(Look.Heading.In(Look.Gold), align: TextAlign.Left).Says(Mining.Texts, "mining/full").Wide(0).Grow().As(out m_Full)),
            Kit.Column(28,
                Kit.Row(22, m_Diamonds.Node, m_Gold.Node).As(out m_Needs),
                // As high as the needs that it replaces, so that nothing moves when the work begins.
                Kit.Row(0).High(NeedHeight).As(out m_Skip),
                Kit.Button(out var upgrade, ButtonStyle.Buy with { Height = UpgradeHeight }).Named("Upgrade").Says(Mining.Texts, "mining/sign"),
                (Timer = new UpgradeTimerView(UpgradeHeight, out var skip)).Node).As(out m_Work)).Attach(this);
        m_Skip.Add(skip.Wide(0).Grow());
        Upgrade = upgrade;
    }

    /// <summary>Rests until both stocks are large enough.</summary>
    public Button Upgrade { get; }
    public UpgradeTimerView Timer { get; }

    public void Show(Mining mine)
    {
        m_Full.SetActive(mine.IsTopLevel);
        m_Next.SetActive(!mine.IsTopLevel);
        m_Work.SetActive(!mine.IsTopLevel);
        m_Needs.SetActive(!mine.IsUpgrading);
        m_Skip.SetActive(mine.IsUpgrading);
        Upgrade.Node.SetActive(!mine.IsUpgrading);
        if (mine.IsTopLevel) return;
        Upgrade.Interactable = mine.CanUpgrade;
        m_Customer.Content = mine.Dto.Customers[mine.Data.Level];
        m_ProfitTitle.Content = TranslationManager.TranslateRaw(mine.IsUpgrading ? "mining/adds" : "mining/income_then", Mining.Texts);
        m_Profit.Content = Money.Format(mine.IsUpgrading ? mine.NextLevelIncome - mine.GetIncome() : mine.NextLevelIncome);
        m_Diamonds.Show(MiningView.Diamonds(mine.DiamondsCondition), mine.Data.Diamonds >= mine.DiamondsCondition);
        m_Gold.Show(MiningView.Gold(mine.GoldCondition), mine.Data.Gold >= mine.GoldCondition);
    }

    /// <summary>Amount that must lie in stock.</summary>
    private sealed class Need : Component
    {
        private readonly Text m_Amount;
        private readonly Node m_Check, m_Missing;

        public Need(string picture)
        {
            var node = Kit.Frame(Look.WellFill, 56).Named("Need").High(NeedHeight).Wide(0).Grow();
            node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0), Spacing = 30, AlignAcross = Align.Center });
            node.Holding(
                Kit.Picture(AssetCatalog.Picture(picture), 140),
                Kit.Text(out m_Amount, Look.Heading).Grow(),
                Kit.Check(80).As(out m_Check),
                Kit.Icon(MaterialIconKind.CloseCircle, 80, Look.Red).As(out m_Missing)).Attach(this);
        }

        public void Show(string amount, bool isThere)
        {
            m_Amount.Content = amount;
            m_Amount.Color = isThere ? Look.Text : Look.Red;
            m_Check.SetActive(isThere);
            m_Missing.SetActive(!isThere);
            Node.Marked(isThere ? Look.DeepGreen.WithAlpha(150) : Look.Red.WithAlpha(150));
        }
    }
}
