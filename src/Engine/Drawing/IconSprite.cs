using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace Engine;

/// <summary>Draws a picture recipe.</summary>
public sealed class IconSprite : Sprite
{
    private const float IconUnits = 24;
    private const float TileRadius = 0.28f;
    private const float IconOnTile = 0.62f;
    /// <summary>Direction of the tile's colours: from the upper left corner to the lower right one.</summary>
    private const float TileAngle = -45;

    private readonly PictureRecipe m_recipe;
    private readonly MaterialIconKind m_kind;
    private SKPath? m_icon;

    public IconSprite(string name, PictureRecipe recipe) : base(name)
    {
        m_recipe = recipe;
        if (!Enum.TryParse(recipe.Icon, out m_kind)) throw new ArgumentException($"{name}: there is no icon {recipe.Icon}");
    }

    public static bool IsIcon(string name) => Enum.TryParse<MaterialIconKind>(name, out _);

    /// <summary>The first icon costs a tenth of a second; another thread can pay for it while the game starts.</summary>
    public static void Prepare()
    {
        IsIcon("");
        MaterialIconDataProvider.GetData(default);
    }

    protected override object Made => m_recipe;

    public override Vector2 Size => new(200, 200);
    public override Edges Overhang(Vector2 size) => m_recipe.Tile == null ? default : ShadowOf(MathF.Min(size.X, size.Y)).Overhang;
    private static Shadow ShadowOf(float side) => Shadow.Soft(side * 0.07f);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var share = 1f;
        if (m_recipe.Tile is { } tile)
        {
            share = IconOnTile;
            var radius = MathF.Min(rect.Width, rect.Height) * TileRadius;
            ShadowOf(rect.Width).Draw(canvas, rect, radius);
            using var fill = (tile with { Angle = TileAngle }).Times(color).Paint(canvas, rect);
            canvas.DrawRoundRect(rect, radius, radius, fill);
            DrawLight(canvas, rect, radius);
        }
        m_icon ??= Read(m_kind);
        var scale = Math.Min(rect.Width, rect.Height) * share / IconUnits;
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(scale);
        canvas.Translate(-IconUnits / 2, -IconUnits / 2);
        paint.Color = m_recipe.Color.Times(color);
        canvas.DrawPath(m_icon, paint);
        canvas.Restore();
    }

    private static SKPath Read(MaterialIconKind kind)
    {
        var icon = SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(kind))!;
        // Several threads may draw it: nothing is left that the first one would have to compute.
        _ = icon.Bounds;
        return icon;
    }

    /// <summary>Brightest at the top, with a faint lower edge that is as round as the corners.</summary>
    private static void DrawLight(SKCanvas canvas, SKRect rect, float radius)
    {
        var upper = new SKRect(rect.Left, rect.Top, rect.Right, rect.MidY);
        var low = new SKPoint(radius, MathF.Min(radius, upper.Height - radius));
        using var light = new Fill(SKColors.White.WithAlpha(64), SKColors.White.WithAlpha(11)).Paint(canvas, upper);
        using var shape = new SKRoundRect();
        shape.SetRectRadii(upper, [new(radius, radius), new(radius, radius), low, low]);
        canvas.DrawRoundRect(shape, light);
    }
}
