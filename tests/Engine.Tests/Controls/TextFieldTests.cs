/*
 * Checks writing in a TextField: where typed text goes, what a field lets in, how caret and
 * selection move, and when writing ends. Field builds a field with its label, while Type and Keys
 * send text and keys to the host and not to a field, so a test must first give one the keyboard by
 * a tap or TakeKeyboard. The results are read from Text, Seen, the label's caret places, the
 * clipboard and WantsText.
 */
using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Controls;

public class TextFieldTests
{
    private static TextField Field(TestScreen screen, float y = 0)
    {
        var node = screen.Box(0, y, 800, 100);
        var label = node.Add(new Node("Label").Stretch()).Attach(new Text());
        return node.Attach(new TextField { Label = label });
    }

    private static void Type(TestScreen screen, string text) => screen.Send(new HostEvent.TextTyped(text));

    private static void Keys(TestScreen screen, KeyModifiers modifiers, params Key[] keys)
    {
        // Each key is an event of its own with the same modifiers, so a held Shift or Control
        // applies to all of them.
        foreach (var key in keys) screen.Send(new HostEvent.KeyPressed(key, modifiers));
    }

    [Fact]
    public void Typing_goes_to_the_field_that_was_tapped_at_the_caret()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        var heard = new List<string>();
        field.OnChanged.Add(heard.Add);
        field.OnSelect.Add(_ => heard.Add("selected"));
        field.OnDeselect.Add(_ => heard.Add("deselected"));
        Type(screen, "lost");
        screen.Tap(700, 50);
        Assert.True(screen.Run.Host.WantsText);
        Type(screen, "ab👍🏽");
        // The thumb with its skin tone is several chars but one step for the caret. Two steps left
        // therefore stand after the "a", and one Backspace later removes the whole sign.
        Keys(screen, default, Key.Left, Key.Left);
        Type(screen, "X");
        Keys(screen, default, Key.End, Key.Backspace);
        Assert.Equal("aXb", field.Label!.Content);
        // Setting the text it already has reports nothing, and neither does SetSilently.
        field.Text = "aXb";
        field.SetSilently("quiet");
        screen.Tap(700, 500);
        Type(screen, "lost");
        Assert.False(screen.Run.Host.WantsText);
        Assert.Equal(["selected", "ab👍🏽", "aXb👍🏽", "aXb", "deselected"], heard);
    }

    [Fact]
    public void The_first_tap_on_a_number_takes_it_whole_the_next_one_its_place()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        (field.Kind, field.Text) = (TextFieldKind.Digits, "10");
        field.TakeKeyboard();
        // The field has the keyboard already, yet this first tap still selects the whole "10", so
        // "25" replaces it. The second tap only sets the caret, here behind the text, and "0" is
        // added.
        screen.Tap(700, 50);
        Type(screen, "25");
        Assert.Equal("25", field.Text);
        screen.Tap(700, 50);
        Type(screen, "0");
        Assert.Equal("250", field.Text);
    }

    [Theory]
    [InlineData("1,5", "1")]
    [InlineData("-5", "")]
    [InlineData("1 000", "1000")]
    public void A_number_ends_with_the_first_sign_that_is_none_of_its_own(string typed, string number)
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        field.Kind = TextFieldKind.Digits;
        field.TakeKeyboard();
        // Sent one by one, so the field has to remember between events that the number has ended:
        // after the comma of "1,5" the 5 is refused. A space does not end it, so "1 000" becomes
        // 1000.
        foreach (var sign in typed) Type(screen, $"{sign}");
        Assert.Equal(number, field.Text);
        // Whoever corrects it goes on.
        Keys(screen, default, Key.Backspace);
        Type(screen, "7");
        Assert.Equal(number == "" ? "7" : number[..^1] + "7", field.Text);
        Keys(screen, KeyModifiers.Control, Key.A);
        Type(screen, typed);
        // Typed in one piece over a selection the same rule holds. When nothing of it is allowed,
        // as with "-5", the selected text stays.
        Assert.Equal(number == "" ? "7" : number, field.Text);
    }

    [Fact]
    public void A_selection_can_be_copied_cut_and_replaced()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        field.Text = "one two";
        field.TakeKeyboard();
        Keys(screen, default, Key.End);
        Keys(screen, KeyModifiers.Shift, Key.Left, Key.Left, Key.Left);
        Keys(screen, KeyModifiers.Control, Key.X);
        Assert.Equal(("one ", "two"), (field.Text, screen.Run.Host.Clipboard));
        // The first paste replaces the selected text and leaves the caret behind it, so the second
        // one adds to it.
        Keys(screen, KeyModifiers.Control, Key.A, Key.V, Key.V);
        Assert.Equal("twotwo", field.Text);

        screen.Drag(new(2, 50), new(790, 50));
        screen.Release(790, 50);
        Type(screen, "<b>new");
        Assert.Equal("<b>new", field.Text);
        // What looks like markup is plain text with indices of its own: 3 lies before "new" and 6
        // at the end.
        var end = field.Label!.CaretAt(6).X;
        Assert.True(end > field.Label.CaretAt(3).X + 20);
        Assert.Equal(3, field.Label.IndexAt(new Vector2(field.Label.CaretAt(3).X + 1, 0)));

        field.Text = "a  $b";
        // Five characters have six caret places. Each must lead back to its own index, so the two
        // spaces may not fall together.
        Assert.All(Enumerable.Range(0, 6), index => Assert.Equal(index, field.Label.IndexAt(new Vector2(field.Label.CaretAt(index).X, 0))));
    }

    [Fact]
    public void A_text_that_is_too_long_moves_with_the_caret()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        var label = field.Label!;
        // Follows the end of the text, which is where the caret stands after typing and after End,
        // but not after Home.
        float CaretOnScreen() => label.Node.ToWorld(new Vector2(label.CaretAt(field.Text.Length).X, 0)).X;
        field.TakeKeyboard();
        Type(screen, string.Concat(Enumerable.Repeat("long ", 30)));
        Assert.InRange(CaretOnScreen(), 700, 800);
        Keys(screen, default, Key.Home);
        // With the caret at the start the text begins in the field again, and its end lies far
        // outside.
        Assert.True(CaretOnScreen() > 1500);
        Keys(screen, default, Key.End);
        screen.Tap(1000, 1000);
        // When the writing ends, the label fills its field again: 800 wide with its middle at 400.
        Assert.Equal(800, label.Node.Width);
        Assert.Equal(400, label.Node.WorldPosition.X);
    }

    [Fact]
    public void Every_character_must_be_allowed_pasted_ones_too()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        field.Kind = TextFieldKind.LettersAndDigits;
        field.Limit = 5;
        // The validator gives back the character to put in, which may differ from the one typed,
        // or '\0' to leave it out.
        field.Validator = (text, place, character) => character == 'x' ? '\0' : char.ToLowerInvariant(character);
        field.TakeKeyboard();
        var changes = 0;
        field.OnChanged.Add(_ => changes++);
        screen.Run.Host.Clipboard = "A x-B\nc é12345";
        Keys(screen, KeyModifiers.Control, Key.V);
        // Refused characters do not use up the limit: A, B, c, 1 and 2 are the first five to pass.
        // The whole paste is one change, and a "z" that finds no room is none.
        Assert.Equal(("abc12", 1), (field.Text, changes));
        Type(screen, "z");
        Assert.Equal(("abc12", 1), (field.Text, changes));
    }

    /// <summary>
    /// Line breaks and marks without width go, and so do blanks at the ends. A joiner stays where
    /// it stands between signs it shapes, as inside the Persian word and the joined emoji.
    /// </summary>
    [Theory]
    [InlineData("Silk\u2028 & \u200BLoom\u0085\u202E", "Silk & Loom")]
    [InlineData(" \u200D\u3164\u2060\u00A0", "")]
    [InlineData("\u200Dمی\u200Cخواهم 👩\u200D🚀 ", "می\u200Cخواهم 👩\u200D🚀")]
    public void A_pasted_name_has_one_line_and_can_be_seen(string pasted, string seen)
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        field.TakeKeyboard();
        screen.Run.Host.Clipboard = pasted;
        Keys(screen, KeyModifiers.Control, Key.V);
        Assert.Equal(seen, field.Seen);
    }

    [Fact]
    public void A_listener_can_put_another_text_in_place_while_the_player_writes()
    {
        using var screen = new TestScreen();
        var field = Field(screen);
        field.Kind = TextFieldKind.Digits;
        // This sets Text from within its own report. It comes to an end because the second round
        // sets the same text, which reports nothing.
        field.OnChanged.Add(text => field.Text = int.TryParse(text, out var number) ? number.ToString() : "0");
        field.TakeKeyboard();
        Type(screen, "7");
        Keys(screen, default, Key.Backspace);
        Assert.Equal("0", field.Text);
        // After the listener's "0" the field holds "04", which becomes "4". The caret must stay
        // behind it, or the 2 would make "24".
        Type(screen, "4");
        Type(screen, "2");
        Assert.Equal("42", field.Text);
        Assert.Empty(screen.Run.Errors);
    }

    [Fact]
    public void Tab_goes_on_and_hiding_or_escape_ends_the_writing()
    {
        using var screen = new TestScreen();
        var (first, second) = (Field(screen), Field(screen, 200));
        var back = 0;
        screen.Run.Game.Keyboard.OnBack.Add(() => back++);
        first.TakeKeyboard();
        Keys(screen, default, Key.Tab);
        Type(screen, "b");
        Assert.Equal(("", "b"), (first.Text, second.Text));
        // There is no further field after the second one, so Tab ends the writing.
        Keys(screen, default, Key.Tab);
        Assert.False(screen.Run.Host.WantsText);
        second.TakeKeyboard();
        Keys(screen, default, Key.Escape);
        // Escape does both: it ends the writing and is heard once by OnBack.
        Assert.Equal((1, false), (back, screen.Run.Host.WantsText));
        second.TakeKeyboard();
        second.Node.SetActive(false);
        Type(screen, "lost");
        Assert.Equal(("b", false), (second.Text, screen.Run.Host.WantsText));
    }
}
