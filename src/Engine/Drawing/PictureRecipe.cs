using SkiaSharp;

namespace Engine;

/// <summary>A small picture in words: a line icon (a name from Material.Icons) in its colour, alone or on a tile.</summary>
public sealed record PictureRecipe(string Icon, SKColor Color, Fill? Tile = null);
