using Newtonsoft.Json;

namespace Common.Purchaser;

/// The game's own name of a product: its group and a number in it.
public readonly record struct InappKey([property: JsonProperty("id")] int ID, [property: JsonProperty("type")] string Type)
{
    public override string ToString() => $"{Type}{ID}";
}
