using Newtonsoft.Json;

namespace App.Core.AssetBundles.Data;

/// <summary>The developer's choice of bundles.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AssetBundleData : IData
{
    /// <summary>Whether test bundles are asked for, from the next start on.</summary>
    public bool IsTestModeEnabled { get; set; }
}
