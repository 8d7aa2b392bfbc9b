using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The houses of the businesses: in the street, in their cards, in the heads of their windows.</summary>
public static class Houses
{
    private const int FloorHeight = 80, Floors = 3;
    /// <summary>The levels that bring a sign, flowers, something outside, a lamp; and the one that brings the second floor.</summary>
    private static readonly int[] s_levelsOfAdditions = [2, 4, 6, 9];
    private const int LevelOfFloor = 8;

    /// <summary>`share` is how far the business has come, from 0 to 1: the second floor comes at a third, the third one at two thirds.</summary>
    public static Sprite? Of(Sprite? house, float share, bool isDark = false, bool isBuilding = false) =>
        Of(house, (int)(Floors * share), 0, isDark, isBuilding);

    /// <summary>A house with levels, counted from 1, gets something new sooner.</summary>
    public static Sprite? OfLevel(Sprite? house, int level, float share, bool isDark, bool isBuilding) =>
        Of(house, level < LevelOfFloor ? 0 : Math.Max(1, (int)(Floors * share)), s_levelsOfAdditions.Count(from => level >= from), isDark, isBuilding);

    private static Sprite? Of(Sprite? house, int newFloors, int additions, bool isDark, bool isBuilding)
    {
        if (house is not DrawingSprite drawing) return house;
        var sunk = FloorHeight * Math.Max(0, Floors - 1 - newFloors);
        var grown = drawing.With(recipe => recipe with { Sunk = sunk, Additions = (1 << additions) - 1, IsDark = isDark });
        return isBuilding && AssetCatalog.Picture("street-crane") is DrawingSprite crane && AssetCatalog.Picture("street-scaffold") is DrawingSprite scaffold
            ? grown.Between(AsHigh(crane), AsHigh(scaffold))
            : grown;

        DrawingSprite AsHigh(DrawingSprite thing) => thing.With(recipe => recipe with { Sunk = sunk });
    }

    /// <summary>The evening behind a house, in its own light.</summary>
    public static Fill Sky(DrawingSprite house) => new(s_night, house.Light.Mix(s_dawn, 0.2));
    public static readonly SKColor Lamplight = new(0xFF, 0xE9, 0xA8, 190);
    public static Fill Pavement => new(new(0x35, 0x41, 0x8C), new(0x1F, 0x29, 0x62));

    private static readonly SKColor s_night = new(0x1A, 0x16, 0x50), s_dawn = new(0xFF, 0xB0, 0xC8);

    /// <summary>A house in a card. The lower it is, the nearer it stands.</summary>
    public static Sprite? OnStage(this Sprite? house) => house is DrawingSprite drawing
        ? new StageSprite(house, drawing.Light, 0.98f + 0.0008f * drawing.Recipe.Sunk)
        : house;
}
