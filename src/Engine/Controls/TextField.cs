using System.Globalization;
using System.Numerics;

namespace Engine;

public enum TextFieldKind { Any, Digits, LettersAndDigits }

/// <summary>A line of text that the player can write.</summary>
public sealed class TextField : Control, IUpdate, IPointerDown, IDrag, IKeyboardTarget
{
    private const double BlinkTime = 0.53;
    private const float CaretWidth = 5;
    /// <summary>Letters and signs that are drawn as nothing, and what joins two others.</summary>
    private const string Fillers = "\u115F\u1160\u3164\uFFA0\u2800", Joiners = "\u200C\u200D";

    private string m_text = "";
    private Text? m_label;
    private Node? m_placeholder;
    private Image? m_caretMark, m_selectionMark;
    // The selection lies between the two; without one they stand at the same place.
    private int m_caret, m_anchor;
    private double m_blinkStart;
    private (string, int, int, Vector2)? m_marked;
    private bool m_isSelected, m_isUntouched;
    /// <summary>A sign was typed that ends a number: "1,5" is not 15.</summary>
    private bool m_isNumberOver;
    // How much longer than its room the label is, and how far it was moved to show the caret.
    private float m_longer, m_moved;

    public Listeners<string> OnChanged { get; } = new();
    public Listeners<string> OnSelect { get; } = new();
    public Listeners<string> OnDeselect { get; } = new();
    /// <summary>Most characters that can be typed or pasted; 0 for any number.</summary>
    public int Limit { get; set; }
    public TextFieldKind Kind { get; set; }
    /// <summary>Asked for every character, pasted ones too: the text so far, its place, the character. Answers '\0' to refuse it.</summary>
    public Func<string, int, char, char>? Validator { get; set; }

    /// <summary>Pressed by Enter.</summary>
    public Button? MainButton { get; set; }

    public Text? Label
    {
        get => m_label;
        set
        {
            m_label = value;
            if (m_label != null) m_label.ReadsMarks = false;
            Show();
        }
    }

    /// <summary>Shown while there is no text.</summary>
    public Node? Placeholder { get => m_placeholder; set { m_placeholder = value; Show(); } }

    public string Text { get => m_text; set { if (Set(value)) OnChanged.Raise(m_text); } }
    /// <summary>The text from its first to its last character that can be seen; empty when there is none.</summary>
    public string Seen
    {
        get
        {
            var (start, end) = (0, m_text.Length);
            while (start < end && IsBlank(m_text[start])) start++;
            while (start < end && IsBlank(m_text[end - 1])) end--;
            return m_text[start..end];
        }
    }

    public void SetSilently(string text) => Set(text);

    /// <summary>Takes the keyboard, with all its text selected.</summary>
    public void TakeKeyboard()
    {
        if (!CanBeUsed) return;
        Runtime.Keyboard.Selected = this;
        Select(0, m_text.Length);
    }

    public void LeaveKeyboard()
    {
        if (m_isSelected) Runtime.Keyboard.ClearSelection();
    }

    protected internal override void OnDisabled() => LeaveKeyboard();

    private bool Set(string? text)
    {
        text ??= "";
        if (m_text == text) return false;
        // Counted from the end, the caret stays right when code puts another number in place of the typed one.
        var (caret, anchor) = (text.Length - m_text.Length + m_caret, text.Length - m_text.Length + m_anchor);
        m_text = text;
        Select(anchor, caret);
        Show();
        return true;
    }

    // ---- keyboard

    void IKeyboardTarget.OnSelected()
    {
        if (!CanBeUsed) { Runtime.Keyboard.ClearSelection(); return; }
        m_isSelected = m_isUntouched = true;
        m_marked = null;
        var corners = Node.WorldCorners();
        Runtime.Host.SetTextInput(true, new Rect(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y));
        OnSelect.Raise(m_text);
    }

    void IKeyboardTarget.OnDeselected()
    {
        if (!m_isSelected) return;
        m_isSelected = false;
        Runtime.Host.SetTextInput(false);
        m_caretMark?.Node.SetActive(false);
        m_selectionMark?.Node.SetActive(false);
        Slide(0, 0);
        OnDeselect.Raise(m_text);
    }

