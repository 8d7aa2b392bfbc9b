using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Engine.Tests.Drawing;

public class TextTests
{
    private const int Margin = 100;

    /// <summary>The text in a rectangle of this size, at one pixel a unit, near the upper left corner.</summary>
    private static SKBitmap Draw(Text text, float width, float height)
    {
        using var run = new TestRun();
        var root = run.Game.Scenes.AddRoot(new Canvas().Node);
        text.Node.AnchorMin = text.Node.AnchorMax = text.Node.Pivot = new Vector2(0, 1);
        text.Node.AnchoredPosition = new Vector2(Margin, -Margin);
        text.Node.SizeDelta = new Vector2(width, height);
        root.Add(text);
        return run.Game.Renderer.Picture(1440);
    }

    /// <summary>The rectangle of the pixels that are lit.</summary>
    private static SKRectI Ink(SKBitmap picture, Func<SKColor, bool>? counts = null)
    {
        counts ??= color => Math.Max(color.Red, color.Blue) > 80;
        var ink = new SKRectI(int.MaxValue, int.MaxValue, 0, 0);
        for (var y = 0; y < 500; y++)
            for (var x = 0; x < picture.Width; x++)
                if (counts(picture.GetPixel(x, y)))
                    ink = new SKRectI(Math.Min(ink.Left, x), Math.Min(ink.Top, y), Math.Max(ink.Right, x), Math.Max(ink.Bottom, y));
        return ink;
    }

    [Theory]
    [InlineData(Weight.Regular)]
    [InlineData(Weight.SemiBold)]
    [InlineData(Weight.Bold)]
    [InlineData(Weight.Black)]
    public void Figures_keep_their_width_while_they_count(Weight weight)
    {
        var widths = Enumerable.Range(0, 10)
            .Select(digit => new Text { Content = $"$ {digit}{digit} {digit}{digit}{digit},{digit}{digit}", Weight = weight }.Measure().X);
        Assert.Single(widths.Distinct());
    }

    [Theory]
    [InlineData(TextAlign.Center, "One ticket finishes the upgrade of Silk & Thread at once.", 1000, 500, 850)]
    [InlineData(TextAlign.Center, "Investments portfolio", 320, 260, 320)] // no word is broken for it
    [InlineData(TextAlign.Left, "One ticket finishes the upgrade of Silk & Thread at once.", 1160, 800, 1050)]
    [InlineData(TextAlign.Left, "One ticket finishes the upgrade of Silk & Thread at once.", 1000, 850, 1000)]
    public void A_paragraph_does_not_end_in_a_single_word(TextAlign align, string content, float room, float least, float most)
    {
        using var run = new TestRun();
        var text = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Text { Content = content, Overflow = Overflow.Wrap, Align = align });
        text.Node.SizeDelta = new Vector2(room, 200);
        var (place, _) = text.Written;
        Assert.InRange(place.Width, least, most);
        Assert.Equal(text.Measure(room).Y, place.Height, 1f);
    }

    [Theory]
    [InlineData(Overflow.Ellipsis, TextAlign.Left)]
    [InlineData(Overflow.Shrink, TextAlign.Center)]
    [InlineData(Overflow.Shrink, TextAlign.Right)]
    [InlineData(Overflow.Wrap, TextAlign.Left)]
    public void A_long_text_stays_in_its_rectangle(Overflow overflow, TextAlign align)
    {
        foreach (var length in (int[])[3, 8, 30])
        {
            var text = new Text { Content = string.Join(' ', Enumerable.Repeat("Silk", length)), Overflow = overflow, Align = align };
            using var picture = Draw(text, 260, 160);
            var ink = Ink(picture);
            Assert.True(ink is { Left: >= 98, Top: >= 98, Right: <= 362, Bottom: <= 262 } && ink.Width > 150, $"{length}: {ink}");
        }
    }

    [Fact]
    public void Marks_may_be_closed_in_the_wrong_order_or_not_at_all()
    {
        using var picture = Draw(new Text { Content = "<color=#FF0000><size=100>HH</color>H</size> <b>a < b <i> <color=\"#0000FF\">HH" }, 900, 120);
        var (red, blue, all) = (Ink(picture, c => c is { Red: > 200, Blue: < 50 }), Ink(picture, c => c is { Red: < 50, Blue: > 200 }), Ink(picture));
        Assert.InRange(red.Height, 65, 75);
        Assert.InRange(blue.Height, 30, 38);
        Assert.True(red.Left < all.Left + 3 && blue.Right > all.Right - 3 && red.Right < blue.Left, $"{red} {blue} {all}");

        // What is no mark is text.
        Assert.Equal(new Text { Content = "a < b" }.Measure(), new Text { Content = "<b></b>a < b" }.Measure());
        Assert.True(new Text { Content = "<i>x" }.Measure().X > new Text { Content = "x" }.Measure().X);
    }

    [Theory]
    [InlineData("<b></b>")]
    [InlineData("\n")]
    [InlineData("\ud83d")]
    public void A_text_without_a_letter_can_be_drawn(string content)
    {
        using var run = new TestRun();
        run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Text { Content = content });
        using var picture = run.Game.Renderer.Picture(360);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_paragraph_grows_in_height_when_it_gets_narrow()
    {
        var text = new Text { Content = "One ticket finishes the upgrade of Silk & Thread at once.", Overflow = Overflow.Wrap };
        var (wide, narrow) = (text.Measure(), text.Measure(400));
        Assert.True(narrow.X <= 400 && MathF.Abs(narrow.Y - 4 * wide.Y) < 5, $"{wide} {narrow}");
    }

    [Theory]
    [InlineData("The bank asks for $ 1 250 000,75 at once.")]
    [InlineData("הבנק מבקש $ 1 250 000,75 בבת אחת.")]
    public void An_amount_stays_in_one_line_and_in_its_order(string content)
    {
        using var run = new TestRun();
        var text = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Text { Content = content, Overflow = Overflow.Wrap });
        // Before the first one the caret stands where the letters end.
        var figures = Enumerable.Range(0, content.Length).Where(i => char.IsDigit(content[i])).Skip(1).ToArray();
        for (var width = 400; width < 1000; width += 50)
        {
            text.Node.SizeDelta = new Vector2(width, 400);
            var places = figures.Select(text.CaretAt).ToArray();
            Assert.Single(places.Select(place => place.YMin).Distinct());
            Assert.Equal(places.OrderBy(place => place.XMin), places);
        }
    }

    [Theory]
    [InlineData("The film will take another 8 h 19 min 5 s of your time.", "8 h 19 min 5 s")]
    [InlineData("Съёмки этого фильма займут 27ч 05мин, не меньше.", "27ч 05мин")]
    [InlineData("Третья звезда слева — ваша, остальные ничьи.", "слева —")]
    public void What_belongs_together_stays_in_one_line(string content, string whole)
    {
        using var run = new TestRun();
        Text.Units.UnionWith(["h", "min", "s"]);
        var text = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Text { Content = content, Overflow = Overflow.Wrap });
        var start = content.IndexOf(whole, StringComparison.Ordinal);
        for (var width = 450; width < 1000; width += 25)
        {
            text.Node.SizeDelta = new Vector2(width, 400);
            Assert.Single(Enumerable.Range(start + 1, whole.Length - 1).Select(i => text.CaretAt(i).YMin).Distinct());
        }
    }
}
