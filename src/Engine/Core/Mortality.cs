using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// Something that can be destroyed while others still hold it.
public interface IMortal
{
    bool IsGone { get; }
}

public static class Mortality
{
    /// The one test for "there, and not destroyed"; works through interfaces too.
    public static bool Alive([NotNullWhen(true)] this object? thing) =>
        thing is IMortal mortal ? !mortal.IsGone : thing != null;
}
