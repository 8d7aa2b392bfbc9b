using System.Diagnostics.CodeAnalysis;
using Common.Balance;
using Common.ZemtarLiveOps;

namespace Common.Config;

/// <summary>The one way in which features read their configuration. Every call gives a new record.</summary>
[Controller]
public sealed class ConfigLoader
{
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IBalanceReader m_BalanceReader = null!;
    [Inject] private ZemtarLiveOpsContainer m_ZemtarLiveOpsContainer = null!;

    /// <summary>The shipped file `KEY.json`.</summary>
    public bool LoadConfig<T>(string key, [NotNullWhen(true)] out T? result)
    {
        var asset = m_AssetLoader.LoadSync<TextAsset>(key);
        var record = asset.IsExist ? m_BalanceReader.Deserialize<T>(asset.Object.Text, key) : default;
        if (!asset.IsExist) Log.Error(null, $"[Config Loader] Config {key} does not exist");
        else if (!record.IsExist) Log.Error(null, $"[Config Loader] Error parsing config {key}");
        m_AssetLoader.UnloadAsset(key);
        result = record.Object;
        return record.IsExist;
    }

    /// <summary>What the live-ops server says, else the shipped file. `isUsable` keeps an entry away that the feature cannot work with.</summary>
    public bool LoadLiveOpsConfig<T>(string key, [NotNullWhen(true)] out T? result, Predicate<T>? isUsable = null) =>
        LoadLiveOpsConfig(key, out result, out _, isUsable);

    /// <summary>`success` tells whether the record came from the live-ops server.</summary>
    public bool LoadLiveOpsConfig<T>(string key, [NotNullWhen(true)] out T? result, out bool success, Predicate<T>? isUsable = null)
    {
        var entry = m_ZemtarLiveOpsContainer.Get(key, isUsable);
        success = entry.IsExist;
        if (!success) return LoadConfig(key, out result);
        result = entry.Object!;
        return true;
    }
}
