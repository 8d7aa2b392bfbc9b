namespace App.Core.UI.Utility;

/// <summary>Pictures by their address.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class IconController : Component
{
    [Inject] private AssetLoader m_AssetLoader = null!;

    /// <summary>Answers none when there is no such picture.</summary>
    public Sprite? LoadSprite(string key) => m_AssetLoader.LoadSync<Sprite>(key).Object;
}
