namespace Common.Platform;

/// <summary>The system's own dialog for a rating in its store.</summary>
public interface IReviewDialog
{
    /// <summary>Gets ready for `Show`; fails with the reason.</summary>
    Task Prepare();
    /// <summary>False where there is no such dialog.</summary>
    Task<bool> Show();
}

/// <summary>A desktop has none.</summary>
public sealed class NoReviewDialog : IReviewDialog
{
    public Task Prepare() => Task.CompletedTask;
    public Task<bool> Show() => Task.FromResult(false);
}
