namespace App.Core.Segmentation.Payment;

/// <summary>Chooses the segment for a player's values.</summary>
public static class PaymentSegmentation
{
    private const string Max = "max";

    /// <summary>Empty when the configuration cannot tell.</summary>
    public static string GetSegment(PaymentSegmentationDto dto, IReadOnlyDictionary<string, double> values)
    {
        if (dto.Segments.Count == 0)
        {
            Log.Error(null, "empty");
            return "";
        }
        if (GetSegmentWithKey(dto, Max) is not { } top)
        {
            Log.Error(null, "segmentation dto doesnt have max property, so it's wrong type of dto. Segmentation Failed ");
            return "";
        }
        var others = dto.Segments.Where(segment => segment != top && IsUsable(segment, values)).OrderBy(segment => segment.Properties[0].Value);
        return (others.FirstOrDefault(segment => !segment.Properties.All(x => values[x.Key] > x.Value)) ?? top).Id;
    }

    private static SegmentDto? GetSegmentWithKey(PaymentSegmentationDto dto, string key) => dto.Segments[^1].Id == key
        ? dto.Segments[^1]
        : dto.Segments.FirstOrDefault(segment => segment.Properties.Any(property => property.Key == key));

    private static bool IsUsable(SegmentDto segment, IReadOnlyDictionary<string, double> values)
    {
        if (segment.Properties.Count > 0 && segment.Properties.All(x => values.ContainsKey(x.Key))) return true;
        Log.Error(null, $"segment {segment.Id} has no limits, or unknown ones");
        return false;
    }
}
