using System.Collections;
using Common.Internet;

namespace Common.Utils.WebRequests;

/// <summary>The numbers in which it is stored.</summary>
public enum NetworkReachability
{
    NotReachable = 0,
    ReachableViaCarrierDataNetwork = 1,
    ReachableViaLocalAreaNetwork = 2,
}

public delegate void ConnectionStatementChanged(NetworkReachability current);

/// <summary>Tells when the network comes and goes. A developer can pretend that it does.</summary>
public static class ConnectionObserver
{
    private const string EmulationKey = "network_reachability_emulation";
    private const string EmulatedKey = "emulated_network_reachability";
    private const double InternetStatementCheckDelay = 1;

    public static NetworkReachability InternetReachability => NetworkReachabilityEmulation ? EmulatedNetworkReachability : OfThisComputer;

    private static NetworkReachability OfThisComputer =>
        NoInternetController.HasInternet ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;

    public static bool NetworkReachabilityEmulation
    {
        get => Runtime.Current.Preferences.GetInt(EmulationKey) == 1;
        set => Store(EmulationKey, value ? 1 : 0);
    }

    public static NetworkReachability EmulatedNetworkReachability
    {
        get => (NetworkReachability)Runtime.Current.Preferences.GetInt(EmulatedKey, (int)OfThisComputer);
        set => Store(EmulatedKey, (int)value);
    }

    /// <summary>Looks once a second until the scene changes or the task is stopped.</summary>
    public static TaskHandle Observe(ConnectionStatementChanged onChanged) =>
        CoroutineProvider.DoCoroutine(InternetConnectionStatementObservation(onChanged));

    private static IEnumerator InternetConnectionStatementObservation(ConnectionStatementChanged onChanged)
    {
        for (var known = InternetReachability; ;)
        {
            yield return Engine.Wait.Seconds(InternetStatementCheckDelay);
            if (InternetReachability == known) continue;
            onChanged(known = InternetReachability);
        }
    }

    private static void Store(string key, int value)
    {
        Runtime.Current.Preferences.SetInt(key, value);
        Runtime.Current.Preferences.Save();
    }
}
