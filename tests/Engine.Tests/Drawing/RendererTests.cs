using System.Numerics;
using Material.Icons;
using SkiaSharp;
using Xunit;

namespace Engine.Tests.Drawing;

public class RendererTests
{
    private readonly record struct Stage(TestRun Run, MemoryScreen Screen, Node Root) : IDisposable
    {
        public static Stage Open(int width = 360, int height = 740)
        {
            var run = new TestRun();
            var screen = new MemoryScreen(width, height);
            run.Host.Screen = screen;
            return new Stage(run, screen, run.Game.Scenes.AddRoot(new Canvas().Node));
        }

        public SKColor At(float x, float y) => Screen.Picture.GetPixel((int)(x / 4), (int)((Canvas.Units.Y - y) / 4));

        public void Dispose()
        {
            Run.Dispose();
            Screen.Dispose();
        }
    }

    /// <summary>Whatever changes, the screen shows what a fresh drawing of everything would show.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 1)]
    // Turned and rounded edges are blended a little differently when only a part of them is drawn.
    [InlineData(4, 40)]
    [InlineData(5, 40)]
    public void Only_what_changed_is_drawn_and_nothing_old_stays(int seed, int tolerance)
    {
        using var stage = Stage.Open(200, 370);
        var screen = stage.Screen;
        var random = new Random(seed);
        // These change seldom.
        var back = stage.Root.Add(new Panel { Fill = new Fill(SKColors.Navy, SKColors.Black), Color = SKColors.White.WithAlpha(200) }).Node.Stretch();
        var glow = back.Add(new Image { Sprite = new GlowSprite(SKColors.Violet) }).Node.Stretch();
        var nodes = new List<Node> { stage.Root.Add(new Node { SizeDelta = Canvas.Units }) };
        float Number(float from, float to) => from + random.NextSingle() * (to - from);
        SKColor Color() => new((uint)random.NextInt64(1L << 32) | (random.Next(2) == 0 ? 0xFF000000 : 0x40000000));

        for (var step = 0; step < 250; step++)
        {
            if (step % 40 == 20) glow.AnchoredPosition += new Vector2(50, 30);
            if (step % 60 == 30) back.SetActive(!back.ActiveSelf);
            // The window was given another size, or lost its picture.
            if (step % 50 == 49) stage.Run.Host.Screen = screen = new MemoryScreen(200 - step / 100 * 9, 370);
            for (var changes = random.Next(1, 4); changes > 0; changes--)
            {
                var node = nodes[random.Next(nodes.Count)];
                switch (random.Next(nodes.Count < 25 ? 14 : 13))
                {
                    case 0: node.AnchoredPosition += new Vector2(Number(-200, 200), Number(-200, 200)); break;
                    case 1 when tolerance > 1: node.Rotation = random.Next(4) == 0 ? 0 : Number(0, 360); break;
                    case 2 when tolerance > 1: node.LocalScale = new Vector2(random.Next(3) == 0 ? 1 : Number(-1.5f, 1.5f)); break;
                    case 3: node.SizeDelta = new Vector2(Number(0, 900), Number(0, 900)); break;
                    case 4: node.SetActive(!node.ActiveSelf || node == nodes[0]); break;
                    case 5: node.SiblingIndex = random.Next(5); break;
                    case 6: (node.Get<AlphaGroup>() ?? node.Attach(new AlphaGroup())).Alpha = random.Next(3) == 0 ? 1 : Number(0, 1); break;
                    case 7: (node.Get<Mask>() ?? node.Attach(new Mask())).Radius = tolerance > 1 ? 60 : 0; break;
                    case 8 when node.Get<Graphic>() is { } graphic: graphic.Color = Color(); break;
                    case 9 when node.Get<Panel>() is { } panel: panel.Shadow = Shadow.Soft(Number(0, 40)); break;
                    case 10 when node.Get<Text>() is { } text: text.Content = $"$ {random.Next(100000)}"; break;
                    case 11 when node.Get<Graphic>() is { } graphic: graphic.Enabled = !graphic.Enabled; break;
                    case 12 when node != nodes[0] && random.Next(3) == 0:
                        node.Destroy();
                        nodes.RemoveAll(other => other == node || other.Path.StartsWith(node.Path + "/"));
                        break;
                    case 13:
                        var made = node.Add(new Node($"{step}.{changes}") { SizeDelta = new Vector2(Number(20, 900), Number(20, 900)) });
                        made.Attach<Graphic>(random.Next(4) switch
                        {
                            0 => new Panel { Fill = new Fill(Color(), Color()), Radius = random.Next(3) * 40, Shadow = Shadow.Soft(20) },
                            1 => new Image { Color = Color() },
                            2 => new Image { Sprite = new GlowSprite(Color()) },
                            _ => new Text { Content = "Blue Cup", Color = Color() },
                        });
                        nodes.Add(made);
                        break;
                }
            }
            stage.Run.Frames();
            AssertSame(stage.Run.Game, screen.Picture, step, tolerance);
        }
        Assert.Empty(stage.Run.Errors);
    }

