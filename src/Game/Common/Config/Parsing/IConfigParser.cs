namespace Common.Config
{
    /// <summary>What a parser made of a configuration text.</summary>
    public interface IConfig;
}

namespace Common.Config.Parsing
{
    /// <summary>Turns one shipped text into one kind of configuration.</summary>
    public interface IConfigParser
    {
        /// <summary>The address of the text.</summary>
        string GetConfigName();
        Type GetConfigType();
        Result<IConfig> Parse(string config);
    }
}
