namespace Common.Purchaser;

public interface IPurchaserConfig
{
    /// <summary>An unknown key gives the empty entry.</summary>
    InappInfo GetInfo(InappKey key);
    InappInfo GetInfo(string productId);
    List<InappInfo> InfoList { get; set; }
}

/// <summary>The catalogue: products by the game's key and by the store's id. The first of two namesakes counts.</summary>
public sealed class PurchaseConfig : IPurchaserConfig, IConfig
{
    private readonly Dictionary<InappKey, InappInfo> m_ByKey = [];
    private readonly Dictionary<string, InappInfo> m_ByProductId = [];

    public PurchaseConfig(List<InappInfo> infoList)
    {
        InfoList = infoList;
        foreach (var info in infoList)
        {
            if (!m_ByKey.TryAdd(info.Key, info)) Log.Error(null, $"Duplicate InappKey [{info.Key}]");
            if (!m_ByProductId.TryAdd(info.ProductId, info)) Log.Error(null, $"Duplicate productId [{info.ProductId}]");
        }
    }

    public List<InappInfo> InfoList { get; set; }

    public InappInfo GetInfo(InappKey key) => m_ByKey.TryGetValue(key, out var info) ? info : Missing(key);
    public InappInfo GetInfo(string productId) => m_ByProductId.TryGetValue(productId, out var info) ? info : Missing(productId);

    private static InappInfo Missing(object key)
    {
        Log.Error(null, $"Does not find inapp with key [{key}]");
        return new InappInfo(default, default, 0, "", "");
    }
}
