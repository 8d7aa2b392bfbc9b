namespace Common.ZemtarLiveOps.OfferSystem;

/// <summary>An offer that runs by itself, without the game's system of offers.</summary>
public interface IOffer : IDisposable
{
    string GetKey();
    bool HasTimer();
    void StartTimer();
    void KillTimer();
    void SetOfferDto(OfferDto offerDto);
    OfferDto GetOfferDto();
    void SetStatus(int status);
    bool IsActive();
    bool IsDenied();
    bool IsWasted();
    bool IsBought();
}
