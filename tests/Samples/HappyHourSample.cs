using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;
using Utils.Timer;

namespace Samples;

/// <summary>Cheap cakes for four seconds.</summary>
public sealed class HappyHourSample() : GameSample("An offer can do without the offer system: it has a state that is saved, and a countdown that ends it.")
{
    private const string Entry = """{ "offer_id": "happy_hour", "duration": 4 }""", Box = """{ "key": "cherry cakes", "count": 3 }""";
    private const string OlderList = """{ "time_between_offers": 60, "offers": [{ "key": "happy_hour", "enabled": true }] }""";

    protected override void OnCreated()
    {
        var cakes = new SimpleOffer(new State(), left => Say($"cheap cakes for {left:0} s"));
        cakes.SetOfferDto(JsonConvert.DeserializeObject<OfferDto>(Entry)!);
        var box = JsonConvert.DeserializeObject<OfferContainerDto>(Box)!;
        Say($"a box holds {box.Count} {box.Key}");
        var older = JsonConvert.DeserializeObject<OffersLiveOpsDto>(OlderList)!;
        Say($"{older.Offers.Count(offer => offer.Enabled)} offer was on, and the next one came {older.TimeBetweenOffers} s later");
        Say($"the one against interstitials came after {JsonConvert.DeserializeObject<NoAdsShowInfo>("{}")!.InterstitialsCount} of them");
        cakes.StartTimer();
        CallLater(() => Say($"{cakes.GetKey()} is {(cakes.IsActive() ? "on" : cakes.IsWasted() ? "over, and nobody came" : "over")}"), 5);
    }

    private sealed class State : IOfferData
    {
        public int Status { get; set; }
    }

    private sealed class SimpleOffer(IOfferData data, Action<float> tick) : IOffer
    {
        private OfferDto m_entry = null!;
        private TweenTimer? m_countdown;

        public string GetKey() => m_entry.OfferId!;
        public OfferDto GetOfferDto() => m_entry;
        public void SetOfferDto(OfferDto offerDto) => m_entry = offerDto;
        public void SetStatus(int status) => data.Status = status;
        public bool IsActive() => data.Status == OfferStatus.Active;
        public bool IsDenied() => data.Status == OfferStatus.Denied;
        public bool IsWasted() => data.Status == OfferStatus.Wasted;
        public bool IsBought() => data.Status == OfferStatus.Bought;

        public bool HasTimer() => m_entry.Duration > 0;
        public void KillTimer() => m_countdown?.Kill();
        public void Dispose() => KillTimer();

        public void StartTimer()
        {
            KillTimer();
            SetStatus(OfferStatus.Active);
            m_countdown = new TweenTimer(new RefTimer(m_entry.Duration),
                () => SetStatus(OfferStatus.Wasted),
                status => tick(status.TimeLeft),
                tickFrequency: 1);
        }
    }
}
