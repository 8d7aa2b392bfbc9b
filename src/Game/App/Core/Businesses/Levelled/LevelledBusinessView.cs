using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The window of a kind with levels.</summary>
public class LevelledBusinessView : BusinessWindow
{
    private const float UpgradeHeight = 210, FactHeight = 130, Gap = 24;

    private readonly Panel m_House;
    private readonly StepBar m_ProgressLevel;
    private readonly Text m_Gain;
    private readonly Node m_Next, m_Top, m_Finish;
    private readonly PriceButton m_Upgrade;

    /// <summary>The window is equally high while an upgrade can be bought, while it runs, and when there is none left.</summary>
    public LevelledBusinessView(string name, string category, Fill fill, Func<long, string> timeFormat) : base(name, category, out var house, out var foot)
    {
        m_House = house;
        Content.Holding(
            Kit.Column(0, new Edges(0, 0, 0, 16), Kit.Steps(out m_ProgressLevel, fill)).Apart(Look.AboveBar),
            (IncomeView = new BusinessIncomeView(isFact: true)).Node,
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/after_upgrade"), out m_Gain, Look.Value.In(Look.Green)).High(FactHeight).As(out m_Next),
            (UpgradeTimer = new UpgradeTimerView(UpgradeHeight, out var skip) { TimeFormat = timeFormat, IsTruncated = true }).Node,
            (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = UpgradeHeight }, "business", "business/upgrade")).Node,
            Kit.Frame(Look.FactFill, 47).High(FactHeight + 2 * Gap + UpgradeHeight).Holding(
                Kit.Column(12,
                    Kit.Row(0, Align.Center, Kit.Icon(MaterialIconKind.TrophyOutline, 150, Look.Gold)),
                    Kit.Text(Look.Heading.In(Look.Gold), align: TextAlign.Center).Says("business", "business/top_level"))
                .AtTop(250, 70)).Named("Top level").As(out m_Top));
        foot.Add(m_Finish = skip.High(Look.SecondButton).Wide(0).Grow()).SetFirst();
        m_Upgrade.Button.Node.Named("Upgrade");
        MarkWhenAvailable(m_Upgrade, MaterialIconKind.ArrowUpBold);
        m_Upgrade.Button.OnClick.ReplaceAll(OnUpgrade);
        UpgradeTimer.Init(OnSkip);
    }

    protected virtual void OnUpgrade() => Raise<StartLevelUpgradeSignal, LevelledBusiness>();
    protected virtual void OnSkip() => Raise<SkipLevelUpgradeSignal, LevelledBusiness>();
    protected override string Subtitle(IShownBusiness business) => business.LevelText;

    public override void SetBusiness(IShownBusiness business)
    {
        base.SetBusiness(business);
        m_Finish.KeepsPlace(false);
    }

    public void Show(LevelledBusiness business)
    {
        // Its place stays free until the window opens anew: who finishes one upgrade after the other would tap what comes there, the way to the sale.
        if (business.IsUpgrading) m_Finish.KeepsPlace();
        m_House.Picture = business.Picture is DrawingSprite house ? new HousePortrait(house) : business.Picture;
        (m_ProgressLevel.Count, m_ProgressLevel.Done) = (business.Dto.Levels.Count, business.CurrentLevel + 1);
        m_Next.SetActive(!business.IsTopLevel);
        m_Top.SetActive(business.IsTopLevel);
        m_Upgrade.Node.SetActive(!business.IsTopLevel && !business.IsUpgrading);
        if (business.IsTopLevel) return;
        m_Upgrade.Price = business.GetUpgradePrice();
        m_Gain.Content = Money.Format(business.UpgradeGain);
    }
}
