namespace App.Core.Loader;

/// The picture over everything while the game starts.
public sealed partial class CoreLoaderView : Component
{
    public float Alpha { get => m_CanvasGroup.Alpha; set => m_CanvasGroup.Alpha = value; }
}
