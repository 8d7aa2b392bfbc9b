using Newtonsoft.Json;

namespace App.Core.ServerTime.Runtime;

/// How the maker's servers answer.
public abstract class DefaultServerJson<T>
{
    [JsonProperty("status")] private string? Status { get; set; }
    [JsonProperty("error")] public string? Error { get; private set; }
    [JsonProperty("data")] public T? Data { get; private set; }

    public virtual bool GetStatus(out int value) => int.TryParse(Status, out value);
    public bool ValidateStatus() => GetStatus(out var status) && status == 0;
}

/// The server's time in Unix seconds.
public sealed class ServerTimeDto : DefaultServerJson<long>;
