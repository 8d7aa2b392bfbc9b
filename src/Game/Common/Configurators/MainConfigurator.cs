using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Common.SupportMail;
using OrvexPlugins.LiveOps;

namespace Common.Configurators;

/// <summary>Serializers, the asset loader and the live-ops presenter.</summary>
[Configurator]
public sealed class MainConfigurator
{
    /// <summary>Seconds for which an unused asset is kept, in case a feature asks for it again.</summary>
    private const double UnusedAssetsStay = 10;
    private const string PresenterAppName = "com.quorvi.test";

    [Bean] public ISerializer GetSerializer() => new JsonMemorySerializer(new StubEncoder());
    [Bean] public IFileSerializer GetFileSerializer() => new JsonFileSerializer();
    [Bean] public AssetLoader GetAssetLoader() => new(new CommonDestroyStrategy(), new TimeUnloadStrategy(UnusedAssetsStay), new SimpleContextUnloader());

    [Bean]
    public ILiveOpsPresenter GetLiveOpsPresenter()
    {
        var beans = ApplicationContext.GetContext()!;
        return new LiveOpsController(new LiveOpsSettings
        {
            CacheManager = beans.GetBean<SimpleLiveOpsCacheManager>(),
            LiveOpsRequestObjectFactory = new SampleLiveOpsRequestObjectFactory(beans.GetBean<IUserIdController>()),
            UrlBuilder = new DefaultLiveOpsUrlBuilder(PresenterAppName),
        });
    }
}
