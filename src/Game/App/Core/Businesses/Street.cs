using System.Numerics;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// The player's own street before the dark town: all houses, then an empty plot. It is as long as it has to be, and is pulled along by hand.
/// Where there are very many, those of a kind share one.
/// The street has one size wherever it stands, so that all screens share its pictures.
/// </summary>
public sealed class Street : Component
{
    /// <summary>From its upper edge to the feet of the houses.</summary>
    public const float Ground = 700;
    /// <summary>So many houses stand in it: there is one for each kind.</summary>
    public const int Places = 14;
    /// <summary>So many are seen at once in full size. Where there are more, all are a little smaller, for one more to fit in.</summary>
    private const float Seen = 3.75f, SeenOfMany = 4;
    private const float Pavement = 130, Side = 484, Foot = 440f / 512, GroundInRow = 10, Overshoot = 1.04f;
    private const double SecondsToRise = 0.5, SecondsOfIncome = 1.2;
    /// <summary>From here on there is no room for the cents.</summary>
    private const int LargeSum = 1000_00;

    private readonly Image[] m_Houses = new Image[Places + 1];
    private readonly Image[] m_Lights = new Image[Places + 1];
    private readonly Text[] m_Counts = new Text[Places + 1];
    private readonly Node m_Row;
    private readonly ScrollView m_Scroll;
    private readonly Sprite? m_Plot = AssetCatalog.Picture("street-plot");
    private IReadOnlyList<StreetHouse>? m_Shown;

    /// <summary>The moon is a little larger, higher and nearer to the middle where there is more sky.</summary>
    public Street(float moonlit = 0)
    {
        Node.Named("Street").AtTop(Ground + Pavement);
        var row = new Node("Houses").AtTop(Ground + 10);
        row.Attach(new Mask());
        m_Row = row.Add(new Node("Row").Sized(0, Ground + 10).At(0, 0));
        m_Scroll = row.Attach(new ScrollView { Content = m_Row, Horizontal = true, Vertical = false });
        for (var i = 0; i < m_Houses.Length; i++)
            m_Row.Add(Kit.Picture(out m_Lights[i], null, 1.3f * Side).Named("Light").Hidden().At(0, 0, Middle(i) - 0.65f * Side, -0.3f * Side));
        for (var i = 0; i < m_Houses.Length; i++) m_Row.Add(Kit.Picture(out m_Houses[i], null, Side).Hidden().At(0, 0, Middle(i), GroundInRow));
        for (var i = 0; i < m_Houses.Length; i++)
        {
            var house = m_Houses[i].Node;
            // A house grows from its feet.
            house.Pivot = new Vector2(0.5f, 1 - Foot);
            house.Add(Kit.Frame(Look.Night.WithAlpha(200), 30)
                .Named("Count")
                .Sized(96, 60)
                .At(0.5f, 0, 120, 84)
                .Holding(Kit.Text(out m_Counts[i], Look.Caption.In(Look.Text), align: TextAlign.Center).Fills()));
        }
        var pavement = new Node("Pavement").AtBottom(Pavement);
        pavement.Attach(new Image { Sprite = new PavementSprite() });
        Node.Holding(
            Kit.Picture(new DuskSprite(), 0).Named("Dusk").AtTop(Ground + 400, -400),
            Kit.Picture(AssetCatalog.Picture("street-moon"), 290 + 0.6f * moonlit).Named("Moon").At(1, 1, -10 - moonlit, 125 + 0.6f * moonlit),
            Kit.Picture(AssetCatalog.Picture("street-town"), 0).Named("Town").Sized(1800, Ground).At(0, 1, -120),
            row, pavement);
    }

