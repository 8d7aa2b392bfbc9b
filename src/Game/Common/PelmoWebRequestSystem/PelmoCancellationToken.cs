namespace Common.PelmoWebRequestSystem;

public sealed class PelmoCancellationToken
{
    private bool m_IsCancelled;

    public bool IsCancelled() => m_IsCancelled;
    public void Cancel() => m_IsCancelled = true;
}
