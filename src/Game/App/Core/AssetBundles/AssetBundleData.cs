using Newtonsoft.Json;

namespace App.Core.AssetBundles.Data;

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AssetBundleData : IData
{
    private bool m_IsTestModeEnabled;

    /// Whether test bundles are asked for, from the next start on.
    public bool IsTestModeEnabled { get => m_IsTestModeEnabled; set => m_IsTestModeEnabled = value; }

    public string Name() => nameof(AssetBundleData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}