    /// <summary>
    /// The card's edge lies between two pixels: the row beside it is not covered, and what is half transparent must not be drawn there twice.
    /// </summary>
    [Fact]
    public void A_card_that_fills_its_mask_covers_no_more_than_the_mask()
    {
        using var stage = Stage.Open();
        stage.Root.Attach(new Image { Color = SKColors.White });
        var mask = stage.Root.Add(new Mask()).Node;
        mask.SizeDelta = new Vector2(601.5f, 601.5f);
        var card = mask.Add(new Image());
        card.Node.SizeDelta = new Vector2(900, 900);
        stage.Root.Add(new Image { Color = SKColors.Black.WithAlpha(100) }).Node.Stretch();
        for (var i = 0; i < 10; i++)
        {
            card.Color = i % 2 == 0 ? SKColors.Red : SKColors.Blue;
            stage.Run.Frames();
            AssertSame(stage.Run.Game, stage.Screen.Picture, i, 1);
        }
    }

    private static void AssertSame(Runtime game, SKBitmap shown, int step, int tolerance)
    {
        using var fresh = new SKBitmap(shown.Info);
        using (var canvas = new SKCanvas(fresh)) game.Renderer.Draw(canvas, shown.Info.Size);
        ReadOnlySpan<byte> a = shown.GetPixelSpan(), b = fresh.GetPixelSpan();
        if (a.SequenceEqual(b)) return;
        for (var i = 0; i < a.Length; i++)
            if (Math.Abs(a[i] - b[i]) > tolerance)
                Assert.Fail($"step {step}: pixel {i / 4 % shown.Width}, {i / 4 / shown.Width} shows {a[i]} in place of {b[i]}");
    }

    [Fact]
    public void A_screen_on_which_nothing_changes_is_not_drawn()
    {
        using var stage = Stage.Open();
        var card = stage.Root.Add(new Panel { Fill = SKColors.Red });
        var hidden = stage.Root.Add(new Node());
        var below = hidden.Add(new Text { Content = "1" });
        hidden.SetActive(false);
        stage.Run.Frames(3);
        var drawn = stage.Run.Game.Renderer.DrawnFrames;

        for (var i = 0; i < 5; i++)
        {
            below.Content = $"{i}";
            card.Node.AnchoredPosition = Vector2.Zero;
            stage.Run.Frames();
        }
        Assert.Equal(drawn, stage.Run.Game.Renderer.DrawnFrames);

        card.Node.AnchoredPosition = new Vector2(4, 0);
        stage.Run.Frames();
        Assert.Equal(drawn + 1, stage.Run.Game.Renderer.DrawnFrames);
        Assert.True(stage.Run.Game.Renderer.DrawnPixels < 40 * 40);
    }

    [Fact]
    public void The_canvas_fits_the_window_and_higher_ones_are_in_front()
    {
        using var stage = Stage.Open(760, 740);
        stage.Run.Game.Scenes.AddRoot(new Canvas(5).Node).Add(new Image { Color = SKColors.Red }).Node.SizeDelta = new Vector2(400);
        stage.Run.Game.Scenes.AddRoot(new Canvas(3).Node).Attach(new Image { Color = SKColors.Blue });
        stage.Run.Frames();

        var picture = stage.Screen.Picture;
        Assert.Equal(SKColors.Red, picture.GetPixel(380, 370));
        // At its edges the picture fades into what lies beside it.
        Assert.Equal(SKColors.Blue, picture.GetPixel(216, 1));
        Assert.Equal(SKColors.Blue, picture.GetPixel(543, 738));
        Assert.Equal(picture.GetPixel(0, 0), picture.GetPixel(198, 370));
        Assert.Equal(picture.GetPixel(0, 0), picture.GetPixel(561, 370));
    }

