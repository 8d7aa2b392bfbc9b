using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws what changed onto the host's screen.
///
/// A frame is a flat list: each visible `Graphic` from back to front, with its place, its alpha and its picture. The list is
/// compared with the one on the screen; where they differ is the damage, and only that is drawn again, as a few rectangles.
/// A graphic's picture is kept as an image (`KeptImages`), so that drawing it again, moved, turned or faded, is a copy.
/// Graphics with equal looks and sizes share one image. Those that change all the time, or are cheap, are painted directly.
/// </summary>
public sealed class Renderer : IDisposable
{
    private readonly Runtime m_runtime;
    private readonly KeptImages m_images = new();
    private readonly Surround m_surround;
    private readonly List<Canvas> m_canvases = [];
    private readonly Damage m_damage = new();
    private List<Shown> m_shown = [], m_next = [];
    /// <summary>Differences between the two lists: what changed, where it is in its list, and what hides all behind it and stays.</summary>
    private readonly List<(SKRectI Bounds, int Place, bool IsOld)> m_differences = [];
    private readonly List<(Shown Cover, int OldPlace)> m_covers = [];
    private SKSizeI m_size;
    private bool m_changed = true, m_allChanged = true;

    internal Renderer(Runtime runtime) => (m_runtime, m_surround) = (runtime, new Surround(runtime));

    /// <summary>Active canvases, from back to front.</summary>
    public IReadOnlyList<Canvas> Canvases => m_canvases;

    /// <summary>How many frames were drawn, and how many pixels in the last one.</summary>
    public long DrawnFrames { get; private set; }
    public long DrawnPixels { get; private set; }
    /// <summary>Lets pictures that take long come some frames later. Else every picture is complete.</summary>
    public bool PaintsAside { get; set; }
    /// <summary>What the kept images take of the memory.</summary>
    public long KeptBytes => m_images.Bytes;

    /// <summary>Paints everything as it is now, in any size.</summary>
    public void Draw(SKCanvas canvas, SKSizeI size)
    {
        m_runtime.Layout.Frame();
        var list = new List<Shown>();
        var fit = new CanvasFit(size);
        Collect(list, fit);
        m_images.MayOrder = false;
        m_surround.Cover(Veil(list));
        var whole = new SKRectI(0, 0, size.Width, size.Height);
        DrawPart(canvas, list, whole, fit.Bounds);
        m_surround.Draw(canvas, size, whole);
        m_images.Trim(m_shown);
    }

    /// <summary>The canvas as it is now, this many pixels wide.</summary>
    public SKBitmap Picture(int width)
    {
        var bitmap = new SKBitmap(width, (int)MathF.Round(width * Canvas.Units.Y / Canvas.Units.X), SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        Draw(canvas, bitmap.Info.Size);
        return bitmap;
    }

    public void Dispose()
    {
        m_images.Dispose();
        m_surround.Dispose();
    }

    /// <summary>The next frame draws the whole screen.</summary>
    public void AllChanged() => m_changed = m_allChanged = true;

    internal void Changed(Node node)
    {
        if (!m_changed && node.Parent is not { ActiveInHierarchy: false }) m_changed = true;
    }

    /// <summary>Texts look different now.</summary>
    internal void FontsChanged()
    {
        m_images.Dispose();
        AllChanged();
    }

    internal void Add(Canvas canvas)
    {
        var place = m_canvases.FindLastIndex(other => other.Order <= canvas.Order) + 1;
        m_canvases.Insert(place, canvas);
        m_changed = true;
    }

    internal void Remove(Canvas canvas)
    {
        m_canvases.Remove(canvas);
        m_changed = true;
    }

    internal void Frame()
    {
        if (m_runtime.Host.Screen is not { Size: { IsEmpty: false } size } screen) return;
        // While the window changes its size everything is painted at once, so that nothing blinks.
        m_images.MayOrder = PaintsAside && size == m_size;
        if (size != m_size)
        {
            m_size = size;
            m_images.Fit(size);
            AllChanged();
        }
        if (!screen.HasPicture) AllChanged();
        if (!m_changed && !m_images.HaveArrived) return;
        m_changed = false;

        var fit = new CanvasFit(size);
        Collect(m_next, fit);
        m_damage.Clear();
        if (m_surround.Cover(Veil(m_next))) m_allChanged = true;
        Compare();
        ShowArrived();
        (m_shown, m_next) = (m_next, m_shown);
        m_next.Clear();
        if (m_damage.Parts.Count == 0 && !m_allChanged) return;

        var whole = new SKRectI(0, 0, size.Width, size.Height);
        var canvas = screen.Begin(out var isNew);
        if (isNew || m_allChanged) m_damage.Set(whole);
        m_allChanged = false;
        DrawnPixels = 0;
        foreach (var part in m_damage.Parts)
        {
            DrawPart(canvas, m_shown, part, fit.Bounds);
            m_surround.Draw(canvas, size, part);
            DrawnPixels += (long)part.Width * part.Height;
        }
        DrawnFrames++;
        screen.Present(m_damage.Parts);
        m_images.Trim(m_shown);
    }

    // ---- what is to be seen

    private void Collect(List<Shown> list, CanvasFit fit)
    {
        var toPixels = Matrix3x2.CreateScale(fit.Scale, -fit.Scale) * Matrix3x2.CreateTranslation(fit.Left, fit.Top + Canvas.Units.Y * fit.Scale);
        var bounds = Shown.PixelsOf(new SKRect(0, 0, Canvas.Units.X, Canvas.Units.Y), toPixels);
        foreach (var canvas in m_canvases)
        {
            var above = canvas.Node.Parent?.WorldMatrix ?? Matrix3x2.Identity;
            Collect(list, canvas.Node, canvas, above * toPixels, 1, new Clip(null, default, default, 0, bounds), fit.Scale);
        }
    }

    private static void Collect(List<Shown> list, Node node, Canvas canvas, Matrix3x2 above, float alpha, Clip clip, float scale)
    {
        var matrix = node.LocalMatrix * above;
        var components = node.Components;
        Mask? mask = null;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            if (components[i] is AlphaGroup group) alpha *= Math.Clamp(group.Alpha, 0, 1);
            else if (components[i] is Mask { Cuts: true } found) mask = found;
            else if (components[i] is Canvas other && other != canvas) return;
        }
        if (alpha <= 0) return;

        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { Enabled: true, Color.Alpha: > 0 } graphic)
            {
                var shown = new Shown(graphic, FromTopLeft(node) * matrix, alpha, clip, scale);
                if (!shown.Bounds.IsEmpty) list.Add(shown);
            }

