using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using System.Xml;
using SkiaSharp;
using Svg;
using Svg.Model;
using Svg.Skia;

namespace Engine;

/// <summary>
/// Draws an SVG. It is read when it is first painted, and again when it was forgotten since: what is shown is kept as an image, and all drawings of
/// the game together would take 25 MB.
/// </summary>
public class SvgSprite(string name, Func<string> read) : Sprite(name)
{
    private const int MostLevels = 100;
    /// <summary>Games run side by side, the reader does not.</summary>
    private static readonly Lock s_reading = new();
    /// <summary>A drawing fetches nothing, however its address is written.</summary>
    private static readonly SvgParameters s_alone =
        new(null, null, LoadOptions: new SvgDocumentLoadOptions { ExternalResources = SvgExternalResourcePolicy.Disabled });

    private readonly WeakReference<SKPicture?> m_picture = new(null);
    /// <summary>Kept whole: two painters may ask at once.</summary>
    private StrongBox<SKRect>? m_body;

    /// <summary>
    /// The first one costs a fifth of a second; another thread can pay for it while the game starts. Here is a little of all that drawings are made of.
    /// </summary>
    public static void Prepare() => Read("""
        <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 9 9"><defs>
        <linearGradient id="a" x2="1"><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-opacity="0"/></linearGradient>
        <radialGradient id="b"><stop stop-color="#fff"/><stop offset="1"/></radialGradient><clipPath id="c"><path d="M0 0H9V9z"/></clipPath></defs>
        <g clip-path="url(#c)" transform="translate(0 1) rotate(9)"><rect id="d" width="9" height="9" rx="1" fill="url(#a)" opacity=".5"/><circle r="1" fill="url(#b)"/><ellipse rx="1" ry="2"/>
        <path d="M0 0C1 1 2 2 3 3S4 4 5 5Q6 6 7 7T8 8L9 9A1 1 0 0 0 8 8h1v1l1 1c0 1 1 1 1 0s1 1 1 0q1 1 2 2t1 1a1 1 0 0 0 1 1z" fill="none" stroke="url(#a)" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="3 2"/></g>
        <use xlink:href="#d" transform="matrix(1 0 0 1 0 0)"/></svg>
        """);

    public override bool TakesLong => true;

    private SKPicture Picture
    {
        get
        {
            if (m_picture.TryGetTarget(out var picture)) return picture;
            try { picture = Read(read()); }
            catch (Exception e) { throw new InvalidDataException($"{Name} is no drawing: {e.Message}", e); }
            m_picture.SetTarget(picture);
            return picture;
        }
    }

    public override Vector2 Size => new(Picture.CullRect.Width, Picture.CullRect.Height);

    public override SKRect Body => (m_body ??= new(Measure())).Value;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color) => DrawAlone(canvas, rect, color);

    private void DrawAlone(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var picture = Picture;
        var bounds = picture.CullRect;
        canvas.Save();
        canvas.Translate(rect.Left, rect.Top);
        canvas.Scale(rect.Width / bounds.Width, rect.Height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        using var tint = color == SKColors.White ? null : new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate) };
        canvas.DrawPicture(picture, tint);
        canvas.Restore();
        GC.KeepAlive(picture);
    }

    /// <summary>Draws a small picture and looks how far it reaches.</summary>
    private SKRect Measure()
    {
        const int side = 64, faint = 100;
        using var small = new SKBitmap(side, side);
        using (var canvas = new SKCanvas(small)) DrawAlone(canvas, SKRect.Create(side, side), SKColors.White);
        var (pixels, left, top, right, bottom) = (small.Pixels, side, side, 0, 0);
        for (var i = 0; i < pixels.Length; i++)
            if (pixels[i].Alpha > faint)
                (left, top, right, bottom) = (Math.Min(left, i % side), Math.Min(top, i / side), Math.Max(right, i % side + 1), Math.Max(bottom, i / side + 1));
        return right == 0 ? base.Body : new SKRect((float)left / side, (float)top / side, (float)right / side, (float)bottom / side);
    }

    private static SKPicture Read(string svg)
    {
        Check(svg);
        using var file = new MemoryStream(Encoding.UTF8.GetBytes(svg));
        lock (s_reading) return new SKSvg().Load(file, s_alone) ?? throw new InvalidDataException("there is nothing to see");
    }

    /// <summary>Drawings also come from a server. One that refers to other files is refused, and one so deep that it would end the program.</summary>
    private static void Check(string svg)
    {
        // It takes no document type, and so no entities either.
        using var reader = XmlReader.Create(new StringReader(svg));
        while (reader.Read())
        {
            if (reader.Depth >= MostLevels) throw new InvalidDataException($"it has more than {MostLevels} levels");
            while (reader.MoveToNextAttribute())
                if (reader.LocalName == "href" && !reader.Value.StartsWith('#')) throw new InvalidDataException("it refers to another file");
        }
    }
}
