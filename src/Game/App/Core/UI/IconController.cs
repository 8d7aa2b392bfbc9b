namespace App.Core.UI.Utility;

/// Pictures by their address.
[ComponentBean, InScene(SceneNames.Core)]
public sealed class IconController : Component
{
    [Inject] private AssetLoader m_AssetLoader = null!;

    /// None when there is no such picture.
    public Sprite? LoadSprite(string key) => m_AssetLoader.LoadSync<Sprite>(key).Object;
}
