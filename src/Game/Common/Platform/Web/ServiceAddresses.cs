namespace Common.Platform;

/// <summary>The addresses of the maker's servers. An empty one asks none: what ships with the game answers, if anything can.</summary>
public sealed record ServiceAddresses
{
    /// <summary>A name that can never resolve: requests for it are answered by `EmbeddedServices`.</summary>
    public const string EmbeddedHost = "services.quorvi.invalid";
    private const string Embedded = "https://" + EmbeddedHost;

    public string LiveOps { get; init => field = OrEmbedded(value); } = Embedded;
    public string GeoIp { get; init => field = OrEmbedded(value); } = Embedded;
    public string Bundles { get; init => field = OrEmbedded(value); } = Embedded;
    /// <summary>Player keys and letters.</summary>
    public string Game { get; init; } = "";
    public string BugReport { get; init; } = "";
    public string Referral { get; init; } = "";
    /// <summary>Part of the path under which the game server deletes a saved game.</summary>
    public string DeleteSaveCode { get; init; } = "";

    private string[] All => [LiveOps, GeoIp, Bundles, Game, BugReport, Referral];

    public bool AreAllEmbedded => Array.TrueForAll(All, address => address == "" || IsEmbedded(address));

    /// <summary>The first that is neither empty nor like "https://name", or none.</summary>
    public string? FindMistake() => Array.Find(All, address =>
        address != "" && (address.EndsWith('/') || !Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http")));

    private static string OrEmbedded(string address) => address == "" ? Embedded : address;

    public static bool IsEmbedded(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Host == EmbeddedHost;
}
