using Common.Balance;

namespace App.Core.Segmentation.Payment;

/// <summary>Segments by what the player has paid.</summary>
[Controller]
public sealed class PaymentService : ISegmentationService
{
    private const string OneTimeBuy = "one_time_buy";
    private const string AllSpent = "all_spent";
    private const string PaymentSegmentationKey = "PaymentSegmentation";
    private const string PaymentSegmentKey = "payment_segment";

    private PaymentSegmentationDto? m_PaymentSegmentationDto;
    private SegmentData? m_SegmentData;
    private IEventManager m_EventManager = null!;

    public string GetResourceKey() => PaymentSegmentationKey;
    public string GetSegmentKey() => PaymentSegmentKey;
    public void SetSegmentData(SegmentData segmentData) => m_SegmentData = segmentData;

    public void Init(IBalanceReader balanceReader, string json, IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_PaymentSegmentationDto = balanceReader.Deserialize<PaymentSegmentationDto>(json, PaymentSegmentationKey).Object;
        if (m_PaymentSegmentationDto == null) Log.Error(null, "PaymentSegmentation is failed to read");
    }

    public SegmentData CreateDefaultData() => new()
    {
        Key = PaymentSegmentKey,
        Properties = [new PropertyData { Key = OneTimeBuy }, new PropertyData { Key = AllSpent }],
    };

    public string GetSegment()
    {
        if (m_SegmentData?.Properties is not { } properties)
        {
            Log.Error(null, "set segment data in Payment service before get segment");
            return "";
        }
        if (m_PaymentSegmentationDto == null) return "";
        var values = new Dictionary<string, double>();
        foreach (var property in properties) values[property.Key] = property.Value;
        return PaymentSegmentation.GetSegment(m_PaymentSegmentationDto, values);
    }

    public void AddOneTimeBuy(double value)
    {
        if (m_SegmentData?.Properties is not { } properties)
        {
            Log.Error(null, "set segment data in payment service before set new values");
            return;
        }
        foreach (var property in properties)
            if (property.Key == OneTimeBuy) property.Value = Math.Max(property.Value, value);
            else if (property.Key == AllSpent) property.Value += value;
        m_EventManager.TriggerEvent<UpdateSegmentsSignal>();
    }
}
