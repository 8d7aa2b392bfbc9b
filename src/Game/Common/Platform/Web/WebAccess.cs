namespace Common.Platform;

/// <summary>How the running game reaches its servers: the ones inside the process, and the ones elsewhere.</summary>
public sealed class WebAccess
{
    /// <summary>Seconds for which the system's answer counts: some ask in every frame.</summary>
    private const double MemoryOfNetwork = 1;

    private bool m_AreAllEmbedded = true;
    private (bool HasNetwork, double AskedAt)? m_Known;

    public static WebAccess Current => Runtime.Current.State<WebAccess>();

    public ServiceAddresses Addresses { get; set => (field, m_AreAllEmbedded) = (value, value.AreAllEmbedded); } = new();
    public IWebTransport Network { get; set; } = new HttpTransport();
    public IWebTransport Embedded { get; set; } = new EmbeddedServices();
    /// <summary>The system's answer whether there is a network.</summary>
    public Func<bool> HasNetwork { get; set => (field, m_Known) = (value, null); } = System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable;

    /// <summary>The servers can be reached. Those inside the process always can.</summary>
    public bool IsReachable => m_AreAllEmbedded || AskSystem();

    /// <summary>A path alone belongs to the live-ops server.</summary>
    public string AddressOf(string url) => url.StartsWith('/') ? Addresses.LiveOps + url : url;
    public IWebTransport TransportFor(string url) => ServiceAddresses.IsEmbedded(url) ? Embedded : Network;

    private bool AskSystem()
    {
        var now = Runtime.Current.RealSinceStart;
        if (m_Known is not { } known || now - known.AskedAt >= MemoryOfNetwork) m_Known = known = (HasNetwork(), now);
        return known.HasNetwork;
    }
}
