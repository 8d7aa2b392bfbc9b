using App.Core.Segmentation.Payment;
using Common.Advertisement;
using Common.Platform;
using Engine;
using Hivorn;
using Material.Icons;
using Utils;

namespace Samples;

/// <summary>An ad service of its own, and what the game learns from purchases.</summary>
public sealed class BreaksSample()
    : GameSample("Any ad service can be put in the place of ours. This one hangs posters up. Payments put a player into a segment.")
{
    [Inject] private AdsController m_ads = null!;
    [Inject] private InterstitialController m_interstitials = null!;
    [Inject] private BannerController m_banner = null!;
    [Inject] private PaymentService m_payments = null!;

    private double m_amount = 5;

    protected override void Prepare()
    {
        PlatformServices.Current.Ads = new Posters();
        WebAccess.Current.Embedded = new Settings();
    }

    protected override void OnCreated()
    {
        Stage.Add(Kit.Column(Look.Gap,
            Kit.Button(out var reward, ButtonStyle.Buy, "A poster with a reward"),
            Kit.Button(out var between, ButtonStyle.Plain, "A poster in between"),
            Kit.Button(out var banner, ButtonStyle.Plain, "No more banner"),
            Kit.Button(out var pay, ButtonStyle.Plain, "Pay")).Fills());
        // For developers: a network of real advertisements has a screen of its own.
        Node.Add(Kit.RoundButton(out _, MaterialIconKind.Bug, Look.PlainFill, Look.Text).At(0, 0, right: 150, up: 450)).Attach(new MediationDebuggerCheat());
        reward.OnClick.Add(() => m_ads.ShowRewardedVideo(result => Say($"reward from {result.Place}: {result.IsSuccess}"), new AdsInputParams("sample")));
        between.OnClick.Add(() => m_interstitials.ShowInterstitial(hasReward => Say($"one in between is over, its result: {hasReward}"), ignoreTimers: true));
        banner.OnClick.Add(() =>
        {
            m_banner.DisableBanner();
            TellBanner();
        });
        pay.OnClick.Add(() =>
        {
            m_payments.AddOneTimeBuy(m_amount);
            Say($"paid {m_amount}: segment \"{m_payments.GetSegment()}\"");
            m_amount *= 2;
        });
        TellBanner();
        foreach (var (second, button) in new[] { pay, pay, pay, between, reward, banner }.Index()) CallLater(button.Press, 1 + 1.5 * second);
    }

    private void TellBanner() => Say($"the banner is {(m_banner.BannerIsEnabled() ? "on" : "off")}, {new BannerSizeService().GetBannerHeight()} high");

    /// <summary>Ours has neither banners nor ads in between, so the game's settings have both switched off.</summary>
    private sealed class Settings : IWebTransport
    {
        private readonly EmbeddedServices m_others = new();

        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => !request.Url.EndsWith("/segments")
            ? m_others.Send(request, stop)
            : Task.FromResult(new WebAnswer(200, """
                {"status":"0","error":"","data":{"AdBalance":{"ads_interstitial_enabled":true,"banner_enabled":true}}}
                """u8.ToArray()));
    }

    private sealed class Posters : IAdMediation, IAdBanner
    {
        private readonly Node m_banner = Paper("Buy more posters!").AtBottom(150).Hidden();

        public bool HasUserConsent { get; set; }
        public string CountryCode => "";
        public float BannerHeight => m_banner.ActiveSelf ? m_banner.Height : 0;

        public void Start(string key, Action onStarted) => onStarted();
        public IAdUnit Rewarded(string unit) => new Poster("A poster about coins", hasReward: true);
        public IAdUnit Interstitial(string unit) => new Poster("A poster about posters", hasReward: false);
        public void ShowDebugger() { }

        public IAdBanner Banner(string unit)
        {
            Hang(m_banner);
            return this;
        }

        public void Show() => m_banner.SetActive(true);
        public void Hide() => m_banner.SetActive(false);

        public static Node Paper(string text) => Kit.Frame(Look.GoldFill, 0, catchesTaps: true).Holding(Kit.Text(Look.Title, text, TextAlign.Center).Fills());

        /// <summary>Hangs the paper over everything, in every scene.</summary>
        public static Node Hang(Node paper)
        {
            var canvas = Runtime.Current.Scenes.AddRoot(new Canvas(order: 1000).Node.Holding(paper));
            canvas.SurviveSceneLoads();
            return canvas;
        }
    }

    /// <summary>Hangs for a second.</summary>
    private sealed class Poster(string text, bool hasReward) : IAdUnit
    {
        public bool IsReady => true;

        public event Action? Loaded;
        public event Action? RewardReceived;
        public event Action? Hidden;
        public event Action<AdInfo>? RevenuePaid;
        event Action<string>? IAdUnit.LoadFailed { add { } remove { } }
        event Action<string>? IAdUnit.DisplayFailed { add { } remove { } }

        public void Load() => Loaded?.Invoke();

        public void Show(Prize? prize)
        {
            var canvas = Posters.Hang(Posters.Paper(text).Fills());
            RevenuePaid?.Invoke(new AdInfo("sample", text, "posters", 0.01));
            Tween.Virtual(0, 1, 1, _ => { }).OnComplete(() =>
            {
                canvas.Destroy();
                if (hasReward) RewardReceived?.Invoke();
                Hidden?.Invoke();
            });
        }
    }
}
