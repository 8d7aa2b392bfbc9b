using Newtonsoft.Json;

namespace Common.Purchaser;

/// <summary>The game's own name of a product: its group and a number in it.</summary>
public readonly record struct InappKey([property: JsonProperty("id")] int ID, [property: JsonProperty("type")] string Type)
{
    public override string ToString() => $"{Type}{ID}";
}
