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

/// <summary>The saved names of what has happened.</summary>
public interface IOfferDataController
{
    List<string> GetTriggers();
    void AddTrigger(string trigger);
    void Remove(string trigger);
}

/// <summary>The saved state of one offer.</summary>
public interface IOfferData
{
    int Status { get; set; }
}

/// <summary>The saved state of the offers that take turns.</summary>
public interface IPriorityOfferData
{
    /// <summary>The priority of the one that runs or comes next; -1 before the first.</summary>
    int PriorityOffer { get; set; }
    /// <summary>Moment at which its turn began, or may begin: calendar ticks, 0 before the first.</summary>
    long PriorityCooldownEndDate { get; set; }
}
