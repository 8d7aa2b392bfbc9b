using Newtonsoft.Json;

namespace App.Core.InstantIncome;

/// The configuration "InstantIncomeConfig".
public sealed class InstantIncomeDto
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    /// Seconds of income that are paid at once.
    [JsonProperty("time")] public long Time { get; private set; }
}
