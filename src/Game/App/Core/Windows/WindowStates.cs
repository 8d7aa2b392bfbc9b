namespace App.Core.Windows;

/// <summary>The states a window goes through. The first of each pair is asked for, the second is where it comes to rest.</summary>
public static class WindowStates
{
    public const string Opening = "opening", Opened = "opened";
    public const string Revealing = "revealing"; // rests in Opened
    public const string Hiding = "hiding", Hidden = "hidden";
    public const string Closing = "closing", Closed = "closed";

    internal static string RestOf(string state) => state switch
    {
        Closing => Closed,
        Hiding => Hidden,
        _ => Opened,
    };

    internal static bool Shows(string state) => state is Opening or Revealing;
}