    private static float Middle(int place) => 242 + 350 * place;

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetStreetSignal, Street>(this);
        EventManagerWithContextClean.Listen<StreetChangedSignal, StreetInfo>(this, Show);
        EventManagerWithContextClean.Listen<StreetEarnedSignal, IReadOnlyList<BigInteger>>(this, Earn);
    }

    protected override void OnDestroyed()
    {
        EventManagerWithContextClean.StopListen<StreetChangedSignal>(this);
        EventManagerWithContextClean.StopListen<StreetEarnedSignal>(this);
    }

    public void Show(StreetInfo info)
    {
        var houses = info.Houses;
        var places = houses.Count + (info.HasPlot ? 1 : 0);
        m_Row.LocalScale = new Vector2(Seen / Math.Clamp(places, Seen, SeenOfMany));
        m_Row.SetSize(Axis.Horizontal, Middle(places - 1) + Middle(0));
        if (m_Shown is { } before && houses.Sum(house => house.Businesses) == before.Sum(house => house.Businesses) + 1)
            Welcome(houses.TakeWhile((house, place) => place < before.Count && house.Businesses <= before[place].Businesses).Count());
        // At first one sees the newest, and the plot.
        if (m_Shown == null) m_Scroll.HorizontalPosition = 1;
        m_Shown = houses;
        // The first plot is the middle of the street.
        m_Houses[0].Node.AnchoredPosition = new Vector2(houses.Count == 0 ? Canvas.Units.X / 2 : Middle(0), GroundInRow);
        for (var i = 0; i < m_Houses.Length; i++)
        {
            var (old, house) = (m_Houses[i].Sprite, i < houses.Count ? houses[i].Picture : i == houses.Count && info.HasPlot ? m_Plot : null);
            var count = i < houses.Count ? houses[i].Businesses : 1;
            m_Counts[i].Node.Parent!.SetActive(count > 1);
            m_Counts[i].Content = $"× {count}";
            if (Equals(old, house)) continue;
            m_Houses[i].Node.SetActive(house != null);
            m_Houses[i].Sprite = house;
            m_Lights[i].Sprite = i < houses.Count
                && house is DrawingSprite { Recipe.IsDark: false } drawing ? new GlowSprite(drawing.Light.WithAlpha(110)) : null;
            m_Lights[i].Node.SetActive(m_Lights[i].Sprite != null);
            if (old != null && i < houses.Count) Rise(m_Houses[i].Node, WonBy(old, house!));
        }
    }

    /// <summary>Once it has risen, a new business has its moment, also where it shares a house.</summary>
    private void Welcome(int place)
    {
        var hidden = m_Row.LocalScale.X * m_Row.Width - Canvas.Units.X;
        m_Scroll.HorizontalPosition = hidden <= 0 ? 0 : Math.Clamp((m_Row.LocalScale.X * Middle(place) - Canvas.Units.X / 2) / hidden, 0, 1);
        var house = m_Houses[place].Node;
        this.CallLater(() =>
        {
            // A list may cover it.
            if (Runtime.Pointer.HitAt(house.ToWorld(new Vector2(house.Rect.Center.X, house.Rect.YMin + 150)))?.IsIn(house) == true) Celebration.Large(house);
        }, SecondsToRise);
    }

    /// <summary>What the kinds have just earned stands over their houses for a moment, over one after the other.</summary>
    private void Earn(IReadOnlyList<BigInteger> sums)
    {
        var after = 0.0;
        for (var i = 0; i < Math.Min(sums.Count, m_Houses.Length); i++)
        {
            if (sums[i].IsZero || !IsSeen(i)) continue;
            var (place, sum) = (i, sums[i]);
            if (after == 0) ShowSum(place, sum);
            else this.CallLater(() => ShowSum(place, sum), after);
            after += SecondsOfIncome;
        }
    }

    private bool IsSeen(int place) => m_Row.AnchoredPosition.X + m_Row.LocalScale.X * Middle(place) is var x && x > 0 && x < Canvas.Units.X;

    private void ShowSum(int place, BigInteger earned)
    {
        if (!Node.ActiveInHierarchy) return;
        var (house, lit) = (m_Houses[place].Sprite, m_Houses[place].Sprite.Lit());
        var roof = house == null ? 0 : (house.Foot - house.Body.Top) * Side;
        var sum = Kit.Frame(new Fill(new(0x17, 0x64, 0x4F), new(0x12, 0x3F, 0x4A)), 46, 18)
            .Named("Earned")
            .Sized(320, 92)
            .At(0, 0, Middle(place) - 160, roof);
        m_Row.Add(sum.Holding(
            Kit.Picture(AssetCatalog.Picture("coin"), 64).At(0, 0.5f, 14),
            Kit.Text(
                Look.Label.In(earned.Sign < 0 ? Look.Red : Look.Text),
                (earned.Sign < 0 ? "-" : "+") + (earned >= LargeSum ? Money.FormatWhole(earned) : Money.FormatWithStrip(BigInteger.Abs(earned))),
                TextAlign.Center).Fills(84, 0, 24))).Appear();
        if (earned.Sign > 0) m_Houses[place].Sprite = lit;
        this.CallLater(() =>
        {
            sum.Destroy();
            if (Equals(m_Houses[place].Sprite, lit)) m_Houses[place].Sprite = house;
        }, SecondsOfIncome);
    }

    /// <summary>How much higher it is than what stood there.</summary>
    private static float WonBy(Sprite old, Sprite house) => old is DrawingSprite { Recipe: var before } && house is DrawingSprite { Recipe: var now }
        && before.File == now.File ? Math.Max(0, before.Sunk - now.Sunk) / 512 * Side : Side;

    /// <summary>Out of the ground: a new house as a whole, an old one by the floor that it has won.</summary>
    private static void Rise(Node house, float height)
    {
        if (height == 0) return;
        var place = new Vector2(house.AnchoredPosition.X, GroundInRow);
        house.AnchoredPosition = place - new Vector2(0, height);
        new Sequence()
            .Append(Tween.Move(house, place, 0.6 * SecondsToRise).Ease(Ease.OutQuad))
            .Append(Tween.Scale(house, Overshoot, 0.15 * SecondsToRise))
            .Append(Tween.Scale(house, 1, 0.25 * SecondsToRise)).Target(house);
    }

    internal static void DrawPavement(SKCanvas canvas, SKRect rect)
    {
        using (var stone = new Fill(new(0x35, 0x41, 0x8C), new(0x17, 0x1E, 0x49, 0)).Paint(canvas, rect)) canvas.DrawRect(rect, stone);
        using var curb = new SKPaint { Color = SKColors.White.WithAlpha(70) };
        canvas.DrawRect(rect with { Bottom = rect.Top + 5 }, curb);
    }

    /// <summary>The last light behind the town.</summary>
    private sealed class DuskSprite() : Sprite("dusk")
    {
        private static readonly SKColor s_violet = new(0x6C, 0x4A, 0xD8), s_rose = new(0xC8, 0x5C, 0xB4);

        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            using var shader = SKShader.CreateLinearGradient(new(0, rect.Top), new(0, rect.Bottom),
                [s_violet.WithAlpha(0), s_violet.WithAlpha(60), s_violet.WithAlpha(180), s_rose.WithAlpha(220)], [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp);
            using var light = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawRect(rect, light);
        }
    }

    internal sealed class PavementSprite() : Sprite("pavement")
    {
        protected override object Made => Pavement;
        public override Vector2 Size => default;
        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color) => DrawPavement(canvas, rect);
    }
}
