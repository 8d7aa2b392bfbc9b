namespace Common.AssetBundleService;

/// <summary>Shows how far a download has come.</summary>
public sealed class DownloadView : Component
{
    private readonly Slider m_ProgressSlider;

    public DownloadView() => Node.Holding(Kit.Bar(out m_ProgressSlider, Look.VioletFill).Fills());

    /// <summary>Shows the progress, from 0 to 1.</summary>
    public void ChangeValue(float progress) => m_ProgressSlider.Value = progress;
}
