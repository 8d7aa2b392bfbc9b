using Core.Canvases;

namespace App.Core.Loader;

public sealed partial class StartScreen
{
    private readonly StartPicture m_Picture;
    private readonly Text m_VersionInfo;

    public StartScreen()
    {
        Node.Named("StartScreen").Attach(new Canvas(CanvasOrder.Main));
        Node.Holding(
            (m_Picture = new StartPicture(0)).Node,
            Kit.Text(out m_VersionInfo, Look.Caption.In(Look.Text.WithAlpha(180)), align: TextAlign.Center).Named("Version").AtBottom(60, 40));
    }
}
