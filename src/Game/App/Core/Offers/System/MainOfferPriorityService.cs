using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>Special offers take turns: one at a time, in the order of their priority, with a pause after each, and then from the beginning.</summary>
public sealed class MainOfferPriorityService
{
    private readonly IPriorityOfferData m_Data;
    private readonly SortedDictionary<int, Offer> m_Offers = [];

    public MainOfferPriorityService(IPriorityOfferData data, IEnumerable<Offer> offers)
    {
        m_Data = data;
        foreach (var offer in offers.Where(offer => !offer.IsBought))
            if (!m_Offers.TryAdd(offer.GetPriority(), offer))
                Log.Error(null, $"[{nameof(MainOfferPriorityService)}]: [priorityOfferController] is already added.");
        // The one whose turn it was may have been bought meanwhile.
        if (!m_Offers.ContainsKey(m_Data.PriorityOffer)) m_Data.PriorityOffer = NextPriority;
    }

    /// <summary>The smallest priority above the current one; after the last the first follows.</summary>
    private int NextPriority => m_Offers.Keys.Where(priority => priority > m_Data.PriorityOffer).Concat(m_Offers.Keys).FirstOrDefault(-1);

    public bool IsTurnOf(Offer offer, long now) => offer.GetPriority() == m_Data.PriorityOffer && now >= m_Data.PriorityCooldownEndDate;

    /// <summary>A turn counts from the end of the pause, however late the offer's rule holds. A turn that passed whole begins anew.</summary>
    public long GetDurationEnd(Offer offer, long now)
    {
        var end = OfferTime.After(m_Data.PriorityCooldownEndDate, offer.Dto.Duration);
        return now < end ? end : OfferTime.After(now, offer.Dto.Duration);
    }

    public void UpdatePriorityInfo(Offer offer, long end) => m_Data.PriorityCooldownEndDate = OfferTime.After(end, -offer.Dto.Duration);

    /// <summary>The turn of an offer is over. Turns that would be over by now as well are passed by.</summary>
    public void SetNextOffer(Offer over, long now)
    {
        var round = m_Offers.Values.Sum(offer => offer.Dto.Duration + offer.Dto.Cooldown) * TimeSpan.TicksPerSecond;
        if (over.GetPriority() != m_Data.PriorityOffer) return;
        if (round <= 0)
        {
            // Offers without any time would follow each other for ever.
            m_Data.PriorityOffer = -1;
            return;
        }
        // Whole rounds that passed while nobody played, also from a date that a damaged file has.
        var start = Math.Max(0, m_Data.PriorityCooldownEndDate);
        start += Math.Max(0, now - start) / round * round;
        while (m_Offers.TryGetValue(m_Data.PriorityOffer, out var offer) && now >= OfferTime.After(start, offer.Dto.Duration))
        {
            start = OfferTime.After(start, offer.Dto.Duration + offer.Dto.Cooldown);
            m_Data.PriorityOffer = NextPriority;
        }
        m_Data.PriorityCooldownEndDate = start;
    }

    /// <summary>Ends an offer's turn. After a purchase the next one waits for the pause, after a restore it does not.</summary>
    public void Remove(Offer offer, long now, bool isAfterRestore)
    {
        if (m_Offers.GetValueOrDefault(offer.GetPriority()) != offer) return;
        if (m_Offers.Count > 1 && offer.GetPriority() == m_Data.PriorityOffer)
            (m_Data.PriorityOffer, m_Data.PriorityCooldownEndDate) = (NextPriority, isAfterRestore ? now : OfferTime.After(now, offer.Dto.Cooldown));
        m_Offers.Remove(offer.GetPriority());
    }
}
