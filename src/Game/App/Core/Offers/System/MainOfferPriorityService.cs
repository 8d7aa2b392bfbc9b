namespace App.Core.Offers;

/// Lets the offers that have a priority take turns: one at a time, with a pause after each, round after round.
internal sealed class MainOfferPriorityService
{
    private readonly SortedDictionary<int, IPriorityOfferController> m_Offers = [];
    private readonly OffersData m_Data;
    private readonly Action m_Update;
    private readonly OfferTimer m_Timer;

    public MainOfferPriorityService(OffersData data, Action update)
    {
        (m_Data, m_Update, m_Timer) = (data, update, new OfferTimer(update));
        m_Timer.Start(data.PriorityCooldownEndDate);
    }

    private static long Showing(IPriorityOfferController offer) => OfferTimer.Ticks(offer.GetDuration());
    private static long Turn(IPriorityOfferController offer) => Showing(offer) + OfferTimer.Ticks(offer.GetCooldown());

    public void AddPriorityOfferController(IOfferController offerController)
    {
        if (offerController is not IPriorityOfferController offer) return;
        if (offer.GetPriority() < 1 || offer.GetDuration() < 1) Log.Error(null, $"[{nameof(MainOfferPriorityService)}]: {offer.Key()} never has its turn: it needs a priority and a duration.");
        else if (!m_Offers.TryAdd(offer.GetPriority(), offer)) Log.Error(null, $"[{nameof(MainOfferPriorityService)}]: priority {offer.GetPriority()} of {offer.Key()} is taken.");
    }

    public bool IsTurnOf(IPriorityOfferController offer) =>
        m_Data.PriorityOffer == offer.GetPriority() && m_Offers.GetValueOrDefault(offer.GetPriority()) == offer && OfferTimer.IsOver(m_Data.PriorityCooldownEndDate);

    /// At the start: whoever had the turn may be gone.
    public void ChooseFirst()
    {
        if (!m_Offers.ContainsKey(m_Data.PriorityOffer)) m_Data.PriorityOffer = After(m_Data.PriorityOffer);
        // The clock was set back: nobody waits longer than for the longest turn.
        var longest = OfferTimer.Now + m_Offers.Values.Select(Turn).DefaultIfEmpty().Max();
        if (m_Data.PriorityCooldownEndDate > longest) Wait(longest);
    }

    /// An offer is shown since then, whenever it was found out.
    public void UpdatePriorityInfo(IOfferController offerController)
    {
        if (offerController is IPriorityOfferController offer) m_Data.PriorityCooldownEndDate = offer.GetDurationEnd() - Showing(offer);
    }

    /// A showing has ended. Those that nobody could see, because the game was closed, are left out.
    public void SetNextOffer()
    {
        if (!m_Offers.TryGetValue(m_Data.PriorityOffer, out var offer))
        {
            m_Data.PriorityOffer = After(m_Data.PriorityOffer);
            return;
        }
        var (due, now) = (m_Data.PriorityCooldownEndDate, OfferTimer.Now);
        var round = m_Offers.Values.Sum(Turn);
        // After years of absence not turn by turn.
        due += Math.Max(0, (now - due) / round - 1) * round;
        do
        {
            due += Turn(offer);
            offer = m_Offers[After(offer.GetPriority())];
        }
        while (now >= due + Showing(offer));
        m_Data.PriorityOffer = offer.GetPriority();
        Wait(due);
    }

    /// It is bought. After a purchase the player has his rest; what came back from the store was no purchase now.
    public void RemovePriorityOfferController(IPriorityOfferController offer, bool afterRestore)
    {
        if (m_Offers.GetValueOrDefault(offer.GetPriority()) != offer) return;
        if (m_Offers.Count > 1 && m_Data.PriorityOffer == offer.GetPriority())
        {
            m_Data.PriorityOffer = After(offer.GetPriority());
            Wait(OfferTimer.Now + (afterRestore ? 0 : OfferTimer.Ticks(offer.GetCooldown())));
        }
        m_Offers.Remove(offer.GetPriority());
        m_Update();
    }

    public void OnGetFocus() => m_Timer.Start(m_Data.PriorityCooldownEndDate);

    private void Wait(long due)
    {
        m_Data.PriorityCooldownEndDate = due;
        m_Timer.Start(due);
    }

    private int After(int priority)
    {
        if (m_Offers.Count == 0) return OffersData.NoOffer;
        foreach (var next in m_Offers.Keys)
            if (next > priority) return next;
        return m_Offers.Keys.First();
    }
}
