using App.Core.Segmentation.Payment;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public class PaymentSegmentationTests
{
    private const string Limits = """
        {"id":"middle","properties":[{"key":"one_time_buy","value":5},{"key":"all_spent","value":10}]},
        {"id":"free","properties":[{"key":"one_time_buy","value":0},{"key":"all_spent","value":0}]},
        {"id":"broken","properties":[{"key":"height","value":1}]},{"id":"empty"}
        """;
    private const string Top = """{"id":"max","properties":[{"key":"max","value":0}]}""";

    [Theory]
    [InlineData(0, 0, "free")]
    [InlineData(1, 1, "middle")]
    [InlineData(5, 100, "middle")]
    [InlineData(6, 10, "middle")]
    [InlineData(6, 11, "max")]
    public void The_first_limits_that_are_not_exceeded_decide(double largest, double sum, string segment)
    {
        Assert.Equal(segment, Choose($"{Limits},{Top}", largest, sum));
        Assert.Equal(segment, Choose($"{Top},{Limits}", largest, sum));
    }

    [Fact]
    public void Without_a_top_there_is_no_segment()
    {
        Assert.Equal("", Choose(Limits, 1, 1));
        Assert.Equal("", Choose("", 1, 1));
    }

    private static string Choose(string segments, double largest, double sum) => PaymentSegmentation.GetSegment(
        JsonConvert.DeserializeObject<PaymentSegmentationDto>($$"""{"segments":[{{segments}}]}""")!,
        new Dictionary<string, double> { ["one_time_buy"] = largest, ["all_spent"] = sum });
}
