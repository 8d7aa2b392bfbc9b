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