    [Fact]
    public void Alpha_multiplies_down_the_tree_and_masks_cut()
    {
        using var stage = Stage.Open();
        stage.Root.Attach(new Image { Color = SKColors.Black });
        var mask = stage.Root.Add(new Mask { Padding = new Edges(200, 0, 0, 0) }).Node;
        mask.SizeDelta = new Vector2(800, 800);
        mask.Attach(new AlphaGroup { Alpha = 0.5f });
        var card = mask.Add(new Panel { Fill = SKColors.White, Radius = 20, Alpha = 0.5f }).Node;
        card.SizeDelta = new Vector2(1200, 1200);
        stage.Run.Frames();

        Assert.InRange(stage.At(720, 1480).Red, 62, 66);
        Assert.InRange(stage.At(1110, 1480).Red, 62, 66);
        Assert.Equal(0, stage.At(1130, 1480).Red);
        Assert.Equal(0, stage.At(510, 1480).Red);
    }

    [Fact]
    public void Pictures_that_are_not_shown_any_more_do_not_fill_the_memory()
    {
        using var stage = Stage.Open();
        var panel = stage.Root.Add(new Panel { Radius = 50 });
        panel.Node.SizeDelta = Canvas.Units;
        for (var i = 0; i < 100; i++)
        {
            panel.Fill = new Fill(SKColors.Black, new SKColor((uint)i));
            stage.Run.Frames();
        }
        Assert.InRange(stage.Run.Game.Renderer.KeptBytes, 1, 20 * stage.Screen.Picture.ByteCount);
    }

    [Fact]
    public void Equal_pictures_are_kept_once()
    {
        using var stage = Stage.Open();
        Node Tile() => Kit.Tile(MaterialIconKind.Home, Look.GoldFill, 200);
        stage.Root.Add(Tile());
        stage.Run.Frames();
        var one = stage.Run.Game.Renderer.KeptBytes;
        stage.Root.Add(Tile()).AnchoredPosition = new Vector2(300, 0);
        stage.Run.Frames();
        Assert.Equal(one, stage.Run.Game.Renderer.KeptBytes);
        Assert.True(one > 0);
    }

    private sealed class Broken : Graphic
    {
        protected override void Paint(SKCanvas canvas, SKRect rect)
        {
            canvas.Save();
            canvas.Scale(0);
            throw new InvalidOperationException("no paint left");
        }
    }

    [Fact]
    public void One_that_cannot_be_painted_is_logged_and_the_others_are_drawn()
    {
        using var stage = Stage.Open();
        stage.Root.Add(new Broken());
        stage.Root.Add(new Panel { Fill = SKColors.Red, Radius = 10 }).Node.SizeDelta = new Vector2(200);
        stage.Run.Frames(2);
        Assert.Equal(SKColors.Red, stage.At(720, 1480));
        Assert.Contains("Broken", Assert.Single(stage.Run.Errors));
    }

