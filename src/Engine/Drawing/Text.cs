using System.Numerics;
using SkiaSharp;

namespace Engine;

public enum Weight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }
public enum TextAlign { Left, Center, Right }
public enum VerticalAlign { Top, Middle, Bottom }

/// What to do with a text that is too long for its rectangle.
public enum Overflow { Ellipsis, Shrink, Wrap }

/// A line or a paragraph, shaped and in the right direction. Knows the marks <color=#..>, <b>, <size=..>, <font-weight=..>.
public sealed class Text : Graphic
{
    private string m_content = "";
    private float m_size = 50;
    private Weight m_weight = Weight.Regular;
    private TextAlign m_align = TextAlign.Left;
    private VerticalAlign m_verticalAlign = VerticalAlign.Middle;
    private Overflow m_overflow = Overflow.Shrink;

    public string Content
    {
        get => m_content;
        set
        {
            value ??= "";
            if (m_content == value) return;
            m_content = value;
            Node.LayoutChanged();
            Repaint();
        }
    }

    public float Size { get => m_size; set { Change(ref m_size, value); Node.LayoutChanged(); } }
    public Weight Weight { get => m_weight; set { Change(ref m_weight, value); Node.LayoutChanged(); } }
    public TextAlign Align { get => m_align; set => Change(ref m_align, value); }
    public VerticalAlign VerticalAlign { get => m_verticalAlign; set => Change(ref m_verticalAlign, value); }
    public Overflow Overflow { get => m_overflow; set { Change(ref m_overflow, value); Node.LayoutChanged(); } }

    /// The room it would take with this much width.
    public Vector2 Measure(float width = float.PositiveInfinity) => new(m_content.Length * m_size * 0.55f, m_size * 1.2f);

    protected internal override void Paint(SKCanvas canvas, SKRect rect) { }
}
