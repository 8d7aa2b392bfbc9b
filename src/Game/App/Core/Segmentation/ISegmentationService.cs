using Common.Balance;

namespace App.Core.Segmentation;

/// After a player's value has changed, and with it perhaps his segment.
public sealed class UpdateSegmentsSignal;

/// Puts the player into one of its segments.
public interface ISegmentationService
{
    void Init(IBalanceReader balanceReader, string json, IEventManager eventManager);
    /// The values it reads and changes are those in the saved record.
    void SetSegmentData(SegmentData segmentData);
    /// The shipped file with the limits between the segments.
    string GetResourceKey();
    string GetSegmentKey();
    string GetSegment();
    SegmentData CreateDefaultData();
}
