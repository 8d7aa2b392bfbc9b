using System.Text;
using Common.AssetBundleService;
using Newtonsoft.Json;

namespace Common.Platform;

/// <summary>Answers for the maker's servers from inside the process, out of the files that the game ships.</summary>
public sealed class EmbeddedServices : IWebTransport
{
    public Task<WebAnswer> Send(WebRequest request, CancellationToken stop)
    {
        var path = new Uri(request.Url).AbsolutePath;
        var data = path switch
        {
            "/api/time" => Runtime.Current.Host.UtcNow.ToUnixTimeSeconds().ToString(),
            "/geoip" => $$"""{"countryCode":{{JsonConvert.ToString(Runtime.Current.Host.Region)}}}""",
            "/api/calendar" => "[]",
            _ when path.StartsWith("/api/manifest/") => Shipped("VersionManifest.json"),
            _ when path.StartsWith("/api/bundles/") => Shipped("BundleManifest.json"),
            _ when path.EndsWith("/segments") => LiveOps(),
            _ => null,
        };
        return Task.FromResult(data == null
            ? new WebAnswer(404, [])
            : new WebAnswer(200, Encoding.UTF8.GetBytes($$"""{"status":"0","error":"","data":{{data}}}""")));
    }

    private static string? Shipped(string manifest) =>
        StreamingAssetsService.GetStreamingPath(manifest) is var path && File.Exists(path) ? File.ReadAllText(path) : null;

    /// <summary>An entry for each file in the features' `Content/LiveOps` folders.</summary>
    private static string LiveOps()
    {
        var entries = from file in ShippedFiles.Current.In("LiveOps")
                      select $"{JsonConvert.ToString(KeyOf(Path.GetFileNameWithoutExtension(file)))}:{File.ReadAllText(file)}";
        return $"{{{string.Join(',', entries)}}}";
    }

    // The one entry whose name differs from its file's.
    private static string KeyOf(string file) => file == "MoneyRefs" ? "moneyrefs" : file;
}
