namespace Common.AssetBundleService;

/// Shows how far a download has come.
public sealed class DownloadView : Component
{
    private readonly Slider m_ProgressSlider;

    public DownloadView() => Node.Holding(Kit.Bar(out m_ProgressSlider, Look.VioletFill).Fills());

    /// 0 to 1.
    public void ChangeValue(float progress) => m_ProgressSlider.Value = progress;
}
