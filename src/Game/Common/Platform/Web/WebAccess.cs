namespace Common.Platform;

/// How the running game reaches its servers: the ones inside the process, and the ones elsewhere.
public sealed class WebAccess
{
    public static WebAccess Current => Runtime.Current.State<WebAccess>();

    public ServiceAddresses Addresses { get; set; } = new();
    public IWebTransport Network { get; set; } = new HttpTransport();
    public IWebTransport Embedded { get; set; } = new EmbeddedServices();
    /// What the system says of its network.
    public Func<bool> HasNetwork { get; set; } = System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable;

    /// With all services inside the process there is nothing that could be out of reach.
    public bool IsReachable => Addresses.AreAllEmbedded || HasNetwork();

    public IWebTransport TransportFor(string url) => ServiceAddresses.IsEmbedded(url) ? Embedded : Network;
}