        if (mask != null) clip = clip.Inside(mask, FromTopLeft(node) * matrix);
        if (clip.Bounds.IsEmpty) return;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].ActiveSelf) Collect(list, children[i], canvas, matrix, alpha, clip, scale);
    }

    /// <summary>What lies over all that stands beside the canvas.</summary>
    private static SKColor Veil(List<Shown> list)
    {
        var veil = SKColor.Empty;
        foreach (var shown in list)
            if (shown.Beside is { } color) veil = color.On(veil);
        return veil;
    }

    /// <summary>Drawing counts from the top left corner, y pointing down.</summary>
    private static Matrix3x2 FromTopLeft(Node node)
    {
        var rect = node.Rect;
        return new Matrix3x2(1, 0, 0, -1, rect.XMin, rect.YMax);
    }

    // ---- where it differs from what is on the screen

    private void Compare()
    {
        var last = -1;
        m_covers.Clear();
        m_differences.Clear();
        for (var i = 0; i < m_next.Count; i++)
        {
            var next = m_next[i];
            var place = next.Graphic.Place;
            next.Graphic.Place = i;
            if (place >= m_shown.Count || m_shown[place].Graphic != next.Graphic)
            {
                m_differences.Add((next.Bounds, i, IsOld: false));
                continue;
            }
            var old = m_shown[place];
            m_shown[place] = default;
            // One that came before another and now comes after it is drawn again, too.
            if (place > last && old.IsSame(next))
            {
                last = place;
                if (next.Covers(next.Middle)) m_covers.Add((next, place));
            }
            else
            {
                m_differences.Add((old.Bounds, place, IsOld: true));
                m_differences.Add((next.Bounds, i, IsOld: false));
            }
        }
        for (var i = 0; i < m_shown.Count; i++)
            if (m_shown[i].Graphic != null) m_differences.Add((m_shown[i].Bounds, i, IsOld: true));
        foreach (var (bounds, place, isOld) in m_differences)
            if (!IsCovered(bounds, place, isOld)) m_damage.Add(bounds);
    }

    /// <summary>What changes behind something that stays and hides it, such as a window, is not seen.</summary>
    private bool IsCovered(SKRectI bounds, int place, bool isOld)
    {
        foreach (var (cover, oldPlace) in m_covers)
            if ((isOld ? oldPlace : cover.Graphic.Place) > place && cover.Covers(bounds)) return true;
        return false;
    }

    /// <summary>Pictures that were painted aside are there now.</summary>
    private void ShowArrived()
    {
        foreach (var graphic in m_images.TakeArrived())
        {
            if (graphic.Place >= m_next.Count || m_next[graphic.Place] is var shown && shown.Graphic != graphic) continue;
            if (!IsCovered(shown.Bounds, graphic.Place, isOld: false)) m_damage.Add(shown.Bounds);
        }
    }

    // ---- drawing

    private void DrawPart(SKCanvas canvas, List<Shown> list, SKRectI part, SKRectI bounds)
    {
        // What lies behind something that covers all of it need not be drawn.
        var inside = SKRectI.Intersect(part, bounds);
        var first = list.FindLastIndex(shown => shown.Covers(inside));
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        if (first < 0 || inside != part) canvas.Clear(Surround.Color);
        Clip? clip = null;
        canvas.Save();
        for (var i = Math.Max(first, 0); i < list.Count; i++)
        {
            var shown = list[i];
            if (!shown.Bounds.IntersectsWith(part)) continue;
            if (!Equals(clip, shown.Clip))
            {
                clip = shown.Clip;
                canvas.Restore();
                canvas.Save();
                clip.Apply(canvas);
            }
            shown.Draw(canvas, m_images);
        }
        canvas.Restore();
        canvas.Restore();
    }
}
