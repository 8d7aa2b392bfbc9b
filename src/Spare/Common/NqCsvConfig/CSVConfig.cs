using Newtonsoft.Json;

namespace Common.NqCsvConfig;

/// <summary>Where a table comes from, and under which folder and name a download of it is kept.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class CSVDownloadInfo(string key, string downloadUrl, string storagePath)
{
    private string m_Key = key;
    private string m_DownloadUrl = downloadUrl;
    private string m_StoragePath = storagePath;

    public string Key => m_Key;
    public string DownloadUrl => m_DownloadUrl;
    public string StoragePath => m_StoragePath;
}

/// <summary>The tables that a developer can download.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class CSVConfig
{
    private List<CSVDownloadInfo> m_Items = [];

    public static CSVConfig? LoadInstance() => ShippedFiles.Current is var files && files.Find(AssetKind.Text, nameof(CSVConfig)) is { } file
        ? new Balance.BalanceJsonReader().Deserialize<CSVConfig>(files.ReadText(file)).Object
        : null;

    public IReadOnlyList<CSVDownloadInfo> Items => m_Items;
    public CSVDownloadInfo? GetItem(string key) => m_Items.Find(item => item.Key == key);
    public void UpdateAll() => CSVDownloader.UpdateAllAssets(m_Items);
}