    void IKeyboardTarget.OnText(string text) => Write(text);

    void IKeyboardTarget.OnKey(HostEvent.KeyPressed e)
    {
        var keeps = e.Modifiers.HasFlag(KeyModifiers.Shift);
        var (start, end) = (Math.Min(m_anchor, m_caret), Math.Max(m_anchor, m_caret));
        switch (e.Key)
        {
            case Key.Left: MoveTo(start < end && !keeps ? start : Before(m_caret), keeps); break;
            case Key.Right: MoveTo(start < end && !keeps ? end : After(m_caret), keeps); break;
            case Key.Home or Key.Up: MoveTo(0, keeps); break;
            case Key.End or Key.Down: MoveTo(m_text.Length, keeps); break;
            case Key.Backspace: Erase(start < end ? start : Before(start), end); break;
            case Key.Delete: Erase(start, start < end ? end : After(end)); break;
            case Key.Escape: LeaveKeyboard(); break;
            case Key.Enter:
                LeaveKeyboard();
                MainButton?.Press();
                break;
            case Key.Tab: GoOn(keeps ? -1 : 1); break;
            case Key.A when e.Modifiers.HasFlag(KeyModifiers.Control): Select(0, m_text.Length); break;
            case Key.V when e.Modifiers.HasFlag(KeyModifiers.Control): Write(Runtime.Host.Clipboard); break;
            case Key.C or Key.X when e.Modifiers.HasFlag(KeyModifiers.Control) && start < end:
                Runtime.Host.Clipboard = m_text[start..end];
                if (e.Key == Key.X) Erase(start, end);
                break;
        }
    }

    /// <summary>Leads to the next field on the screen, or out of the last one.</summary>
    private void GoOn(int step)
    {
        var fields = Runtime.Scenes.FindAll<TextField>().Where(field => field.CanBeUsed).ToList();
        var next = fields.IndexOf(this) + step;
        if (next >= 0 && next < fields.Count) fields[next].TakeKeyboard();
        else LeaveKeyboard();
    }

    // ---- writing

    private void Write(string typed)
    {
        var start = Math.Min(m_anchor, m_caret);
        var (text, caret) = (m_text.Remove(start, Math.Abs(m_anchor - m_caret)), start);
        foreach (var character in typed)
        {
            // Some characters are stored as two: one that does not fit whole is left out.
            if (Limit > 0 && text.Length + (char.IsHighSurrogate(character) ? 1 : 0) >= Limit) break;
            // Blanks between the digits are skipped; any other sign ends the number.
            m_isNumberOver |= Kind == TextFieldKind.Digits && !Accepts(character) && !char.IsWhiteSpace(character);
            if (m_isNumberOver) break;
            var accepted = Accepts(character) ? Validator?.Invoke(text, caret, character) ?? character : '\0';
            if (accepted == '\0') continue;
            text = text.Insert(caret++, accepted.ToString());
        }
        if (caret > start) Change(text, caret);
    }

    private bool Accepts(char character) => Kind switch
    {
        TextFieldKind.Digits => char.IsAsciiDigit(character),
        TextFieldKind.LettersAndDigits => char.IsAsciiLetterOrDigit(character),
        _ => Joiners.Contains(character) || char.GetUnicodeCategory(character) is not
            (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator),
    };

    private static bool IsBlank(char character) => char.IsWhiteSpace(character) || Fillers.Contains(character) || Joiners.Contains(character);

    private void Erase(int start, int end)
    {
        m_isNumberOver = false;
        if (start < end) Change(m_text.Remove(start, end - start), start);
    }

    private void Change(string text, int caret)
    {
        m_isUntouched = false;
        var isNew = m_text != text;
        m_text = text;
        Select(caret, caret);
        Show();
        if (isNew) OnChanged.Raise(m_text);
    }

    // ---- caret and selection

    private void MoveTo(int caret, bool keepsAnchor) => Select(keepsAnchor ? m_anchor : caret, caret);

