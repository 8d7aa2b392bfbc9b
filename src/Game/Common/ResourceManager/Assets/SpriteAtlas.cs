namespace ResourceManager;

/// <summary>A named set of pictures.</summary>
public sealed class SpriteAtlas(IEnumerable<Sprite> sprites)
{
    private readonly Dictionary<string, Sprite> m_Sprites = sprites.ToDictionary(sprite => sprite.Name);

    public int Count => m_Sprites.Count;
    public IEnumerable<Sprite> Sprites => m_Sprites.Values;
    public Sprite? GetSprite(string sprite) => m_Sprites.GetValueOrDefault(sprite);
}
