using Common.Platform;

namespace Common.Internet;

/// <summary>Whether the network can be used right now. Asks no server.</summary>
public static class NoInternetController
{
    public static bool HasInternet => CheckInternet();
    public static bool NoInternet => !HasInternet;
    public static bool CheckInternet() => WebAccess.Current.IsReachable;
}
