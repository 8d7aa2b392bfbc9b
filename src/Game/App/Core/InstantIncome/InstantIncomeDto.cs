using Newtonsoft.Json;

namespace App.Core.InstantIncome;

/// <summary>The configuration "InstantIncomeConfig".</summary>
public sealed class InstantIncomeDto
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    /// <summary>Seconds of income that are paid at once.</summary>
    [JsonProperty("time")] public long Time { get; private set; }
}
