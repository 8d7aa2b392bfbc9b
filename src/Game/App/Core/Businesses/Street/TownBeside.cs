using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Sky and town go on beside the game, at the height of the businesses' street, so dim that the eye stays on the game.</summary>
public sealed class TownBeside(Sprite? town) : Sprite("town beside the game")
{
    private const float Ground = Street.Top + Street.Ground, DuskHeight = 1200, StarsHeight = 1600;
    private static readonly Fill s_dusk = new(new(0x6C, 0x4A, 0xD8, 0), new(0x7C, 0x4C, 0xD2, 190));

    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        new FillSprite(s_dusk).Draw(canvas, rect with { Top = Ground - DuskHeight, Bottom = Ground }, color);
        Repeat(new StarsSprite(), new SKRect(0, 0, Canvas.Units.X, StarsHeight));
        Repeat(town, Street.TownOn(Ground));
        new Street.PavementSprite().Draw(canvas, rect with { Top = Ground, Bottom = Ground + Street.Pavement }, color);
        using var dim = new SKPaint { Color = Surround.Color.WithAlpha(145) };
        canvas.DrawRect(rect, dim);

        void Repeat(Sprite? picture, SKRect there)
        {
            there.Offset(there.Width * MathF.Floor((rect.Left - there.Left) / there.Width), 0);
            for (; there.Left < rect.Right; there.Offset(there.Width, 0)) picture?.Draw(canvas, there, color);
        }
    }
}
