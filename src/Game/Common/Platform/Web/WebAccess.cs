namespace Common.Platform;

/// How the running game reaches its servers: the ones inside the process, and the ones elsewhere.
public sealed class WebAccess
{
    private bool m_AreAllEmbedded = true;

    public static WebAccess Current => Runtime.Current.State<WebAccess>();

    public ServiceAddresses Addresses { get; set => (field, m_AreAllEmbedded) = (value, value.AreAllEmbedded); } = new();
    public IWebTransport Network { get; set; } = new HttpTransport();
    public IWebTransport Embedded { get; set; } = new EmbeddedServices();
    /// What the system says of its network.
    public Func<bool> HasNetwork { get; set; } = System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable;

    /// With all services inside the process there is nothing that could be out of reach.
    public bool IsReachable => m_AreAllEmbedded || HasNetwork();

    public IWebTransport TransportFor(string url) => ServiceAddresses.IsEmbedded(url) ? Embedded : Network;
}
