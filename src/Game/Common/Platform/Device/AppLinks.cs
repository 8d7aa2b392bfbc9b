namespace Common.Platform;

/// The links of the game's own form through which it is opened.
public sealed class AppLinks
{
    public const string Scheme = "quorvi://";
    private const int LongestLink = 300;

    /// With which the program was started; empty without one.
    public string LaunchLink { get; set; } = "";
    /// One was opened while the game runs.
    public Listeners<string> Activated { get; } = new();

    /// Anything else that is given to the program is no link.
    public static bool IsOwn(string link) =>
        link.Length <= LongestLink && link.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase) && Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Host != "";
}
