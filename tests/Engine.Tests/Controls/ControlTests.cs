/*
 * Drives buttons, toggles, sliders, bars and dropdowns by touch and by property, and checks what
 * they show and report. Each test builds its own TestScreen or TestRun, gathers a control's events
 * in a list or counter, and compares that with what was done to it. Where a control moves over
 * time, as the sinking button and the opening dropdown do, frames must run between the input and
 * the check.
 */
using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Controls;

public class ControlTests
{
    [Fact]
    public void A_button_sinks_while_pressed_and_does_nothing_while_it_may_not_be_used()
    {
        using var screen = new TestScreen();
        var group = screen.Canvas.Attach(new AlphaGroup());
        var node = screen.Box(0, 0, 100, 100);
        var button = node.Attach(new Button { Interactable = false });
        Assert.Equal(0.6f, node.Get<AlphaGroup>()!.Alpha);
        button.Interactable = true;
        Assert.Equal(1, node.Get<AlphaGroup>()!.Alpha);
        var clicks = 0;
        button.OnClick.Add(() => clicks++);

        // One unit from the corner the shrunken button may no longer reach, yet the release there
        // must count as a click. The sinking is seen in LocalMatrix alone; LocalScale keeps its
        // value.
        screen.Press(1, 1);
        screen.Run.Frames(10);
        Assert.True(node.LocalMatrix.M11 < 1);
        Assert.Equal(Vector2.One, node.LocalScale);
        screen.Release(1, 1);
        screen.Run.Frames(20);
        Assert.Equal(1, node.LocalMatrix.M11);
        Assert.Equal(1, clicks);

        button.Interactable = false;
        Assert.Equal(0.6f, node.Get<AlphaGroup>()!.Alpha);
        // Each of the three refusals is put back before the next is tried, so each has to stop the
        // tap alone.
        screen.Tap(50, 50);
        button.Interactable = true;
        group.Interactable = false;
        screen.Tap(50, 50);
        group.Interactable = true;
        button.Enabled = false;
        screen.Tap(50, 50);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void In_a_group_the_old_toggle_goes_off_before_the_new_one_goes_on(bool shown)
    {
        using var run = new TestRun();
        var root = run.Game.Scenes.AddRoot(new Node());
        root.SetActive(shown);
        var group = root.Attach(new ToggleGroup { AllMayBeOff = true });
        var heard = new List<string>();
        var toggles = new[] { "a", "b" }.Select(name =>
        {
            var toggle = root.Add(new Toggle { Group = group });
            toggle.OnChanged.Add(isOn => heard.Add($"{name} {isOn}"));
            return toggle;
        }).ToArray();

        toggles[0].IsOn = true;
        toggles[0].IsOn = true;
        toggles[1].IsOn = true;
        Assert.Equal(["a True", "a False", "b True"], heard);
        group.AllMayBeOff = false;
        toggles[1].IsOn = false;
        Assert.True(toggles[1].IsOn);
        toggles[0].SetSilently(true);
        Assert.False(toggles[1].IsOn);
        group.AllMayBeOff = true;
        toggles[0].IsOn = false;
        Assert.False(toggles[0].IsOn);
        // After the first three reports, the refused switch-off, the silent switch and the last
        // switch-off add just one between them.
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_slider_keeps_its_value_in_range_and_follows_the_hand()
    {
        using var screen = new TestScreen();
        var node = screen.Box(100, 0, 200, 50);
        var (fill, heard) = (node.Add(new Node()), new List<float>());
        var slider = node.Attach(new Slider { Max = 10, FillArea = fill });
        slider.OnChanged.Add(heard.Add);
        // 30 is cut to 10, and 99 is cut to the same 10, so it reports nothing. The smaller Max
        // pulls the value to 5. NaN and a Max below zero together add one report, 0, and while Max
        // is -1 the 3 leaves the value at 0.
        slider.Value = 30;
        slider.Value = 99;
        slider.Max = 5;
        slider.Value = float.NaN;
        slider.Max = -1;
        slider.Value = 3;
        Assert.Equal([10, 5, 0], heard);

        slider.Max = 4;
        screen.Tap(250, 10);
        Assert.Equal(0, slider.Value);
        slider.Interactable = true;
        // The node spans x 100 to 300, so 250 gives 150 / 200 * 4 = 3 and 200 gives 2; far to the
        // left it stays at 0.
        screen.Drag(new(250, 10), new(200, 10), new(-500, 10), new(200, 10));
        Assert.Equal([10, 5, 0, 3, 2, 0, 2], heard);
        Assert.Equal(0.5f, fill.AnchorMax.X);
    }

    /// <summary>
    /// Half and full are plain shares of 400. A share of 4 shows as 60 + 4 / 2 = 62 and one of 40
    /// as 60 + 40 / 2 = 80, while 0 shows nothing at all.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.01f, 62)]
    [InlineData(0.1f, 80)]
    [InlineData(0.5f, 200)]
    [InlineData(1, 400)]
    public void What_has_begun_on_a_bar_is_at_least_as_wide_as_high(float value, float width)
    {
        using var screen = new TestScreen();
        // Its room is known later than its value.
        var row = screen.Canvas.Add(Kit.Column(0).Sized(1000, 500));
        row.Add(Kit.Bar(out var slider, Look.GoldFill, 60));
        slider.Value = 1;
        slider.Value = value;
        row.SetSize(Axis.Horizontal, 400);
        screen.Run.Frames(2);
        Assert.Equal((width, 0), (slider.FillArea!.Width, slider.FillArea.OffsetMin.X));
    }

    [Theory]
    [InlineData(2000, -1)]
    [InlineData(100, 1)]
    public void A_dropdown_opens_where_there_is_room_and_tells_a_new_choice(float height, int side)
    {
        using var screen = new TestScreen();
        screen.Canvas.Add(Kit.Dropdown(out var dropdown, "one", "two", "three").At(0, 0, 300, height));
        dropdown.Node.SetSize(Axis.Horizontal, 600);
        var heard = new List<int>();
        dropdown.OnChanged.Add(heard.Add);
        screen.Tap(400, height + 50);
        screen.Run.Frames(45);
        // The last one is the farthest below the field, or the nearest above it.
        screen.Tap(400, height + 50 + side * (side < 0 ? 3 : 1) * Look.SmallestTap);
        Assert.Equal([2], heard);
        Assert.Equal("three", dropdown.Chosen);
        screen.Run.Frames(30);
        screen.Tap(400, height + 50);
        screen.Run.Frames(30);
        // A tap beside the open list closes it without a choice, so nothing more is heard.
        screen.Tap(1200, 1500);
        screen.Run.Frames(30);
        Assert.Null(screen.Canvas.Find("Options"));
        Assert.Equal([2], heard);
        Assert.Empty(screen.Run.Errors);
    }
}
