using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public interface IMortal
{
    bool IsGone { get; }
}

public static class Mortality
{
    /// <summary>The one test for "there, and not destroyed"; works through interfaces too.</summary>
    public static bool Alive([NotNullWhen(true)] this object? thing) =>
        thing is IMortal mortal ? !mortal.IsGone : thing != null;
}
