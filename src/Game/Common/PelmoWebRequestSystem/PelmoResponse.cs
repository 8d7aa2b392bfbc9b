namespace Common.PelmoWebRequestSystem;

/// <summary>What one attempt brought.</summary>
public sealed class PelmoResponse<T>(T? obj, int tries, bool success)
{
    public T? Dto => obj;
    /// <summary>Attempts before this one.</summary>
    public int Tries => tries;
    /// <summary>An answer of success arrived, whatever its body holds.</summary>
    public bool Success => success;
}
