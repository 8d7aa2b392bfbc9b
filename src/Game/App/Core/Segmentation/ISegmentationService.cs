using Common.Balance;

namespace App.Core.Segmentation;

/// <summary>Raised when a value of the player has changed, and with it perhaps the segment.</summary>
public sealed class UpdateSegmentsSignal;

/// <summary>Puts the player into one of its segments.</summary>
public interface ISegmentationService
{
    void Init(IBalanceReader balanceReader, string json, IEventManager eventManager);
    /// <summary>The values it reads and changes are those in the saved record.</summary>
    void SetSegmentData(SegmentData segmentData);
    /// <summary>The shipped file with the limits between the segments.</summary>
    string GetResourceKey();
    string GetSegmentKey();
    string GetSegment();
    SegmentData CreateDefaultData();
}
