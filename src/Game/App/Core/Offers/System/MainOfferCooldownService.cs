namespace App.Core.Offers;

/// Brings offers that run back to the player's eyes from time to time.
internal sealed class MainOfferCooldownService(Action<ICooldownOfferController> onComplete)
{
    private readonly Dictionary<string, (ICooldownOfferController Offer, OfferTimer Timer)> m_Running = [];

    public void StartCooldownTimer(IOfferController offerController)
    {
        if (offerController is not ICooldownOfferController offer) return;
        var longest = OfferTimer.Now + OfferTimer.Ticks(offer.GetCooldown());
        // The clock was set back.
        if (offer.GetCooldownEnd() > longest) offer.SetCooldown(longest);
        if (!m_Running.TryGetValue(offer.Key(), out var running)) m_Running[offer.Key()] = running = (offer, new OfferTimer(() => Complete(offer)));
        running.Timer.Start(offer.GetCooldownEnd());
    }

    public void DeactivateOffer(IOfferController offerController)
    {
        if (offerController is not ICooldownOfferController offer) return;
        if (m_Running.Remove(offer.Key(), out var running)) running.Timer.Stop();
        offer.SetCooldown(0);
    }

    public void OnGetFocus()
    {
        foreach (var (offer, timer) in m_Running.Values.ToArray())
            if (OfferTimer.IsOver(offer.GetCooldownEnd())) Complete(offer);
            else timer.Start(offer.GetCooldownEnd());
    }

    private void Complete(ICooldownOfferController offer)
    {
        offer.SetCooldown(OfferTimer.Now + OfferTimer.Ticks(offer.GetCooldown()));
        onComplete(offer);
    }
}
