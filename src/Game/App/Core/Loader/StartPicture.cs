using SkiaSharp;

namespace App.Core.Loader;

/// <summary>
/// The street in the evening with the game's name; a car drives along the bar below. Two scenes show it, so that the one turns into the other unseen.
/// </summary>
public sealed class StartPicture : Component
{
    private const float CarWidth = 900, CarHeight = 380, Rear = 310, SmallestStep = 0.04f;

    private readonly Slider m_Progress;

    public StartPicture(float progress)
    {
        var back = new Node("Back").Fills();
        back.Attach(new Image { Sprite = AssetCatalog.Picture("start") });
        var bar = Kit.Frame(Look.Night.WithAlpha(140), 13).Named("Bar").AtBottom(26, 144, 110);
        var filled = bar.Add(Kit.Frame(Look.GoldFill, 13, Shadow.Around(Look.Orange), 0).Named("Filled").Fills());
        var car = bar.Add(Kit.Picture(AssetCatalog.Picture("start-car"), 0).Named("Car").Sized(CarWidth, CarHeight).At(0, 0.5f, up: 104));
        car.Pivot = new(Rear / CarWidth, 0.5f);
        m_Progress = bar.Attach(new Slider { FillArea = filled, Handle = car, Value = progress });
        Node.Named("Start")
            .Fills()
            .Holding(back, Title(new SKColor(0x1A, 0x0C, 0x50, 130), 514), Title(SKColors.White, 500, new Fill(SKColors.White, new(0xFF, 0xDD, 0x96))), bar);
    }

    public void DriveTo(float progress)
    {
        Runtime.Tweens.Kill(this);
        Tween.Virtual(m_Progress.Value, progress, 0.25, value =>
        {
            // The start has better things to do than to draw each frame.
            if (Math.Abs(value - m_Progress.Value) > SmallestStep || value == progress) m_Progress.Value = (float)value;
        }).Target(this);
    }

    private static Node Title(SKColor color, float fromTop, Fill? gradient = null)
    {
        var name = Kit.Text(out var text, new TextStyle(330, Weight.Black, color), "Quorvi", TextAlign.Center).Named("Name").AtTop(400, fromTop - 170);
        text.Gradient = gradient;
        return name;
    }
}
