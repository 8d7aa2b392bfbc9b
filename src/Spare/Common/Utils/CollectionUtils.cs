namespace Common.Utils;

public static class CollectionUtils
{
    public static void Shuffle<T>(IList<T> list)
    {
        var random = Runtime.NewRandom();
        for (var n = list.Count; n > 1; n--)
        {
            var k = random.Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}
