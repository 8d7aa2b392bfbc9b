namespace Common.ZemtarLiveOps.OfferSystem;

/// <summary>The codes in which saved offers keep their state.</summary>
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

/// <summary>The saved state of one offer.</summary>
public interface IOfferData
{
    int Status { get; set; }
}

/// <summary>The saved names of the triggers that hold.</summary>
public interface IOfferDataController
{
    List<string> GetTriggers();
    void AddTrigger(string trigger);
    void Remove(string trigger);
}
