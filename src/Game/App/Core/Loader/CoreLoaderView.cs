namespace App.Core.Loader;

/// <summary>The picture over everything while the game starts.</summary>
public sealed partial class CoreLoaderView : Component
{
    public AlphaGroup CanvasGroup => m_CanvasGroup;
}
