using App.Core.Income;
using Xunit;

namespace Game.Tests;

public class WrongClocksTests
{
    private const int Hour = 3600, Day = 24 * Hour;
    private const long Birth = 1_790_000_000;
    private static readonly int[] s_wrong = [-365 * Day, -10 * Day, -Day, -3 * Hour, -Hour, Hour, 3 * Hour, Day, 5 * Day];

    /// <summary>Up to three starts with clocks that are wrong, each by another time, with and without a right one between them; then ordinary days.</summary>
    [Fact]
    public void Whatever_the_clock_showed_each_second_is_paid_once()
    {
        for (var seed = 0; seed < 3000; seed++)
        {
            var random = new Random(seed);
            var clocks = new List<int>();
            for (var wrong = random.Next(1, 4); wrong > 0; wrong--)
            {
                clocks.Add(s_wrong[random.Next(s_wrong.Length)]);
                if (random.Next(2) == 0) clocks.Add(0);
            }
            var (data, time, paid) = (new IncomeData(), Birth, 0L);
            data.SetPaid(time);
            foreach (var clock in clocks.Concat(new int[40]))
            {
                time += random.Next(Hour, 12 * Hour);
                paid += time + clock - data.TakeStartOfUnpaid(time + clock);
                data.SetPaid(time + clock);
                time += IncomeController.Delay;
                paid += IncomeController.Delay;
                data.SetPaid(time + clock);
            }
            var passed = time - Birth;
            Assert.True(paid == passed, $"clocks wrong by {string.Join(", ", clocks.Select(clock => clock / Hour))} hours: {paid} seconds paid for {passed}");
        }
    }
}
