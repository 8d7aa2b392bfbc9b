using App.Core.Alerts;
using App.Core.Businesses.View;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses.Levelled;

public abstract partial class LevelledBusinessView
{
    private readonly Image m_Picture;
    private readonly Text m_Name, m_Subtype, m_Income, m_UpgradePrice, m_UpgradeProfit, m_BoostTimer, m_Fine, m_NotEnough;
    private readonly Slider m_Level;
    private readonly Button m_Close, m_Upgrade, m_Info, m_Boost, m_Pay;
    private readonly Node m_NextFact, m_UpgradePanel, m_BoostTimerPanel, m_LockedView, m_AdIcon, m_SkipItIcon;
    private readonly UpgradeTimerView m_UpgradeTimer;
    private readonly AlertBadge m_AlertBadge;

    protected LevelledBusinessView(string name, Fill fill, Func<long, string>? timeFormat = null)
    {
        Kit.Window(Node.Named(name),
            Kit.Row(44,
                Kit.Picture(out m_Picture, null, 225),
                Kit.Column(4, Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Subtype, Look.Body)).Wide(0).Grow()),
            out m_Close,

            Kit.Bar(out m_Level, fill, 26),
            Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income),
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/after_upgrade"), out m_UpgradeProfit, Look.Value.In(Look.Green)).As(out m_NextFact),
            Kit.Well(Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Green), Kit.Text(Look.Label).Says("business", "business/boosted").Grow(), Kit.Text(out m_BoostTimer, Look.Value.In(Look.Gold)))
                .Named("Boosted").As(out m_BoostTimerPanel),

            (m_UpgradeTimer = new UpgradeTimerView(timeFormat)).Node,
            Kit.Button(out m_Upgrade, out _, ButtonStyle.Buy).Named("Upgrade").Says("business", "business/upgrade").As(out m_UpgradePanel),
            Kit.Paragraph(out m_NotEnough, Look.Label.In(Look.Red)).Named("Not enough"),
            Kit.Row(Look.Gap,
                ShortcutButton.Make(out m_Boost, ButtonStyle.Plain, out m_AdIcon, out m_SkipItIcon).Named("Boost").Grow(),
                Kit.Button(out m_Info, ButtonStyle.Plain, icon: MaterialIconKind.InformationOutline).Named("Info").Says("business", "business/info").Grow()),

            Kit.Column(24,
                Kit.Paragraph(out _, Look.Label.In(Look.Red)).Says("business", "business/raided"),
                Kit.Button(out m_Pay, out m_Fine, ButtonStyle.Buy, icon: MaterialIconKind.Gavel).Named("Pay"))
                .Named("Raid").Hidden().As(out m_LockedView));

        m_Name.ReadsMarks = false;
        m_UpgradePanel.Add(Kit.Text(out m_UpgradePrice, Look.Heading).Named("Price"));
        m_UpgradePanel.Add((m_AlertBadge = new AlertBadge(showsNew: false)).Node.Free().At(1, 1, 10, 14));
        m_Boost.Node.Attach(new BoostTextLocalizer { Available = m_Boost.Node.GetInChildren<Text>() });
    }
}
