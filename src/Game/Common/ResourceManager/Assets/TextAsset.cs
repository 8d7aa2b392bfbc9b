namespace ResourceManager;

/// <summary>A shipped text: a configuration, a table.</summary>
public sealed record TextAsset(string Text);
