using Core.Canvases;
using Material.Icons;

namespace App.Core.Loader;

public sealed partial class StartScreen
{
    private readonly Text m_VersionInfo;
    private readonly Slider m_ProgressSlider;

    public StartScreen()
    {
        Node.Named("StartScreen").Attach(new Canvas(CanvasOrder.Main));
        Node.Holding(
            Kit.Screen(new Node("Back")),
            Brand(),
            Kit.Bar(out m_ProgressSlider, Look.ProgressFill, 40).AtBottom(40, 420, 260),
            Kit.Text(out m_VersionInfo, Look.Caption, align: TextAlign.Center).Named("Version").AtBottom(60, 120));
    }

    public Slider ProgressSlider => m_ProgressSlider;

    /// The overlay of the next scene shows the same, so that the one turns into the other unseen.
    internal static Node Brand() => new Node("Brand").At(0.5f, 0.56f).Holding(
        Kit.Tile(MaterialIconKind.CurrencyUsd, Look.VioletFill, 360).At(0.5f, 0.5f, up: 160),
        Kit.Text(Look.Title.At(150), "Quorvi", TextAlign.Center).Named("Name").At(0.5f, 0.5f, up: -180).Sized(1000, 200));
}
