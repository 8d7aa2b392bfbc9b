namespace ResourceManager;

/// A shipped text: a configuration, a table.
public sealed record TextAsset(string Text);
