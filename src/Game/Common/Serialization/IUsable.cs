using Newtonsoft.Json;

namespace Common.Serialization;

/// <summary>An entry of a configuration's list that knows whether the game can work with it. If not, it counts as unreadable.</summary>
public interface IUsable
{
    [JsonIgnore] bool IsUsable { get; }
}
