using System.Numerics;

namespace App.Core.Businesses;

/// <summary>The club's sponsors. Each pays by the hour until its contract ends.</summary>
public sealed partial class BasketballClub
{
    private BasketballClubContractsDto m_ContractsDto = new();

    public int MaxContracts => m_ContractsDto.MaxCountContracts;
    public bool CanSignMore => Raid == null && Data.Contracts.Count < MaxContracts;
    /// <summary>Whoever has no contract with the club.</summary>
    public IEnumerable<BasketballClubContractDto> ContractOffers =>
        m_ContractsDto.Contracts.Where(offer => !Data.Contracts.Exists(contract => contract.ContractDto.Id == offer.Id));

    /// <summary>The best that the club can have, for all places that are free.</summary>
    public IReadOnlyList<BasketballClubContractDto> BestOffers => CanSignMore
        ? [.. ContractOffers.Where(offer => offer.MinRating <= Rating).OrderByDescending(offer => offer.Payment).Take(MaxContracts - Data.Contracts.Count)]
        : [];
    /// <summary>What they would pay in an hour, with the boosts that run.</summary>
    public BigInteger GainOfBestOffers => Boosts.GetIncome(BestOffers.Aggregate(BigInteger.Zero, (sum, offer) => sum + offer.Payment), Now);

    /// <summary>What the best sponsors of such a club pay in an hour.</summary>
    public BigInteger GetPayAt(int rating) => m_ContractsDto.GetPayAt(rating);

    protected override BigInteger BaseIncome => Data.Contracts.Aggregate(BigInteger.Zero, (sum, contract) => sum + contract.ContractDto.Payment);

    /// <summary>A contract pays until its own end.</summary>
    public override BigInteger GetOfflineIncome(long now, long last) =>
        Data.Contracts.Aggregate(BigInteger.Zero,
            (sum, contract) => sum + Boosts.GetOfflineIncome(contract.ContractDto.Payment, last, Math.Min(now, contract.EndDate)));

    /// <summary>Two taps can come in one frame.</summary>
    private void StartContract(BasketballClubContract contract)
    {
        if (!CanSignMore || Rating < contract.ContractDto.MinRating || ContractOffers.All(offer => offer.Id != contract.ContractDto.Id)) return;
        Data.Contracts.Add(contract);
        Container.WindowsManager.Close("BasketballContractView");
        // The next one is chosen right away.
        if (!CanSignMore) Container.WindowsManager.Close("BasketballContractsView");
        Changed();
    }

    private void SignBest()
    {
        foreach (var offer in BestOffers) StartContract(new BasketballClubContract(offer, Now));
    }

    private void CheckContracts(long now)
    {
        // While a raid holds the money back, the time of the contracts stands still.
        foreach (var contract in Data.Contracts)
            if (Raid != null) contract.Freeze(Raid.IncomeLockDate);
            else contract.Thaw(now);
        if (Data.Contracts.RemoveAll(contract => !contract.IsFrozen && contract.EndDate < now) == 0) return;
        Changed();
    }
}
