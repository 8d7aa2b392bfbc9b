using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The morning sky over the street: it comes when the player returns after a while, and turns into night again.</summary>
public sealed class Sunrise : Component
{
    private const double SecondsToRise = 0.6, SecondsOfMorning = 7, SecondsToFade = 2.5;

    private readonly Image m_Sky;

    public Sunrise()
    {
        Node.Named("Sunrise").Hidden();
        m_Sky = Node.Attach(new Image { Sprite = new MorningSprite(), Alpha = 0 });
    }

    /// <summary>From the upper edge of the screen to the feet of the houses.</summary>
    public void Rise(float height)
    {
        Runtime.Tweens.Kill(this);
        Node.AtTop(height, Street.Ground - height);
        Node.SetActive(true);
        new Sequence()
            .Append(Fade(1, SecondsToRise)).AppendInterval(SecondsOfMorning).Append(Fade(0, SecondsToFade))
            .AppendCallback(() => Node.SetActive(false)).Target(this);
    }

    private Tween Fade(float alpha, double seconds) => Tween.Fade(m_Sky, alpha, seconds).Ease(Ease.InOutSine);

    /// <summary>The town stands dark before the light.</summary>
    private sealed class MorningSprite() : Sprite("morning")
    {
        private static readonly SKColor[] s_colors =
            [new(0x0B, 0x0E, 0x2A), new(0x2E, 0x30, 0x92), new(0x62, 0x43, 0xB4), new(0xC4, 0x5E, 0xA4), new(0xE6, 0x92, 0x92), new(0xF2, 0xB0, 0x84)];
        private static readonly SKColor s_sun = new(0xFF, 0xE3, 0xA0), s_town = new(0x7A, 0x46, 0x92);

        private const float SunHeight = 330, SunSize = 190;
        /// <summary>From the left, over the ground, and their length.</summary>
        private static readonly (float, float, float)[] s_clouds =
            [(-60, 940, 420), (60, 990, 240), (1130, 1080, 420), (1210, 1130, 230), (980, 620, 380), (90, 640, 300)];

        private readonly Sprite? m_Town = AssetCatalog.Picture("street-town");

        protected override object Made => "morning";
        public override bool TakesLong => true;
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            using (var shader =
                SKShader.CreateLinearGradient(new(0, rect.Top), new(0, rect.Bottom), s_colors, [0, 0.22f, 0.42f, 0.68f, 0.86f, 1], SKShaderTileMode.Clamp))
            using (var sky = new SKPaint { Shader = shader, IsDither = true }) canvas.DrawRect(rect, sky);
            foreach (var (x, y, length) in s_clouds) DrawCloud(canvas, rect.Left + x, rect.Bottom - y, length);
            new GlowSprite(s_sun).Draw(canvas, SKRect.Create(rect.MidX - 1000, rect.Bottom - 1250, 2000, 2000), color);
            new RaysSprite(s_sun.WithAlpha(46)).Draw(canvas, SKRect.Create(rect.MidX - 1300, rect.Bottom - SunHeight - 1300, 2600, 2600), color);
            using (var sun = new Fill(SKColors.White, new(0xFF, 0xC8, 0x6A))
                .Paint(canvas, SKRect.Create(rect.MidX - SunSize, rect.Bottom - SunHeight - SunSize, 2 * SunSize, 2 * SunSize)))
                canvas.DrawCircle(rect.MidX, rect.Bottom - SunHeight, SunSize, sun);
            // Against the light all walls have one colour; what is left of their own tells the near ones from the far ones.
            using var single = SKColorFilter.CreateBlendMode(s_town, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ColorFilter = single };
            canvas.SaveLayer(rect, paint);
            m_Town?.Draw(canvas, Street.TownIn(rect), color);
            canvas.Restore();
            m_Town?.Draw(canvas, Street.TownIn(rect), color.WithAlpha(70));
        }

        private static void DrawCloud(SKCanvas canvas, float x, float y, float length)
        {
            using var white = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(40) };
            canvas.DrawRoundRect(SKRect.Create(x, y, length, 46), 23, 23, white);
        }
    }
}
