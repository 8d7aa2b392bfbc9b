using System.Numerics;
using App.Core.Raid;

namespace App.Core.Businesses;

/// <summary>The club's sponsors. Each pays by the hour until its contract ends.</summary>
public sealed partial class BasketballClub
{
    private BasketballClubContractsDto m_ContractsDto = new();

    public int MaxContracts => m_ContractsDto.MaxCountContracts;
    public bool CanSignMore => Raid == null && Data.Contracts.Count < MaxContracts;
    /// <summary>The sponsors who have no contract with the club.</summary>
    public IEnumerable<BasketballClubContractDto> ContractOffers =>
        m_ContractsDto.Contracts.Where(offer => !Data.Contracts.Exists(contract => contract.ContractDto.Id == offer.Id));

    protected override BigInteger BaseIncome => Data.Contracts.Aggregate(BigInteger.Zero, (sum, contract) => sum + contract.ContractDto.Payment);

    /// <summary>A contract pays until its own end.</summary>
    public override BigInteger GetOfflineIncome(long now, long last) =>
        Data.Contracts.Aggregate(BigInteger.Zero,
            (sum, contract) => sum + Boosts.GetOfflineIncome(contract.ContractDto.Payment, last, Math.Min(now, contract.EndDate)));

    private void OpenContractsView() => OpenPage<BasketballContractsView>("BasketballContractsView");

    /// <summary>Tests what the windows have tested, since two taps can come in one frame.</summary>
    private void StartContract(BasketballClubContract contract)
    {
        if (!CanSignMore || Rating < contract.ContractDto.MinRating || ContractOffers.All(offer => offer.Id != contract.ContractDto.Id)) return;
        Data.Contracts.Add(contract);
        Container.WindowsManager.Close("BasketballContractView");
        Container.WindowsManager.Close("BasketballContractsView");
        Changed();
    }

    /// <summary>The time of the contracts stops and goes on with the money, also when the game is closed right after.</summary>
    public override void SetRaidInfo(RaidInfo? raidInfo)
    {
        base.SetRaidInfo(raidInfo);
        if (m_Market != null) CheckContracts(Now);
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
