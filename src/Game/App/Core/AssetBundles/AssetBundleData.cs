using Newtonsoft.Json;

namespace App.Core.AssetBundles.Data;

/// The developer's choice of bundles.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AssetBundleData : IData
{
    /// Whether test bundles are asked for, from the next start on.
    public bool IsTestModeEnabled { get; set; }
}
