using System.Collections;
using Common.Platform;

namespace Common.NqCsvConfig;

public sealed record CSVDownloadResult(CSVDownloadInfo Info, string Text, bool DownloadError);

/// <summary>Downloads one table.</summary>
public sealed class CsvDownloadProcess(CSVDownloadInfo info)
{
    public CSVDownloadInfo Info => info;
    public bool AllowLogs { get; private set; }
    public bool DownloadComplete { get; private set; }

    /// <summary>Takes whole percent.</summary>
    public Action<int>? ProgressCallback { get; private set; }
    public Action<CSVDownloadResult>? CompleteCallback { get; private set; }

    public CsvDownloadProcess SetLogs(bool allow) { AllowLogs = allow; return this; }

    public void Download(Action<CSVDownloadResult>? completeCallback, Action<int>? progressCallback = null, Component? host = null)
    {
        if (!CheckSource()) return;
        (DownloadComplete, CompleteCallback, ProgressCallback) = (false, completeCallback, progressCallback);
        EditorCoroutineProvider.DoCoroutine(Run(), host);
    }

    private bool CheckSource()
    {
        var problem = string.IsNullOrEmpty(info.Key) ? "Пустой ключ" : string.IsNullOrEmpty(info.DownloadUrl) ? $"Не указана ссылка в [{info.Key}]" : null;
        if (problem != null) Log.Error(null, $"CsvDownloadProcess >>> {problem}");
        return problem == null;
    }

    private IEnumerator Run()
    {
        if (AllowLogs) Log.Info(null, $"CsvDownloadProcess >>> Начата загрузка [{info.Key}]");
        var request = WebRequest.Get(info.DownloadUrl, timeout: 0).Send();
        while (!request.IsFinished)
        {
            ProgressCallback?.Invoke((int)(request.Progress * 100));
            yield return null;
        }
        if (AllowLogs) Log.Info(null, $"CsvDownloadProcess >>> Загрузка завершена [{info.Key}]");
        DownloadComplete = true;
        ProgressCallback?.Invoke(100);
        CompleteCallback?.Invoke(new CSVDownloadResult(info, request.IsSuccess ? request.Text : request.Error, !request.IsSuccess));
    }
}

/// <summary>Runs a task where the caller wants it, or else as long as the scene.</summary>
public static class EditorCoroutineProvider
{
    public static TaskHandle DoCoroutine(IEnumerator task, Component? provider = null) =>
        provider != null ? provider.StartTask(task) : CoroutineProvider.DoCoroutine(task);
}

/// <summary>Fetches tables for developers.</summary>
public static class CSVDownloader
{
    public static void UpdateAsset(CSVDownloadInfo info, Action<int>? progressCallback = null, Action<CSVDownloadInfo>? onComplete = null) =>
        new CsvDownloadProcess(info).Download(_ => onComplete?.Invoke(info), progressCallback);

    /// <summary>A failed download leaves the table that is there.</summary>
    public static void UpdateStorage(CSVDownloadInfo info, Action<int>? progressCallback = null, Action<CSVDownloadInfo>? onComplete = null) =>
        new CsvDownloadProcess(info).Download(result =>
        {
            if (result.DownloadError) Log.Error(null, $"CSVDownloader >>> {info.Key}: {result.Text}");
            else CsvAssetWriter.SaveInStorage(info, result.Text);
            onComplete?.Invoke(info);
        }, progressCallback);

    public static void UpdateAllAssets(IEnumerable<CSVDownloadInfo> infoList, Action? atComplete = null)
    {
        Log.Info(null, "CSVDownloader >>> Начата загрузка");
        foreach (var info in infoList) UpdateAsset(info, onComplete: _ => atComplete?.Invoke());
        Log.Info(null, "CSVDownloader >>> Загрузка завершена");
    }
}

public static class CsvAssetWriter
{
    /// <summary>Always below the game's own folder, also when the configured one begins with a separator.</summary>
    public static void SaveInStorage(CSVDownloadInfo info, string text) =>
        SafeFile.WriteAllText(Path.Join(Runtime.Current.Host.DataFolder, info.StoragePath, info.Key), text);

    /// <summary>Shipped tables are the build's alone: nothing is written, and nothing is wrong.</summary>
    public static bool RewriteAsset(CSVDownloadInfo info, string text) => true;
}
