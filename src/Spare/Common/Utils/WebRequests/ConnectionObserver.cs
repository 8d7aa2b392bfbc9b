using System.Collections;
using Common.Internet;

namespace Common.Utils.WebRequests;

/// <summary>Tells when the network comes and goes. A developer can pretend that it does.</summary>
public static class ConnectionObserver
{
    private const string EmulationKey = "network_reachability_emulation";
    private const string EmulatedKey = "emulated_network_reachability";
    private const double InternetStatementCheckDelay = 1;

    public static bool IsReachable => NetworkReachabilityEmulation ? EmulatedNetworkReachability : NoInternetController.HasInternet;

    public static bool NetworkReachabilityEmulation
    {
        get => Runtime.Current.Preferences.GetInt(EmulationKey) == 1;
        set => Store(EmulationKey, value);
    }

    public static bool EmulatedNetworkReachability
    {
        get => Runtime.Current.Preferences.GetInt(EmulatedKey, NoInternetController.HasInternet ? 1 : 0) != 0;
        set => Store(EmulatedKey, value);
    }

    /// <summary>Looks once a second until the scene changes or the task is stopped.</summary>
    public static TaskHandle Observe(Action<bool> onChanged)
    {
        return CoroutineProvider.DoCoroutine(Observation());
        IEnumerator Observation()
        {
            for (var known = IsReachable; ;)
            {
                yield return Engine.Wait.Seconds(InternetStatementCheckDelay);
                if (IsReachable == known) continue;
                onChanged(known = !known);
            }
        }
    }

    private static void Store(string key, bool value)
    {
        Runtime.Current.Preferences.SetInt(key, value ? 1 : 0);
        Runtime.Current.Preferences.Save();
    }
}
