using App.Core.Alerts;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.InfoScreen;
using App.Core.Raid.View;
using App.Core.SkipIt;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Raid;

public sealed partial class RaidView
{
    private const float ShieldSide = 490;
    private static readonly Fill s_insuranceFill = new(new(0x4C, 0x8D, 0xF5), new(0x2C, 0x2F, 0xA8)), s_lightFill = new(SKColors.White, new(0xBB, 0xD4, 0xFF));
    private static readonly Sprite s_covered = new IconSprite("covered", new PictureRecipe(nameof(MaterialIconKind.ShieldCheck), new(0x2F, 0x5B, 0xE0)));
    private static readonly TextStyle s_onInsurance = Look.Label.In(new(0xDC, 0xE6, 0xFF));

    private readonly Text m_Left, m_InsuranceTimerText, m_LawsuitsAbout;
    private readonly StepBar m_Insurances;
    private readonly Image m_Shield;
    private readonly Panel m_Attack;
    private readonly PriceButton m_BuyInsuranceForSoftButton;
    private readonly SkipItButton m_AdButton = new(ButtonStyle.Reward with { Height = 148 }, "raid", "raid/insure") { IsTicketEnough = true, StaysAtRest = true };
    private readonly Node m_Insurance, m_InsuranceTimerPanel, m_LastRow, m_FullRow, m_Rows, m_Empty;
    private readonly ScrollView m_ScrollView;

    public RaidView()
    {
        Kit.Page(Node.Named("RaidView"), Look.Red,
            Kit.Row(28, Kit.Text(Look.Figure).Says("raid", "raid/head").Grow(),
                new InfoScreenButton("RaidsMain").Node,
                Kit.RoundButton(out var shop, MaterialIconKind.Shopping, Look.PlainFill, Look.Gold)
                    .Named("Shop")
                    .Holding((AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 6, 6))),
            out var close,
            (m_Insurance = Kit.Shining(s_insuranceFill, Kit.Row(36,
                new Node("Shield").Sized(380, 400).Holding(Kit.Picture(out m_Shield, null, ShieldSide).At(0.5f, 0.5f)),
                Kit.Column(38,
                    Kit.Row(24,
                        Kit.Column(0,
                            Kit.Text(Look.Heading).Says("raid", "raid/insurance"),
                            Kit.Paragraph(out m_Left, s_onInsurance.At(46), align: TextAlign.Left).Named("Left"))
                            .Wide(0)
                            .Grow(),
                        Count("Insurances", text => new InsuranceCurrencyView(text))),
                    Kit.Steps(out m_Insurances, s_lightFill, height: 66),
                    (m_BuyInsuranceForSoftButton = new PriceButton(ButtonStyle.Buy with { Height = 148 }, "raid", "raid/insure", tellsMissing: false)).Node.Named(
                        "Buy insurance"),
                    // The ticket for the last one is taken below the place where a finger paid for those before.
                    Kit.Column(24,
                        Kit.Paragraph(s_onInsurance, align: TextAlign.Left).Says("raid", "raid/last_one").High(148),
                        m_AdButton.Node.Named("Take insurance")).Hidden().As(out m_LastRow),
                    Kit.Row(24,
                        Kit.Text(s_onInsurance).Says("raid", "raid/safe_for").Wide(0).Grow(),
                        Kit.Clock(out m_InsuranceTimerText))
                        .High(148)
                        .Hidden()
                        .As(out m_InsuranceTimerPanel),
                    Kit.Paragraph(s_onInsurance, align: TextAlign.Left)
                        .Says("raid", "raid/insured")
                        .High(148)
                        .Hidden()
                        .As(out m_FullRow)).Wide(0).Grow()))),
            Kit.Column(26,
                Kit.Text(Look.Heading.At(60)).Says("raid", "raid/last"),
                Kit.List(out m_ScrollView, out m_Rows, 28, new Edges(0, 0, 0, 620))).Grow());
        (m_Insurances.Mark, m_Insurances.Track) = (s_covered, new SKColor(0x16, 0x18, 0x6C, 150));
        m_Rows.Add(Kit.Column(Look.Gap,
            Kit.Scene(AssetCatalog.Picture("info_RaidsMain_1"), Look.Violet, 960),
            Kit.Paragraph(Look.Body).Says("raid", "raid/none")).As(out m_Empty));
        Node.Holding(Kit.Footer(
            // The button stands above the place of the tabs, so that a tap meant for them attacks nobody.
            Kit.Button(out var attack, ButtonStyle.Sell with { Height = 210 }, icon: MaterialIconKind.SwordCross).Named("Attack").Says("raid", "raid/attack"),
            Kit.Row(36,
                Kit.Picture(AssetCatalog.Picture("raid-mask"), 210),
                Kit.Column(0,
                    Kit.Text(Look.Heading).Says("raid", "raid/lawsuits"),
                    Kit.Paragraph(out m_LawsuitsAbout, Look.Body.At(46), align: TextAlign.Left)).Wide(0).Grow(),
                Count("Lawsuits", text => new LawsuitCurrencyView(text)),
                Kit.RoundButton(out var addLawsuit, MaterialIconKind.Plus, Look.GoldFill, Look.DarkText).Named("Add lawsuit"))),
            ConfirmPanelView.Node);
        m_Attack = attack.Node.Get<Panel>()!;
        m_NotPaidPanels = new(() => new RaidNotPaidPanel(), m_Rows);
        m_SettledPanels = new(() => new RaidSettledPanel(), m_Rows);

        close.Node.Named("Close");
        close.OnClick.ReplaceAll(Close);
        shop.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenRaidShopSignal>);
        m_BuyInsuranceForSoftButton.Button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<BuyInsuranceSignal>);
        m_AdButton.Init(EventManagerWithContextClean.Trigger<AddInsuranceForAdSignal>);
        addLawsuit.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenLawsuitRestoreSignal>);
        attack.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<StartRaidSignal>);
    }

    /// <summary>Shield in its own light. Without an insurance it has no tick.</summary>
    private static SceneSprite Shield(bool isInsured) => new SceneSprite()
        .Glow(SKColors.White.WithAlpha(isInsured ? (byte)120 : (byte)50), ShieldSide / 2, ShieldSide / 2, ShieldSide / 2)
        .With(AssetCatalog.Picture(isInsured ? "shield" : "shield-bare"), 0, 0, ShieldSide);

    private static Node Count(string name, Func<Text, Component> view)
    {
        var node = Kit.Text(out var count, Look.Figure.At(100)).Named(name);
        node.Attach(view(count));
        return node;
    }
}
