using System.Collections;
using Common.Platform;

namespace Common.AssetBundleService;

/// <summary>Fetches files from the bundle server.</summary>
internal static class ContentLoader
{
    /// <summary>Tries twice, the second time for longer. `use` takes the file and tells what is wrong with it; nothing wrong ends the download.</summary>
    public static IEnumerator Load(string url, string name, Func<WebRequest, string> use, Action<float>? onProgress = null)
    {
        for (var attempt = 1; attempt <= AssetBundleConstants.MaxTries; attempt++)
        {
            var request = WebRequest.Get(url, AssetBundleConstants.Timeout * attempt).Send();
            while (!request.IsFinished)
            {
                onProgress?.Invoke(request.Progress);
                yield return null;
            }
            var error = request.IsSuccess ? use(request) : request.Error;
            if (error == "") yield break;
            Log.Error(null, $"Error [{error}] while downloading [{name}] try: {attempt}");
            if (attempt == AssetBundleConstants.MaxTries) Log.Error(null, $"Total error [{error}] while downloading [{name}]");
        }
    }
}
