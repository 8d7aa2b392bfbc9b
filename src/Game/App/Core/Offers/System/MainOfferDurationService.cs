namespace App.Core.Offers;

/// Ends offers that last only so long.
internal sealed class MainOfferDurationService(Action<IOfferController> onComplete)
{
    private readonly Dictionary<string, (IDurationOfferController Offer, OfferTimer Timer)> m_Running = [];

    /// One that runs already goes on. `passedTime`: so many ticks of it are over.
    public void StartDurationTimer(IOfferController offerController, long passedTime)
    {
        if (offerController is not IDurationOfferController offer) return;
        var longest = OfferTimer.Ticks(offer.GetDuration());
        if (!IsDurationActive(offer)) offer.SetDuration(OfferTimer.Now + longest - passedTime);
        // The clock was set back: nobody looks at the same offer for months.
        else if (offer.GetDurationEnd() - OfferTimer.Now > longest) offer.SetDuration(OfferTimer.Now + longest);
        if (!m_Running.TryGetValue(offer.Key(), out var running)) m_Running[offer.Key()] = running = (offer, new OfferTimer(() => Complete(offer), offer.OnDurationTimerTick));
        running.Timer.Start(offer.GetDurationEnd());
        Log.Info(null, $"{nameof(MainOfferDurationService)}: duration timer started - {offer.Key()}");
    }

    public static bool IsDurationActive(IDurationOfferController offer) => !OfferTimer.IsOver(offer.GetDurationEnd());

    public void Stop(IOfferController offer)
    {
        if (m_Running.Remove(offer.Key(), out var running)) running.Timer.Stop();
    }

    public void OnGetFocus()
    {
        foreach (var (offer, timer) in m_Running.Values.ToArray())
            if (IsDurationActive(offer)) timer.Start(offer.GetDurationEnd());
            else Complete(offer);
    }

    private void Complete(IDurationOfferController offer)
    {
        Stop(offer);
        onComplete(offer);
    }
}