    /// <summary>Waits until it may be painted.</summary>
    private sealed class SlowSprite(SKColor colour, ManualResetEventSlim mayGoOn) : Sprite("slow")
    {
        protected override object Made => colour;
        public override Vector2 Size => default;
        public override bool TakesLong => true;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            mayGoOn.Wait(10_000);
            using var paint = new SKPaint { Color = colour };
            canvas.DrawRect(rect, paint);
        }
    }

    [Fact]
    public void What_takes_long_comes_later_and_the_old_picture_stays_until_then()
    {
        using var stage = Stage.Open();
        stage.Run.Game.Renderer.PaintsAside = true;
        stage.Run.Frames();
        using var gate = new ManualResetEventSlim();
        var image = stage.Root.Add(new Node { SizeDelta = new(400) }).Attach(new Image { Sprite = new SlowSprite(SKColors.Red, gate) });
        SKColor Seen() => stage.At(720, 1480);
        void UntilSeen(SKColor color)
        {
            for (var i = 0; i < 1000 && Seen() != color; i++) { stage.Run.Frames(); Thread.Sleep(5); }
            Assert.Equal(color, Seen());
        }

        stage.Run.Frames(20);
        Assert.Equal(Surround.Color, Seen());
        gate.Set();
        UntilSeen(SKColors.Red);

        gate.Reset();
        image.Sprite = new SlowSprite(SKColors.Lime, gate);
        image.Node.AnchoredPosition += new Vector2(40, 0);
        stage.Run.Frames(5);
        Assert.Equal(SKColors.Red, Seen());
        // Whoever comes back with another picture shows nothing old.
        image.Node.SetActive(false);
        image.Sprite = new SlowSprite(SKColors.Yellow, gate);
        image.Node.SetActive(true);
        stage.Run.Frames();
        Assert.Equal(Surround.Color, Seen());
        gate.Set();
        UntilSeen(SKColors.Yellow);

        // A picture of the whole is never without something.
        image.Sprite = new SlowSprite(SKColors.Blue, gate);
        using var picture = stage.Run.Game.Renderer.Picture(360);
        Assert.Equal(SKColors.Blue, picture.GetPixel(185, 370));
        Assert.Empty(stage.Run.Errors);
    }

    [Fact]
    public void A_frame_is_as_dark_as_the_night_until_its_picture_is_there()
    {
        using var stage = Stage.Open();
        stage.Run.Game.Renderer.PaintsAside = true;
        stage.Run.Frames();
        using var gate = new ManualResetEventSlim();
        var panel = stage.Root.Add(new Panel { Fill = SKColors.White, Picture = new SlowSprite(SKColors.Red, gate) });
        panel.Node.SizeDelta = new(400);
        stage.Run.Frames(5);
        Assert.InRange(stage.At(720, 1480).Green, 1, 50);
        gate.Set();
        for (var i = 0; i < 1000 && stage.At(720, 1480) != SKColors.Red; i++) { stage.Run.Frames(); Thread.Sleep(5); }
        Assert.Equal(SKColors.Red, stage.At(720, 1480));
        // One without a picture has its own colour.
        panel.Picture = null;
        stage.Run.Frames();
        Assert.Equal(SKColors.White, stage.At(720, 1480));
    }

    /// <summary>Red to the left of the canvas, green to the right, and blue on it.</summary>
    private sealed class SidesSprite() : Sprite("sides")
    {
        public int Drawn { get; private set; }
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            Drawn++;
            canvas.Clear(SKColors.Blue);
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(rect with { Right = 0 }, paint);
            paint.Color = SKColors.Lime;
            canvas.DrawRect(rect with { Left = Canvas.Units.X }, paint);
        }
    }

    [Fact]
    public void Beside_the_canvas_a_wide_window_shows_a_picture_that_is_painted_once()
    {
        using var stage = Stage.Open(width: 1000);
        var sides = new SidesSprite();
        stage.Run.Game.State<Backdrop>().Beside = sides;
        var panel = stage.Root.Add(new Panel { Fill = SKColors.White });
        panel.Node.Stretch();
        stage.Run.Frames();
        SKColor Seen(int x) => stage.Screen.Picture.GetPixel(x, 370);
        Assert.Equal((SKColors.Red, SKColors.Red, SKColors.White, SKColors.Lime, SKColors.Lime), (Seen(0), Seen(318), Seen(500), Seen(682), Seen(999)));

        var drawn = sides.Drawn;
        panel.Fill = SKColors.Yellow;
        stage.Run.Frames();
        Assert.Equal((SKColors.Red, SKColors.Yellow, SKColors.Lime, drawn), (Seen(318), Seen(500), Seen(682), sides.Drawn));

        // The dark behind a popup goes on there.
        var dark = stage.Root.Add(new Panel { Fill = SKColors.Black.WithAlpha(102), CoversSides = true });
        dark.Node.Stretch();
        stage.Run.Frames();
        Assert.Equal((new SKColor(153, 0, 0), new SKColor(153, 153, 0), new SKColor(0, 153, 0), drawn), (Seen(0), Seen(500), Seen(999), sides.Drawn));
        dark.Node.Destroy();
        stage.Run.Frames();
        Assert.Equal((SKColors.Red, SKColors.Yellow, SKColors.Lime), (Seen(0), Seen(500), Seen(999)));

        // A window that grows a little has a picture already, and one in the shape of the canvas needs none.
        using var wider = new MemoryScreen(1100, 740);
        stage.Run.Host.Screen = wider;
        stage.Run.Frames();
        Assert.Equal((SKColors.Red, SKColors.Lime, drawn), (wider.Picture.GetPixel(0, 370), wider.Picture.GetPixel(1099, 370), sides.Drawn));
        using var whole = new MemoryScreen(360, 740);
        stage.Run.Host.Screen = whole;
        stage.Run.Frames();
        Assert.Equal((SKColors.Yellow, SKColors.Yellow, drawn), (whole.Picture.GetPixel(0, 370), whole.Picture.GetPixel(359, 370), sides.Drawn));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 900)]
    [InlineData(900, 1)]
    public void No_window_is_too_small_to_be_drawn(int width, int height)
    {
        using var stage = Stage.Open(width, height);
        stage.Root.Add(new Panel { Fill = SKColors.White }).Node.Stretch();
        stage.Run.Frames();
        Assert.True(stage.Screen.HasPicture);
    }

    [Fact]
    public void What_changes_behind_a_window_is_there_when_it_closes()
    {
        using var stage = Stage.Open();
        var behind = stage.Root.Add(new Panel { Fill = SKColors.Red }).Node;
        behind.SizeDelta = new Vector2(400);
        stage.Root.Add(new Panel { Fill = SKColors.White }).Node.At(0, 0).SizeDelta = new Vector2(100);
        var moving = stage.Root.Add(new Panel { Fill = SKColors.Lime }).Node;
        moving.SizeDelta = new Vector2(100);
        var window = stage.Root.Add(new Panel { Fill = SKColors.Blue }).Node;
        window.SizeDelta = Canvas.Units;
        window.SetActive(false);
        // Long enough for all that stands still to become one image.
        for (var i = 0; i < 30; i++)
        {
            moving.AnchoredPosition = new Vector2(0, 300 + 10 * i);
            stage.Run.Frames();
        }

        window.SetActive(true);
        stage.Run.Frames();
        behind.Get<Panel>()!.Fill = SKColors.Yellow;
        stage.Run.Frames();
        window.SetActive(false);
        stage.Run.Frames();
        Assert.Equal(SKColors.Yellow, stage.At(720, 1480));
    }

    [Fact]
    public void Pictures_that_were_scrolled_away_make_room_for_new_ones()
    {
        using var stage = Stage.Open();
        using var gate = new ManualResetEventSlim(true);
        var stays = stage.Root.Add(new Node { SizeDelta = new(400) }).Attach(new Image { Sprite = new SlowSprite(SKColors.Red, gate) });
        var changes = stage.Root.Add(new Node { SizeDelta = Canvas.Units * 0.9f, AnchoredPosition = new(0, 1) }).Attach(new Image());
        changes.Node.SetFirst();
        for (var i = 0; i < 30; i++)
        {
            changes.Sprite = new SlowSprite(new SKColor((byte)i, 0, 0), gate);
            stage.Run.Frames();
        }
        Assert.InRange(stage.Run.Game.Renderer.KeptBytes, 3 * 360 * 740 * 4, 6 * 360 * 740 * 4);
        Assert.Equal(SKColors.Red, stage.At(720, 1480));
    }

    [Fact]
    public void What_changes_behind_a_window_is_not_drawn()
    {
        using var stage = Stage.Open();
        var behind = stage.Root.Add(new Panel { Fill = SKColors.Red }).Node;
        behind.SizeDelta = new(200);
        var window = stage.Root.Add(new Panel { Fill = SKColors.Navy, Radius = 80, Shadow = Shadow.Soft(30) }).Node;
        window.SizeDelta = new(1000);
        stage.Run.Frames(3);
        var drawn = stage.Run.Game.Renderer.DrawnFrames;
        behind.AnchoredPosition = new(100, 0);
        stage.Run.Frames();
        behind.SetActive(false);
        stage.Run.Frames();
        Assert.Equal(drawn, stage.Run.Game.Renderer.DrawnFrames);

        behind.SetActive(true);
        behind.AnchoredPosition = new(550, 0);
        stage.Run.Frames();
        Assert.Equal(SKColors.Red, stage.At(720 + 600, 1480));
        window.SetActive(false);
        stage.Run.Frames();
        Assert.Equal(SKColors.Red, stage.At(720 + 470, 1480));
    }
}
