using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>Finds a side for the name of each city, so that no name covers another one or a marker.</summary>
public static class NamePlaces
{
    private const float Gap = 4;
    /// <summary>The distance between the edges of the land and of the screen.</summary>
    private const float Beside = 36;

    /// <summary>
    /// Answers where the middle of each name stands, seen from its city. A marker stands on its city, as wide and high as told. Something else may be `taken`.
    /// </summary>
    public static Vector2[] Find(Vector2[] cities, Vector2[] names, Vector2 marker, float mapWidth, Rect? taken = null)
    {
        var markers = cities.Select(city => new Rect(city.X - marker.X / 2, city.Y, marker.X, marker.Y)).ToList();
        if (taken is { } other) markers.Add(other);
        var (tried, best, least) = (new Vector2[cities.Length], new Vector2[cities.Length], float.PositiveInfinity);
        Try(0, 0);
        return best;

        void Try(int i, float cost)
        {
            if (cost >= least) return;
            if (i == cities.Length)
            {
                least = cost;
                tried.CopyTo(best, 0);
                return;
            }
            // Right, left, below, above: the first of equally good ones.
            var (beside, up) = ((marker.X + names[i].X) / 2 + Gap, marker.Y * 0.58f);
            Vector2[] sides = [new(beside, up), new(-beside, up), new(0, -names[i].Y / 2 - Gap), new(0, marker.Y + names[i].Y / 2 + Gap)];
            for (var side = 0; side < sides.Length; side++)
            {
                tried[i] = sides[side];
                var box = Box(i);
                var outside = MathF.Max(0, -Beside - box.XMin) + MathF.Max(0, box.XMax - mapWidth - Beside);
                Try(i + 1, cost + side * 0.01f + outside * box.Height + markers.Sum(other => Overlap(box, other)) + Enumerable.Range(0, i).Sum(
                    other => Overlap(box, Box(other))));
            }
        }

        Rect Box(int i) => new(cities[i].X + tried[i].X - names[i].X / 2, cities[i].Y + tried[i].Y - names[i].Y / 2, names[i].X, names[i].Y);
    }

    private static float Overlap(Rect a, Rect b) =>
        MathF.Max(0, MathF.Min(a.XMax, b.XMax) - MathF.Max(a.XMin, b.XMin)) * MathF.Max(0, MathF.Min(a.YMax, b.YMax) - MathF.Max(a.YMin, b.YMin));
}
