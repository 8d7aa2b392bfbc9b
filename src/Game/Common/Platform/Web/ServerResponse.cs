using System.Globalization;
using Newtonsoft.Json;

namespace Common.Platform;

/// <summary>The envelope in which the maker's servers answer.</summary>
public sealed class ServerResponse<T>
{
    [JsonProperty("status")] public string? Status { get; private set; }
    [JsonProperty("error")] public string? Error { get; private set; }
    [JsonProperty("data")] public T? Data { get; private set; }

    public bool HasError => !string.IsNullOrEmpty(Error);
    /// <summary>The status is 0. Not every service means something by it.</summary>
    public bool ValidateStatus() => int.TryParse(Status, NumberStyles.Any, CultureInfo.InvariantCulture, out var status) && status == 0;
}
