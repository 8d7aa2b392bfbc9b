namespace App.Core.Offers;

/// <summary>Priority offers take turns: one at a time, in the order of their priority, with a pause after each, and then from the beginning.</summary>
public sealed class OfferRotation(OffersData data, IEnumerable<Offer> offers)
{
    private readonly Offer[] m_Offers = [.. offers.Where(TakesPart).OrderBy(offer => offer.Dto.Priority)];

    public static bool TakesPart(Offer offer) => offer.Dto.Priority > 0;

    /// <summary>The others have to wait.</summary>
    public bool IsTurnOf(Offer offer, long now) => offer == Current && now >= data.PriorityStart;

    /// <summary>When its turn began, or 0 if the rotation has yet to begin.</summary>
    public long Start => data.PriorityStart;

    private Offer? Current => Array.Find(m_Offers, offer => offer.Dto.Priority == data.PriorityOffer && !offer.IsBought);

    public void Update(long now)
    {
        if (Current == null) Next();
        // From a damaged file it would take for ever to get to today.
        data.PriorityStart = Math.Max(0, data.PriorityStart);
        if (Current is not { } current) return;
        // A clock that was wrong for a while holds up nobody.
        if (data.PriorityStart > now + current.Dto.Duration + m_Offers.Max(offer => offer.Dto.Cooldown)) data.PriorityStart = now;
        if (!current.IsActive || now < data.PriorityStart + current.Dto.Duration) return;

        // Whole rounds that passed while nobody played are left out.
        var round = m_Offers.Where(offer => !offer.IsBought).Sum(offer => offer.Dto.Duration + offer.Dto.Cooldown);
        if (round <= 0) return;
        data.PriorityStart += Math.Max(0, now - data.PriorityStart) / round * round;
        while (Current is { } over && now >= data.PriorityStart + over.Dto.Duration)
        {
            data.PriorityStart += over.Dto.Duration + over.Dto.Cooldown;
            Next();
        }
    }

    /// <summary>The first showing of all counts from the moment when its rule first holds.</summary>
    public void Begin(long now)
    {
        if (data.PriorityStart == 0) data.PriorityStart = now;
    }

    /// <summary>The next one comes after the pause, at once after a restore.</summary>
    public void OnBought(Offer offer, long now, bool isRestored)
    {
        if (!m_Offers.Contains(offer) || offer.Dto.Priority != data.PriorityOffer) return;
        data.PriorityStart = isRestored ? now : now + offer.Dto.Cooldown;
        Next();
    }

    private void Next()
    {
        var left = m_Offers.Where(offer => !offer.IsBought).ToArray();
        data.PriorityOffer = (Array.Find(left, offer => offer.Dto.Priority > data.PriorityOffer) ?? left.FirstOrDefault())?.Dto.Priority ?? 0;
    }
}
