using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;

namespace Common.Configurators;

/// Serializers and the asset loader.
[Configurator]
public sealed class MainConfigurator
{
    /// An asset that nobody needs any more is kept this long, in seconds, in case someone does.
    private const double UnusedAssetsStay = 10;

    [Bean] public ISerializer GetSerializer() => new JsonMemorySerializer(new StubEncoder());
    [Bean] public IFileSerializer GetFileSerializer() => new JsonFileSerializer();
    [Bean] public AssetLoader GetAssetLoader() => new(new CommonDestroyStrategy(), new TimeUnloadStrategy(UnusedAssetsStay), new SimpleContextUnloader());
}
