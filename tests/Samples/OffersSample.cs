/*
 * Plays the offer system for two offers: one is bought after 2 seconds, the other runs out after
 * 5. OnCreated reads the entries, joins each with its stored data and hands it to SomeOffers,
 * which opens a window per offer and reports on it. An offer ends either through Sell or through
 * the last timer, and both set its status before they call Deactivate. The offer's key ties the
 * parts together, since it names the data and the window alike.
 */
using App.Core.Items;
using App.Core.Offers;
using App.Core.RewardSystem;
using App.Core.Windows;
using Common.Data;
using Common.ZemtarLiveOps.OfferSystem;
using Core.Canvases;
using Engine;
using Hivorn;
using Newtonsoft.Json;

namespace Samples;

/// <summary>An offer to buy, and one that ends by itself.</summary>
public sealed class OffersSample() : GameSample("A feature shows its offers. The offer system says when each comes and goes, and sells it.")
{
    /// <summary>
    /// The order counts: below, index 0 is taken for the entry with rewards and index 1 for the one
    /// with a duration.
    /// </summary>
    private const string Entries = """
        [{ "offer_id": "newsomeoffer", "cost": 3, "discount": 5, "title_key": "some_offer", "rewards": [{ "item": "polar_star", "info": "planes" }, { "item": "victory_hour", "info": "watches" }] },
         { "offer_id": "noads_plus", "cost": 4, "discount": 6, "title_key": "no_ads_plus", "duration": 5 }]
        """;

    [Inject] private IWindowsManager m_windows = null!;
    [Inject] private PopupCanvas m_canvas = null!;
    [Inject] private ITransportManager m_transport = null!;
    [Inject] private ICollectionsManager m_collections = null!;
    [Inject] private IOffersStatusesContainer m_statuses = null!;
    [Inject] private IDataManager m_data = null!;

    protected override void OnCreated()
    {
        // What follows is the offer system's part.
        var feature = new SomeOffers(this, m_windows, m_canvas);
        // An offer_id that GetDataName does not know gives null here, so a new entry needs a case
        // there too.
        Offer[] offers = [.. JsonConvert.DeserializeObject<OfferDto[]>(Entries)!
            .Select(entry => new Offer(entry, (IOfferData)m_data.GetData(feature.GetDataName(entry.OfferId!)!).Object!, feature, Sell))];
        foreach (var offer in offers)
        {
            offer.Data.Status = OfferStatus.Active;
            feature.Activate(offer);
        }
        var rewards = offers[0].Dto.Rewards!;
        foreach (var convertor in new ItemRewardConvertor[] { new TransportRewardConvertor(m_transport), new CollectionRewardConvertor(m_collections) })
            Say($"it brings {convertor.GetReward(rewards).Object?.LocalizedItemName}");
        if (m_statuses.GetStatus("increase_by_10", out var status)) Say($"the game's own offer of more places has the status {status}");
        CallLater(offers[0].Buy, 2);
        // Counts down one call per second: 5 is told at delay 0 and 1 at delay 4, so the end at
        // delay 5 follows the last tick.
        for (var left = offers[1].Dto.Duration; left > 0; left--)
        {
            // Made outside the callback on purpose: the loop has a single variable left, which
            // would be 0 by the time the callbacks run.
            var text = $"{left} s";
            CallLater(() => feature.OnDurationTimerTick(offers[1], text), offers[1].Dto.Duration - left);
        }
        CallLater(() =>
        {
            offers[1].Data.Status = OfferStatus.Wasted;
            feature.Deactivate(offers[1]);
        }, offers[1].Dto.Duration);

        // Handed to each Offer above. The purchase is told before Deactivate closes the window, so
        // the rewards are heard of before the end.
        void Sell(Offer offer)
        {
            offer.Data.Status = OfferStatus.Bought;
            Say($"{offer.Key} is paid; the next one may wait for {offer.Key}_bought");
            feature.OnPurchased(offer);
            feature.Deactivate(offer);
        }
    }
}

/// <summary>Each of its offers has a window of its own.</summary>
public sealed class SomeOffers(Sample sample, IWindowsManager windows, PopupCanvas canvas) : IRestoreOfferController, IDurationOfferController
{
    /// <summary>
    /// The names come from nameof, so renaming one of these data classes also changes the name that
    /// is looked up: "noads_plus" gives "NoAdsPlusOfferData".
    /// </summary>
    public string? GetDataName(string offerKey) => offerKey switch
    {
        "newsomeoffer" => nameof(NewSomeOfferData),
        "noads_plus" => nameof(NoAdsPlusOfferData),
        _ => null,
    };

    public void Activate(Offer offer)
    {
        var window = canvas.GetTransform().Add(new OfferWindow(offer));
        // Hidden until Open shows it. The window has to be declared under the key before Open can
        // find it, and Deactivate closes it by the same key.
        window.Node.SetActive(false);
        windows.Declare(offer.Key).SetIsPopup(true).Submit(window);
        windows.Open(offer.Key);
        sample.Say($"{offer.Key} is offered");
    }

    public void Deactivate(Offer offer)
    {
        windows.Close(offer.Key);
        sample.Say($"{offer.Key} is over");
    }

    public void OnDurationTimerTick(Offer offer, string timeLeft) => sample.Say($"{offer.Key}: {timeLeft} left");
    public void OnPurchased(Offer offer) => sample.Say($"{offer.Key} has brought its rewards");

    private sealed class OfferWindow : WindowView
    {
        public OfferWindow(Offer offer)
        {
            Kit.Popup(Node,
                Kit.Paragraph(Look.Heading, $"Cost: {offer.Dto.Cost}\nDiscount: {offer.Dto.Discount}\nTitle: {offer.Dto.TitleKey}"),
                Kit.Foot,
                Kit.Button(out var button, ButtonStyle.Buy, "Buy"));
            // The button runs the same Buy that the sample calls by itself after 2 seconds.
            button.OnClick.ReplaceAll(offer.Buy);
        }
    }
}
