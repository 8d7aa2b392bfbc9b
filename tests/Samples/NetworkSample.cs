/*
 * Pretends that the network goes after 2 seconds and returns after 5, and lets a window follow it.
 * The observer's callback opens the window on loss and hides it on return.
 */
using Common.Internet;
using Common.Utils.WebRequests;
using Common.Windows;
using Engine;

namespace Samples;

/// <summary>The network goes and comes again.</summary>
public sealed class NetworkSample() : GameSample("Whoever needs the network is told when it goes. A developer can pretend that it does.")
{
    protected override void OnCreated()
    {
        var window = new NoInternetWindow();
        Node.Add(new WindowsController(window));
        window.OnEndHide.Add(_ => Say("the window has gone"));

        // Emulation and a reachable network are set before Observe, so the sample starts from a
        // known state instead of the machine's own.
        ConnectionObserver.NetworkReachabilityEmulation = true;
        ConnectionObserver.EmulatedNetworkReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        ConnectionObserver.Observe(current =>
        {
            var isThere = current != NetworkReachability.NotReachable;
            Say(isThere ? "the network is back" : "the network is gone");
            if (isThere) window.Hide();
            else window.ShowNoInternet(() => Say("the player tries again"));
        });
        CallLater(() => ConnectionObserver.EmulatedNetworkReachability = NetworkReachability.NotReachable, 2);
        CallLater(() => ConnectionObserver.EmulatedNetworkReachability = NetworkReachability.ReachableViaLocalAreaNetwork, 5);
    }

    /// <summary>
    /// The flag is static and would outlive the sample, so it is taken back here.
    /// </summary>
    protected override void OnDestroyed() => ConnectionObserver.NetworkReachabilityEmulation = false;
}
