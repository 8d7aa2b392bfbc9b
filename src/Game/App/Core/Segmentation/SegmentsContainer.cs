namespace App.Core.Segmentation;

/// The player's segments, as they are told to the live-ops service.
[Controller]
public sealed class SegmentsContainer
{
    private readonly List<string> m_SegmentsToLiveops = [];

    /// Set with every change, cleared by whoever has passed the segments on.
    public bool WasChanged { get; set; }

    public IReadOnlyList<string> GetSegments() => m_SegmentsToLiveops;

    public void AddSegment(string segment)
    {
        m_SegmentsToLiveops.Add(segment);
        WasChanged = true;
    }

    public void ClearSegments()
    {
        m_SegmentsToLiveops.Clear();
        WasChanged = true;
    }
}
