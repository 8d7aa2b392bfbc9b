using System.Collections;
using Common.Internet;
using Common.Platform;
using Common.Serialization.Encoder;
using Common.Serialization.Json;

namespace Common.AssetBundleService;

public sealed class VersionManifestLoader() : ManifestLoader<VersionManifestDto>("VersionManifest.json", AssetBundleConstants.ManifestApi);

public sealed class BundleManifestLoader() : ManifestLoader<BundleManifestDto>("BundleManifest.json", AssetBundleConstants.BundleApi);

/// <summary>Gets a manifest from the server, and keeps a copy of it.</summary>
public abstract class ManifestLoader<T>(string fileName, string api) where T : class
{
    private readonly string m_SavedCopy = Path.Combine(Runtime.Current.Host.DataFolder, fileName);
    private readonly JsonMemorySerializer m_Answers = new(new StubEncoder());
    private readonly JsonFileSerializer m_Files = new();

    public T? ReadShipped() => m_Files.Load<T>(StreamingAssetsService.GetStreamingPath(fileName)).Object;
    private string LogName => $"[{GetType().Name}]";

    public T? ReadSaved()
    {
        var read = m_Files.Load<T>(m_SavedCopy);
        if (read.Object == null) Log.Error(null, $"Error in parsing json from file{(read.IsExist ? ". Its empty or not exist!" : "")}");
        return read.Object;
    }

    /// <summary>Calls back exactly once, with nothing when the server gave none.</summary>
    public IEnumerator DownloadManifest(string version, bool isTesting, Action<T?> onDone)
    {
        T? manifest = null;
        if (NoInternetController.HasInternet)
        {
            var address = $"{AssetBundleConstants.ServerUrl}/{api}/{AppInfo.Identifier}/{PlatformHelper.GetPlatformName()}/{version}";
            Log.Info(null, $"{LogName} Download from: {address}");
            if (api == AssetBundleConstants.BundleApi) Log.Info(null, $"{LogName} download testing bundles: {isTesting}");
            var query = $"{AssetBundleConstants.CohortParam}=&{AssetBundleConstants.TestParam}={(isTesting ? 1 : 0)}";
            yield return ContentLoader.Load($"{address}?{query}", address, answer =>
            {
                manifest = Accept(answer.Text);
                return "";
            });
        }
        onDone(manifest);
    }

    /// <summary>A manifest with content is saved even when the server calls it an error: without a better one it will do.</summary>
    private T? Accept(string text)
    {
        var response = m_Answers.Load<ServerResponse<T>>(text, typeof(ServerResponse<T>)).Object;
        Log.Info(null, $"{LogName} response: status = {response?.Status} error = {response?.Error}");
        if (response?.Data == null)
        {
            Log.Error(null, $"{LogName} No Manifest found on server.");
            return null;
        }
        if (response.Data is ICollection { Count: 0 }) Log.Error(null, $"{LogName} Empty manifest ");
        else Log.Info(null, $"{LogName} Manifests downloaded ");
        // A manifest that cannot be saved still serves this run.
        m_Files.Save(response.Data, m_SavedCopy);
        return response.ValidateStatus() ? response.Data : null;
    }
}
