using Common.Config.Parsing;

namespace Common.Config.Reader;

public interface IConfigReader;

/// <summary>Gives each parsed configuration, which it reads once.</summary>
[Controller(InitMethod = nameof(Init))]
public sealed class ConfigReader : IConfigReader
{
    [Inject] private List<IConfigParser> m_InjectedParsers = null!;
    private Dictionary<Type, IConfigParser> m_Parsers = [];
    private readonly Dictionary<Type, IConfig> m_Configs = [];

    public ConfigReader() { }
    internal ConfigReader(params List<IConfigParser> parsers) => m_InjectedParsers = parsers;

    public void Init() => m_Parsers = m_InjectedParsers.ToDictionary(parser => parser.GetConfigType());

    public Result<TConfig> GetConfig<TConfig>() where TConfig : class, IConfig
    {
        if (m_Configs.TryGetValue(typeof(TConfig), out var known)) return new((TConfig)known, true);

        var parser = m_Parsers[typeof(TConfig)];
        var text = LoadConfig(parser.GetConfigName());
        if (!text.IsExist)
        {
            Log.Error(null, "Не смог загрузить конфиг");
            return default;
        }
        if (parser.Parse(text.Object).Object is not TConfig config) return default;
        m_Configs[typeof(TConfig)] = config;
        return new(config, true);
    }

    public Result<string> LoadConfig(string path)
    {
        if (LoadFromResources(path) is { } text) return new(text, true);
        Log.Error(null, $"Не смог загрузить конфиг по пути [{path}]");
        return default;
    }

    private static string? LoadFromResources(string path)
    {
        var files = ShippedFiles.Current;
        return files.Find(AssetKind.Text, Path.GetFileName(path)) is { } file ? files.ReadText(file) : null;
    }
}
