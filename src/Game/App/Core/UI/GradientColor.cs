using SkiaSharp;

namespace App.Core.UI.Utility;

/// <summary>The two colours that a kind of business, or another family of things, is known by.</summary>
public readonly record struct GradientColor(SKColor Color1, SKColor Color2);
