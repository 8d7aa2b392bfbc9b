using System.Numerics;
using Material.Icons;

namespace Common.SupportMail;

/// <summary>Opens the letters; pops up when there are any.</summary>
public sealed class SupportMailButton : Component
{
    private readonly Button m_Button;

    public SupportMailButton() =>
        Node.Holding(Kit.RoundButton(out m_Button, MaterialIconKind.Email, Look.VioletFill, Look.Text)).Square(Look.SmallestTap);

    public Listeners OnClick => m_Button.OnClick;

    public void DoShow()
    {
        Runtime.Tweens.Kill(this);
        Node.LocalScale = Vector2.Zero;
        Tween.Scale(Node, 1, 0.4).Target(this);
    }
}

/// <summary>A reward in a letter: its picture and how many.</summary>
public sealed class SupportMailWindowItem : Component
{
    private readonly Image m_Icon;
    private readonly Text m_Count;

    public SupportMailWindowItem() =>
        Node.Holding(Kit.Row(24, Kit.Picture(out m_Icon, null, 112), Kit.Text(out m_Count, Look.Heading)).Fills());

    public SupportMailWindowItem SetValues(Sprite icon, string text)
    {
        (m_Icon.Sprite, m_Count.Content) = (icon, text);
        return this;
    }
}
