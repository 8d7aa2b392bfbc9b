using Newtonsoft.Json;

namespace Common.PelmoWebRequestSystem;

/// What one attempt brought.
public sealed class PelmoResponse<T>(T? obj, int tries, bool success)
{
    public T? Dto => obj;
    /// 0 for the first attempt.
    public int Tries => tries;
    /// An answer of success arrived, whatever its body holds.
    public bool Success => success;
}

/// The envelope in which the maker's servers answer.
public sealed class Response<T>
{
    [JsonProperty("status")] private string? m_Status = null;
    [JsonProperty("error")] private string? m_Error = null;
    [JsonProperty("data")] private T? m_Data = default;

    public string? Status => m_Status;
    public string? Error => m_Error;
    public T? Data => m_Data;
    public bool HasError => !string.IsNullOrEmpty(m_Error);
}
