namespace App.Core.Offers;

/// <summary>Special offers take turns: one at a time, in the order of their priority, with a pause after each, and then from the beginning.</summary>
public sealed class MainOfferPriorityService
{
    private readonly OffersData m_Data;
    /// <summary>By their priority. Where two have the same, the later one of the file gets the next number.</summary>
    private readonly SortedDictionary<int, Offer> m_Turns = [];

    public MainOfferPriorityService(OffersData data, IEnumerable<Offer> offers)
    {
        m_Data = data;
        foreach (var offer in offers.OrderBy(offer => offer.Dto.Priority))
        {
            var (turn, before) = m_Turns.LastOrDefault();
            if (before?.Dto.Priority == offer.Dto.Priority)
                Log.Error(null, $"[{nameof(MainOfferPriorityService)}]: offer with priority [{offer.Dto.Priority}] is already added. {offer.Key} comes next.");
            m_Turns[Math.Max(offer.Dto.Priority, turn + 1)] = offer;
        }
    }

    /// <summary>The others have to wait.</summary>
    public bool IsTurnOf(Offer offer, long now) => offer == Current && now >= m_Data.PriorityStart;

    /// <summary>When its turn began, or 0 if the rotation has yet to begin.</summary>
    public long Start => m_Data.PriorityStart;

    /// <summary>The one that is shown, or comes next.</summary>
    public Offer? Current => m_Turns.GetValueOrDefault(m_Data.PriorityOffer) is { IsBought: false } offer ? offer : null;
    private IEnumerable<KeyValuePair<int, Offer>> Left => m_Turns.Where(turn => !turn.Value.IsBought);

    public void Update(long now)
    {
        if (Current == null) SetNextOffer();
        // From a date far in the past, out of a damaged file, the way to today would take for ever.
        m_Data.PriorityStart = Math.Max(0, m_Data.PriorityStart);
        if (Current is not { IsActive: true } current || now < m_Data.PriorityStart + current.Dto.Duration) return;

        // Whole rounds that passed while nobody played are left out.
        var round = Left.Sum(turn => turn.Value.Dto.Duration + turn.Value.Dto.Cooldown);
        if (round <= 0) return;
        m_Data.PriorityStart += Math.Max(0, now - m_Data.PriorityStart) / round * round;
        while (Current is { } over && now >= m_Data.PriorityStart + over.Dto.Duration)
        {
            m_Data.PriorityStart += over.Dto.Duration + over.Dto.Cooldown;
            SetNextOffer();
        }
    }

    /// <summary>The first showing of all counts from the moment when its rule first holds; one whose time passed unseen has all of it again.</summary>
    public void Begin(long now)
    {
        if (m_Data.PriorityStart == 0 || now >= m_Data.PriorityStart + Current?.Dto.Duration) m_Data.PriorityStart = now;
    }

    /// <summary>What a new level brings comes with it, without a pause, and has its whole time however long it has been awaited.</summary>
    public void OnTrigger(string trigger, long now)
    {
        if (Current?.Dto.OperandDto?.Key == trigger) m_Data.PriorityStart = now;
    }

    /// <summary>The next one comes after the pause, at once after a restore, or where it only stood behind this one when its level was reached.</summary>
    public void OnBought(Offer offer, long now, bool isRestored)
    {
        if (m_Turns.GetValueOrDefault(m_Data.PriorityOffer) != offer) return;
        SetNextOffer();
        m_Data.PriorityStart = isRestored || Current is { Data.EndDate: 0 } next && ComesWithItsTrigger(next) ? now : now + offer.Dto.Cooldown;
    }

    /// <summary>The others that wait for the same follow later.</summary>
    public bool ComesWithItsTrigger(Offer offer) =>
        offer.Dto.OperandDto is { } rule && m_Turns.Values.First(one => one.Dto.OperandDto?.Key == rule.Key) == offer;

    private void SetNextOffer() => m_Data.PriorityOffer = Next.Key;
    private KeyValuePair<int, Offer> Next => Left.Where(turn => turn.Key > m_Data.PriorityOffer).Concat(Left).FirstOrDefault();
}
