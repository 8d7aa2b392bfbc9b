namespace App.Core.Segmentation;

/// <summary>The player's segments, as they are told to the live-ops service.</summary>
[Controller]
public sealed class SegmentsContainer
{
    private readonly List<string> m_SegmentsToLiveops = [];

    /// <summary>Set with every change, cleared when the segments have been passed on to the server.</summary>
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
