using System.Runtime.CompilerServices;
using SkiaSharp;

namespace ResourceManager;

/// <summary>An SVG file as its recipe wants it.</summary>
public sealed class DrawingSprite(string name, DrawingRecipe recipe, Func<string> read) : SvgSprite(name, () => recipe.Apply(read()))
{
    // Kept whole: two painters may ask at once.
    private StrongBox<float>? m_Foot;
    private StrongBox<SKRect>? m_Body;

    public DrawingRecipe Recipe => recipe;

    /// <summary>What shines behind it.</summary>
    public SKColor Light => recipe.Main ?? Look.Violet;

    /// <summary>What else is drawn in the same place, behind it and before it. It takes no room of its own.</summary>
    private DrawingSprite? Behind { get; init; }
    private DrawingSprite? Before { get; init; }

    protected override object Made => (recipe, Behind?.Recipe, Before?.Recipe);

    /// <summary>The same drawing, changed.</summary>
    public DrawingSprite With(Func<DrawingRecipe, DrawingRecipe> change) => new(Name, change(recipe), read) { Behind = Behind, Before = Before };
    public DrawingSprite Between(DrawingSprite behind, DrawingSprite before) => new(Name, recipe, read) { Behind = behind, Before = before };

    public override float Foot => (m_Foot ??= new(DrawingRecipe.Foot(read()))).Value;
    /// <summary>A house does not shrink because a lamp stands beside it.</summary>
    public override SKRect Body => recipe.Additions == 0 ? base.Body : (m_Body ??= new(With(plain => plain with { Additions = 0 }).Body)).Value;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        Behind?.Draw(canvas, rect, color);
        base.Draw(canvas, rect, color);
        Before?.Draw(canvas, rect, color);
    }
}
