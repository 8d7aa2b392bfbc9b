namespace App.Core.Loader;

/// The picture over everything while the game starts.
public sealed partial class CoreLoaderView : Component
{
    public AlphaGroup CanvasGroup => m_CanvasGroup;
}
