using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace Engine;

/// Draws a picture recipe.
public sealed class IconSprite : Sprite
{
    private const float IconUnits = 24;
    private const float TileRadius = 0.28f;
    private const float IconOnTile = 0.62f;

    private readonly PictureRecipe m_recipe;
    private readonly MaterialIconKind m_kind;
    private SKPath? m_icon;

    public IconSprite(string name, PictureRecipe recipe) : base(name)
    {
        m_recipe = recipe;
        if (!Enum.TryParse(recipe.Icon, out m_kind)) throw new ArgumentException($"{name}: there is no icon {recipe.Icon}");
    }

    public static bool IsIcon(string name) => Enum.TryParse<MaterialIconKind>(name, out _);

    public override Vector2 Size => new(200, 200);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var share = 1f;
        if (m_recipe.Tile is { } tile)
        {
            share = IconOnTile;
            using var shader = SKShader.CreateLinearGradient(rect.Location, new SKPoint(rect.Right, rect.Bottom),
                [Tint(tile.From, color), Tint(tile.To, color)], SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawRoundRect(rect, rect.Width * TileRadius, rect.Height * TileRadius, paint);
            paint.Shader = null;
        }
        m_icon ??= SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(m_kind));
        var scale = Math.Min(rect.Width, rect.Height) * share / IconUnits;
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(scale);
        canvas.Translate(-IconUnits / 2, -IconUnits / 2);
        paint.Color = Tint(m_recipe.Color, color);
        canvas.DrawPath(m_icon, paint);
        canvas.Restore();
    }

    private static SKColor Tint(SKColor own, SKColor by) =>
        new((byte)(own.Red * by.Red / 255), (byte)(own.Green * by.Green / 255), (byte)(own.Blue * by.Blue / 255), (byte)(own.Alpha * by.Alpha / 255));
}
