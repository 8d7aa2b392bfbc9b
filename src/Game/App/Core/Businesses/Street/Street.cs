using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The player's street before the dark town: a house for each kind of company that he has.</summary>
public sealed class Street : Component
{
    /// <summary>Upper edge of the street on the screen of the businesses.</summary>
    public const float Top = 1906;
    /// <summary>The height from the upper edge to the feet of the houses.</summary>
    public const float Ground = 700;
    public const float Pavement = 130;
    private const float Sky = 400, Side = 484, Plot = 350, Hill = 165;
    /// <summary>The window of the purchase takes its shadow away first.</summary>
    private const double SecondsToClear = 0.15;
    private const double SecondsToRise = 0.5, Overshoot = 1.04;
    private const int LongestSingleRow = 4, LongestRow = 5;
    /// <summary>So much wider than its plot is a ship.</summary>
    private const float Beyond = 0.3f;
    private static readonly Fill s_haze = new(new(0x6C, 0x4A, 0xD8, 0), new(0x6C, 0x4A, 0xD8, 120));

    private readonly Image m_Houses, m_Newest;
    private int? m_Count;

    /// <summary>The moon is a little larger, higher and nearer to the middle where there is more sky.</summary>
    public Street(float moonlit = 0)
    {
        var pavement = new Node("Pavement").AtBottom(Pavement);
        pavement.Attach(new Image { Sprite = new PavementSprite() });
        var moon = 290 + 0.6f * moonlit;
        var town = new SceneSprite()
            .With(new DuskSprite())
            .With(AssetCatalog.Picture("street-moon"), Canvas.Units.X - 10 - moonlit - moon, Sky - 125 - moonlit, moon)
            .With(AssetCatalog.Picture("street-town"), TownOn(Sky + Ground));
        Node.Named("Street").AtTop(Ground + Pavement).Holding(
            Kit.Picture(town, 0).Named("Town").AtTop(Ground + Sky, -Sky),
            Kit.Picture(out m_Houses, null, 0).Named("Houses").AtTop(Ground),
            Kit.Picture(out m_Newest, null, 0).Named("Newest"),
            pavement);
    }

    /// <summary>The town's place when it stands on this ground, so far below the upper edge.</summary>
    public static SKRect TownOn(float ground) => SKRect.Create(-120, ground - Ground, 1800, Ground);

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Listen<StreetChangedSignal, IReadOnlyList<Sprite>>(this, Show);
        EventManagerWithContextClean.Trigger<GetStreetSignal>();
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<StreetChangedSignal>(this);

    /// <summary>Builds the street, the newest houses in front. What one row does not hold stands on a hill behind it, in the haze.</summary>
    private void Show(IReadOnlyList<Sprite> houses)
    {
        var rows = Math.Max(houses.Count > LongestSingleRow ? 2 : 0, (int)Math.Ceiling((float)houses.Count / LongestRow));
        var plot = rows == 0 ? 0 : Math.Min(Plot, Canvas.Units.X / (MathF.Ceiling((float)houses.Count / rows) + Beyond));
        var scene = new SceneSprite();
        for (var row = 0; row < rows; row++)
        {
            if (row > 0) scene.With(s_haze);
            var (from, to, behind) = (row * houses.Count / rows, (row + 1) * houses.Count / rows, rows - 1 - row);
            var (first, side) = ((Canvas.Units.X - (to - from - 1) * plot) / 2, Side * plot / Plot * (1 - 0.12f * behind));
            var foot = Math.Max(0, first - plot);
            if (behind > 0) scene.With(new HillSprite(), foot, Ground - Hill * behind - 4, Canvas.Units.X - 2 * foot, Hill * behind + 4);
            for (var i = from; i < to; i++)
                if (i < houses.Count - 1) scene.Standing(houses[i], first + (i - from) * plot, Ground - Hill * behind, side);
                else Place(houses[i], first + (i - from) * plot, side);
        }
        m_Houses.Sprite = scene;
        m_Newest.Node.SetActive(houses.Count > 0);
        if (houses.Count > m_Count && Node.ActiveInHierarchy) Raise();
        m_Count = houses.Count;
    }

    /// <summary>The newest house can move by itself.</summary>
    private void Place(Sprite house, float middle, float side)
    {
        m_Newest.Sprite = house;
        m_Newest.Node.Square(side).At(0, 1, middle, -Ground).Pivot = new(0.5f, 1 - house.Foot);
    }

    /// <summary>It comes out of the ground, and a little further than it will stand.</summary>
    private void Raise()
    {
        Runtime.Tweens.Kill(m_Newest.Node);
        Grow(0);
        new Sequence()
            .AppendInterval(SecondsToClear)
            .Append(Tween.Virtual(0, Overshoot, 0.7 * SecondsToRise, Grow).Ease(Ease.OutCubic))
            .Append(Tween.Virtual(Overshoot, 1, 0.3 * SecondsToRise, Grow).Ease(Ease.InOutSine))
            .Target(m_Newest.Node);

        void Grow(double height) => m_Newest.Node.LocalScale = new(1, (float)height);
    }

    /// <summary>The last light behind the town.</summary>
    private sealed class DuskSprite() : Sprite("dusk")
    {
        private static readonly SKColor s_violet = new(0x6C, 0x4A, 0xD8), s_rose = new(0xC8, 0x5C, 0xB4);

        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            using var shader = SKShader.CreateLinearGradient(new(0, rect.Top), new(0, rect.Bottom),
                [s_violet.WithAlpha(0), s_violet.WithAlpha(60), s_violet.WithAlpha(180), s_rose.WithAlpha(220)], [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp);
            using var light = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawRect(rect, light);
        }
    }

    private sealed class HillSprite() : Sprite("hill")
    {
        private static readonly Fill s_earth = new(new(0x3A, 0x40, 0x8E), new(0x1C, 0x23, 0x55));

        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var slope = Plot * rect.Width / (rect.Width + Plot);
            using var outline = new SKPathBuilder();
            outline.MoveTo(rect.Left, rect.Bottom);
            outline.CubicTo(rect.Left + slope / 2, rect.Bottom, rect.Left + slope / 4, rect.Top, rect.Left + slope, rect.Top);
            outline.LineTo(rect.Right - slope, rect.Top);
            outline.CubicTo(rect.Right - slope / 4, rect.Top, rect.Right - slope / 2, rect.Bottom, rect.Right, rect.Bottom);
            using var path = outline.Detach();
            using var earth = s_earth.Paint(canvas, rect);
            canvas.DrawPath(path, earth);
        }
    }

    internal sealed class PavementSprite() : Sprite("pavement")
    {
        protected override object Made => Pavement;
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            using (var stone = new Fill(new(0x35, 0x41, 0x8C), new(0x17, 0x1E, 0x49, 0)).Paint(canvas, rect)) canvas.DrawRect(rect, stone);
            using var curb = new SKPaint { Color = SKColors.White.WithAlpha(70) };
            canvas.DrawRect(rect with { Bottom = rect.Top + 5 }, curb);
        }
    }
}
