namespace App.Core.Windows;

/// <summary>Top of the stack. The key is empty when nothing is open.</summary>
public readonly record struct WindowPeekInfo(string TopWindowKey, int OpenedWindowCount)
{
    public static readonly WindowPeekInfo Empty = new("", 0);
    public bool HasOpenedWindows => OpenedWindowCount > 0;
}
