using App.Core.Alerts;
using App.Core.InfoScreen;
using App.Core.Loader;
using App.Core.TopPush;
using App.Core.UI;
using App.Core.UI.Windows.DownloadProgressPopup;
using App.Core.UI.Windows.InfoPopup;
using App.Core.UI.Windows.InputPopup;
using Common.AssetBundleService;
using Common.EventManager;
using Common.Platform;
using Core.Canvases;
using Driver;
using Engine;
using Material.Icons;
using TemplateEvents;
using Utils;

namespace Gallery;

/// <summary>What surrounds the features: the tab bar, popups, banners, explanations, the start, long lists.</summary>
public static class ShellShots
{
    private static readonly string[] Explained =
    [
        "Textile", "Catering", "CarRental", "Boating", "Jewelry", "Mining", "Cinema", "Bank", "Basketball", "Marketplace", "VentureInvestor", "MarsColonization",
        "RaidsMain", "RaidsAttack", "ReferralOffer",
    ];

    public static IEnumerable<Shot> All =>
    [
        Starting("start-screen", game => game.Find("Bar")?.Get<Slider>() is { Value: > 0.3f }),
        Starting("overlay", game => game.Find(nameof(CoreLoaderView)) != null),
        Shot.WithNews("tab-bar-marks", game =>
        {
            // All that there will ever be.
            game.Get<MainCanvasBottomPanelView>().Node.SetActive(false);
            var bar = game.Get<MainCanvas>().GetTransform().Add(new MainCanvasBottomPanelView());
            bar.Init();
            bar.SetNewAlertStatus(new NewAlertInfo("Businesses", true));
            bar.SetAvailableAlertStatus(new AvailableAlertInfo("Investments", 12));
            bar.SetAvailableAlertStatus(new AvailableAlertInfo("Profile", 1));
        }),
        Shot.Played("tab-bar-locked", game => game.Get<MainCanvasController>().SetLock(true)),
        Shot.Played("info-popup", game => Show<OpenInfoPopupSignal, InfoPopupConfig>(game, new(
            "Purchase restored", "Everything you bought is back where it was.", EnableDeclineButton: true))),
        Shot.Played("input-popup", game => Show<OpenInputPopupSignal, InputPopupConfig>(game, new(
            TextFieldKind.LettersAndDigits, null, "Friend's code", "Did somebody invite you? Enter the code.", "8 letters and digits", _ =>
            {
            }, 8, "Send", null, "Not now"))),
        Shot.Played("download-popup", game =>
        {
            var popup = game.Get<DownloadProgressPopupController>();
            popup.OpenPopup(new DownloadProgressPopupConfig(null, true));
            popup.SetProgress(new DownloadProgress(0.456f, ""));
            game.Pass(1);
        }),
        Shot.Played("info-screen-4", game => Show<ShowInfoScreenSignal, string>(game, "Long"), ("InfoScreensConfig.json", """
            { "descriptions": { "Long": { "title": "info/RaidsMain", "steps": [
              { "text": "info/RaidsMain/1", "icon_name": "info_RaidsMain_4" }, { "text": "info/RaidsMain/2", "icon_name": "info_RaidsMain_1" },
              { "text": "info/RaidsMain/3", "icon_name": "info_RaidsMain_2" }, { "text": "info/RaidsAttack/1", "icon_name": "info_RaidsAttack_1" } ] } } }
            """)),
        .. Explained.Select(key => Shot.Played($"info-screen-{key}", game => Show<ShowInfoScreenSignal, string>(game, key))),
        Shot.WithBanner("banner", game =>
        {
            var icon = new IconSprite("trophy", new PictureRecipe("Trophy", Look.Text, Look.GoldFill));
            foreach (var text in new[] { "Open your second business", "Second", "Third" })
                EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(
                    new TopPushPanelConfig("Quest complete", text, icon).SetDescriptionColor(Look.Green));
            game.Pass(1.5);
        }),
        Starting("no-connection", game => game.Find("RetryButton") != null, () =>
        {
            WebAccess.Current.Network = new Nobody();
            WebAccess.Current.Addresses = new ServiceAddresses { LiveOps = "https://nobody.invalid" };
        }),
        Shot.Of("list-top", () => List(1, 1)),
        Shot.Of("list-middle", () => List(1, 0.5f)),
        Shot.Of("list-end", () => List(1, 0)),
        Shot.Of("grid-end", () => List(3, 0)),
        Shot.Of("widgets", () =>
        {
            var (off, on, tooltip) = (new AnimatedSliderToggle(), new AnimatedSliderToggle(), new Tooltip());
            on.FastChange(true);
            tooltip.SetTooltipText("Comes and goes");
            tooltip.Node.High(100);
            tooltip.RevealTooltip();
            var sorts = new[] { "Cheapest", "Dearest", "Owned" }.Select(name => new SortToggle(Kit.Text(Look.Label, name))).ToArray();
            sorts[1].Toggle.IsOn = true;
            var progress = new CircleFill(new IconSprite("ring", new PictureRecipe("CircleOutline", Look.Green)));
            progress.SetValue(70);
            var buy = new InteractableButton(ButtonStyle.Buy, "Not yet");
            buy.SetInteractable(false);
            return Kit.Column(Look.Gap,
                Kit.Row(Look.Gap, off.Node, on.Node, new AnimatedThrobber(110).Node, progress.Node.Square(180)),
                Kit.Row(20, [.. sorts.Select(sort => sort.Node)]),
                new BucketQuantityController(Kit.Text(Look.Heading, "25", TextAlign.Center)).Node.High(140),
                buy.Node,
                tooltip.Node).Fills(Look.Margin, 100, Look.Margin, 100);
        }),
    ];

    private sealed class Nobody : IWebTransport
    {
        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => throw new HttpRequestException("nobody there");
    }

    /// <summary>Picture of the game while it starts.</summary>
    private static Shot Starting(string name, Func<GameDriver, bool> isThere, Action? prepare = null) => new(name, language =>
    {
        var driver = new GameDriver(null, language);
        prepare?.Invoke();
        driver.Until(() => isThere(driver));
        driver.Pass(0.5);
        // What was made to fail is no fault of the picture.
        return new Scene(driver.Game, prepare == null ? driver.Errors : [], driver);
    });

    private static void Show<TSignal, T>(GameDriver game, T payload) where TSignal : ISignal<T>
    {
        EventManagerWithContextClean.Trigger<TSignal, T>(payload);
        game.Pass(1);
    }

    private sealed class Entry(int number) : PooledData(typeof(Row))
    {
        public int Number => number;
    }

    private sealed class Row : PooledView
    {
        private readonly Text m_text;

        public Row()
        {
            Kit.Card(Kit.Row(Look.Gap,
                Kit.Tile(MaterialIconKind.DiamondStone, Look.VioletFill, 130),
                Kit.Text(out m_text, Look.Heading).Grow()))
                .High(230)
                .Attach(this);
        }

        public override void SetData(PooledData data)
        {
            base.SetData(data);
            m_text.Content = ((Entry)data).Number.ToString();
        }
    }

    private static Node List(int columns, float position)
    {
        var list = new PooledScrollRectController(columns, padding: new Edges(Look.Margin));
        list.Node.Fills();
        list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Row)] = () => new Row() });
        list.Initialize([.. Enumerable.Range(1, 100).Select(i => new Entry(i))]);
        list.Node.Get<ScrollView>()!.VerticalPosition = position;
        return list.Node;
    }
}
