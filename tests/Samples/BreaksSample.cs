using App.Core.Segmentation.Payment;
using Common.Advertisement;
using Engine;
using Hivorn;
using Material.Icons;
using Utils;

namespace Samples;

/// <summary>What stands in the place of advertisements, and what the game learns from purchases.</summary>
public sealed class BreaksSample() : GameSample("A break of ten seconds brings a reward. Banners leave room at the edge. Payments put a player into a segment.")
{
    [Inject] private AdsController m_ads = null!;
    [Inject] private BannerController m_banner = null!;
    [Inject] private PaymentService m_payments = null!;

    private double m_amount = 5;

    protected override void OnCreated()
    {
        Stage.Add(Kit.Column(Look.Gap,
            Kit.Button(out var reward, ButtonStyle.Buy, "Take a break"),
            Kit.Button(out var banner, ButtonStyle.Plain, "Banner on or off"),
            Kit.Button(out var pay, ButtonStyle.Plain, "Pay")).Fills());
        // For developers: a network of real advertisements has a screen of its own.
        Node.Add(Kit.RoundButton(out _, MaterialIconKind.Bug, Look.PlainFill, Look.Text).At(0, 0, right: 150, up: 150)).Attach(new MediationDebuggerCheat());
        reward.OnClick.Add(() => m_ads.ShowRewardedVideo(result => Say($"reward from {result.Place}: {result.IsSuccess}"), new AdsInputParams("sample")));
        banner.OnClick.Add(() =>
        {
            if (m_banner.BannerIsEnabled()) m_banner.DisableBanner();
            else m_banner.EnableBanner();
            Say($"the banner is {(m_banner.BannerIsEnabled() ? "on" : "off")}, {new BannerSizeService().GetBannerHeight()} high");
        });
        pay.OnClick.Add(() =>
        {
            m_payments.AddOneTimeBuy(m_amount);
            Say($"paid {m_amount}: segment \"{m_payments.GetSegment()}\"");
            m_amount *= 2;
        });
        foreach (var button in new[] { banner, pay, pay, pay }) button.Press();
    }
}