    private void Select(int anchor, int caret)
    {
        m_isNumberOver = false;
        (m_anchor, m_caret) = (Math.Clamp(anchor, 0, m_text.Length), Math.Clamp(caret, 0, m_text.Length));
        if (m_isSelected) m_blinkStart = Runtime.RealSinceStart;
    }

    // One step is what the player sees as one character.
    private int After(int place) => place >= m_text.Length ? place : place + StringInfo.GetNextTextElementLength(m_text, place);

    private int Before(int place)
    {
        var before = 0;
        for (var next = 0; next < place; next = After(next)) before = next;
        return before;
    }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!m_isSelected) return;
        // The first tap selects a number whole: the next one is typed in its place.
        if (m_isUntouched && Kind == TextFieldKind.Digits) Select(0, m_text.Length);
        else MoveTo(IndexAt(e.Position), keepsAnchor: false);
        m_isUntouched = false;
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (m_isSelected) MoveTo(IndexAt(e.Position), keepsAnchor: true);
    }

    private int IndexAt(Vector2 world) => m_label == null ? m_text.Length : m_label.IndexAt(m_label.Node.FromWorld(world));

    // ---- what is seen

    private void Show()
    {
        if (m_label != null) m_label.Content = m_text;
        m_placeholder?.SetActive(m_text.Length == 0);
    }

    void IUpdate.Update()
    {
        if (!m_isSelected || m_label == null) return;
        m_caretMark ??= Mark("Caret", 1);
        m_selectionMark ??= Mark("Selection", 0.3f);
        m_caretMark.Node.SetActive((Runtime.RealSinceStart - m_blinkStart) % (2 * BlinkTime) < BlinkTime);

        var now = (m_text, m_anchor, m_caret, m_label.Node.Size);
        if (m_marked == now) return;
        ShowCaret();
        m_marked = now with { Item4 = m_label.Node.Size };
        var (caret, anchor) = (m_label.CaretAt(m_caret), m_label.CaretAt(m_anchor));
        // In an empty field the caret stands before the hint, not across it.
        if (m_text == "" && m_placeholder?.Get<Text>() is { } hint) caret = anchor = caret with { X = hint.CaretAt(0).X - 2 * CaretWidth };
        Place(m_caretMark.Node, caret.X, CaretWidth, caret);
        Place(m_selectionMark.Node, (caret.X + anchor.X) / 2, MathF.Abs(caret.X - anchor.X), caret);
        m_selectionMark.Node.SetActive(m_anchor != m_caret);
    }

    /// <summary>A text that is too long for the field is moved under the caret.</summary>
    private void ShowCaret()
    {
        var room = m_label!.Node.Width - m_longer;
        var longer = Math.Max(0, m_label.Measure().X + CaretWidth - room);
        if (longer > 0 && Node.Get<Mask>() == null)
            Node.Attach(new Mask { Padding = new Edges(Math.Max(0, (Node.Width - room) / 2 - CaretWidth), 0) });
        Slide(longer, Math.Min(m_moved, longer));
        var caret = m_label.CaretAt(m_caret).X - m_label.Node.Rect.XMin;
        Slide(longer, Math.Clamp(Math.Clamp(m_moved, caret + CaretWidth - room, Math.Max(caret, caret + CaretWidth - room)), 0, longer));
    }

    private void Slide(float longer, float moved)
    {
        if (m_label == null || longer == m_longer && moved == m_moved) return;
        var label = m_label.Node;
        var (left, right) = (m_moved - moved, longer - moved - m_longer + m_moved);
        (m_longer, m_moved) = (longer, moved);
        label.OffsetMin += new Vector2(left, 0);
        label.OffsetMax += new Vector2(right, 0);
    }

    private static void Place(Node mark, float x, float width, Rect line)
    {
        mark.SizeDelta = new Vector2(width, line.Height);
        mark.LocalPosition = new Vector2(x, line.Center.Y);
    }

    private Image Mark(string name, float alpha)
    {
        var mark = m_label!.Node.Add(new Node(name));
        mark.SetActive(false);
        return mark.Attach(new Image { Color = m_label.Color, Alpha = alpha });
    }
}
