/*
 * Shows three goods whose order and choice follow two groups of toggles, behind a counter that
 * covers them at first. Any change of a toggle runs the last filter and then the last sort over
 * the full list, and Show writes the result. The coroutine Play opens the counter, rings the bell
 * and then switches toggles, one a second. Beside this, Hear answers four signals, and Hand turns
 * vibration into text.
 */
using System.Collections;
using System.Numerics;
using App.Core.Haptic;
using App.Core.Settings;
using Common.Analytics;
using Common.Platform;
using Common.Utils;
using Common.Vibration;
using Common.WindowService;
using Engine;
using Hivorn;
using TemplateEvents;
using Utils;

namespace Samples;

/// <summary>Goods behind a counter. While it is closed nobody can tap them; then toggles that the view already has sort and filter them.</summary>
public sealed class ShelfSample()
    : GameSample("While the counter is closed it swallows taps. Each toggle sorts or filters the goods anew, and the bell can be felt.")
{
    private readonly List<PooledData> m_goods = [new Good("lamp", 30, 2, true), new Good("desk", 120, 40, false), new Good("chair", 60, 8, false)];

    [Inject] private IEventManager m_events = null!;

    protected override void OnCreated()
    {
        // Put in place before the controller and the bell are set up, so that what they let
        // vibrate ends in Say.
        PlatformServices.Current.Haptics = new Hand(Say);
        new VibrationController().Initing();
        // Disabling goes before enabling, so that haptics are on again when Play presses the bell.
        Hear<DisableHapticSignal>("nobody wants to feel anything");
        Hear<EnableHapticSignal>("now somebody does");
        Hear<OpenSupportSignal>("somebody writes to the shop");
        Hear<SendDeferredDeeplinkURLSignal>("somebody came by a link");
        Stage.Holding(
            Kit.Column(24,
                Kit.Segments(out var sorts, Word("cheapest"), Word("dearest"), Word("lightest"), Word("heaviest")),
                Kit.Segments(out var filters, Word("all"), Word("mine"), Word("others")),
                Kit.Text(out var shelf, Look.Heading, align: TextAlign.Center),
                Kit.Button(out var bell, ButtonStyle.Plain, "Bell")).Fills(),
            new Node("Counter").Fills().As(out var counter));
        counter.Attach(new Panel { Fill = Look.Night.WithAlpha(200) });
        // The panel only darkens the goods; this is the part that keeps taps from them.
        counter.Attach(new RaycastBlocker());
        bell.Node.Attach(new VibrationButton());
        bell.Node.Attach(new HapticTapView());
        var pointer = Stage.Attach(new PointerListener());

        // The chosen word is bold.
        foreach (var toggle in sorts)
            toggle.Node.Attach(new ToggleStateSwitcherListener(
                new StateAssetFontSwitcher(toggle.Node.GetInChildren<Text>()!, Weight.Regular, Weight.Bold), toggle));

        // The order of the toggles has to match the words above: cheapest, dearest, lightest,
        // heaviest.
        var sort = new SortController(sorts[0], sorts[1], sorts[2], sorts[3]);
        var filter = new FilterController(filters[0], filters[1], filters[2]);
        // Starts from m_goods each time and not from what is shown, so goods that a filter took
        // away can return. The callback uses both controllers, which is why they are made before
        // either Init.
        sort.Init(SortInfo.PriceByAscending, () => Show(sort.InvokeLastSort(filter.InvokeLastFilter(m_goods))));
        filter.Init(FilterInfo.All, () => Show(sort.InvokeLastSort(filter.InvokeLastFilter(m_goods))));
        Show(sort.SortByDefault(filter.FilterByDefault(m_goods)));
        StartTask(Play());

        // Subscribes first and triggers right after, so each piece of news is said once while the
        // sample is being set up.
        void Hear<TSignal>(string news) where TSignal : class
        {
            m_events.Subscribe<TSignal>(this, () => Say(news));
            m_events.TriggerEvent<TSignal>();
        }

        void Show(List<PooledData> goods)
        {
            // The cast throws for goods of another class, so m_goods may hold only Good.
            shelf.Content = string.Join(", ", goods.Cast<Good>().Select(good => good.Name));
            // True only while the filter lets everything through: 3 of 3, but not 2 of 3.
            new TextAssetSwitcher(shelf, Weight.Bold, Weight.Regular).Switch(goods.Count == m_goods.Count);
            Say($"on the shelf: {shelf.Content}");
        }

        IEnumerator Play()
        {
            yield return Wait.Seconds(1);
            new HidableUIService().Hide(counter);
            Say($"the counter is open, and {(pointer.IsPointerOver ? "somebody" : "nobody")} points at it");
            bell.Press();
            // Heaviest gives desk, chair, lamp; then "others" leaves desk and chair; then "all"
            // brings the lamp back at the end, as the sort is kept.
            foreach (var toggle in new[] { sorts[3], filters[2], filters[0] })
            {
                yield return Wait.Seconds(1);
                toggle.IsOn = true;
            }
        }
    }

    private static Node Word(string word) => Kit.Text(Look.Label, word, TextAlign.Center);

    /// <summary>
    /// The interfaces are what the controllers read: the price and the weight for sorting, the
    /// ownership for the filter.
    /// </summary>
    private sealed class Good(string name, int price, int weight, bool isOwned)
        : PooledData(typeof(PooledView)), ISortablePrice, ISortableResource, IFilterPurchased
    {
        public string Name => name;
        public Result<BigInteger> PriceValue => new(price, true);
        public long ResourceValue => weight;
        public bool IsEntityPurchased => isOwned;
    }

    /// <summary>A desktop has nothing to feel, so it says what would be felt.</summary>
    private sealed class Hand(Action<string> say) : IHaptics
    {
        /// <summary>
        /// Stays silent, so only vibrations that arrive through Vibrate are told.
        /// </summary>
        public void PlayConstant(float intensity, float frequency, float duration) { }
        public void Vibrate(int milliseconds) => say($"it shakes for {milliseconds} ms");
    }
}
