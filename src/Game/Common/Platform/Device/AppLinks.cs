namespace Common.Platform;

/// <summary>The links of the game's own form through which it is opened.</summary>
public sealed class AppLinks
{
    public const string Scheme = "quorvi://";
    private const int LongestLink = 300;

    /// <summary>The link with which the program was started; empty without one.</summary>
    public string LaunchLink { get; set; } = "";
    /// <summary>A link was opened while the game runs.</summary>
    public Listeners<string> Activated { get; } = new();

    /// <summary>Tells links of the game from anything else that is given to the program.</summary>
    public static bool IsOwn(string link) =>
        link.Length <= LongestLink
            && link.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase)
            && Uri.TryCreate(link, UriKind.Absolute, out var address)
            && address.Host != "";
}
