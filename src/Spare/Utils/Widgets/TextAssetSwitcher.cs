namespace Utils;

/// <summary>Sets a text in one weight while something holds, and in another while it does not.</summary>
public sealed class TextAssetSwitcher(Text text, Weight enabled, Weight disabled)
{
    public void Switch(bool status) => text.Weight = status ? enabled : disabled;
}
