namespace Common.Config
{
    /// What a parser made of a configuration text.
    public interface IConfig;
}

namespace Common.Config.Parsing
{
    /// Turns one shipped text into one kind of configuration.
    public interface IConfigParser
    {
        /// The address of the text.
        string GetConfigName();
        Type GetConfigType();
        Result<IConfig> Parse(string config);
    }
}
