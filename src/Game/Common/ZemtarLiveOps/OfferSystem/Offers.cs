namespace Common.ZemtarLiveOps.OfferSystem;

/// The codes in which saved offers keep their state.
public static class OfferStatus
{
    public const int InActive = 0;
    public const int Active = 1;
    public const int Denied = 2;
    public const int Wasted = 3;
    public const int Bought = 4;
}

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

/// The saved state of one offer.
public interface IOfferData
{
    int Status { get; set; }
}

/// The saved names of the triggers that hold.
public interface IOfferDataController
{
    List<string> GetTriggers();
    void AddTrigger(string trigger);
    void Remove(string trigger);
}
