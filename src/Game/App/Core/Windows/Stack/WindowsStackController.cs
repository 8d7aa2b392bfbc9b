using System.Collections;

namespace App.Core.Windows;

/// <summary>The keys of the open windows, the top one last.</summary>
internal sealed class WindowsStackController(ILogger logger) : IEnumerable<string>
{
    private readonly List<string> m_Stack = [];

    public int Count => m_Stack.Count;
    public bool Contains(string windowKey) => m_Stack.Contains(windowKey);
    public WindowPeekInfo Peek() => Count == 0 ? WindowPeekInfo.Empty : new WindowPeekInfo(m_Stack[^1], Count);

    public WindowPushInfo Push(WindowPushArgs args)
    {
        var windowKey = args.WindowKey;
        var top = m_Stack.LastOrDefault();
        if (top == windowKey)
        {
            Say($"Window '{windowKey}' already opened!");
            return default;
        }
        if (args.IsUniqueInStack && Contains(windowKey)) Remove(windowKey);
        m_Stack.Add(windowKey);
        return new WindowPushInfo(true, top);
    }

    public WindowPopArgs Pop()
    {
        if (Count == 0) return Empty();
        var top = m_Stack[^1];
        m_Stack.RemoveAt(Count - 1);
        return new WindowPopArgs(true, top, m_Stack.LastOrDefault());
    }

    /// <summary>Takes a window out, wherever it is.</summary>
    public WindowPopArgs Pull(string windowKey)
    {
        if (!Contains(windowKey))
        {
            Say($"Window '{windowKey}' not in stack!");
            return default;
        }
        if (m_Stack[^1] == windowKey) return Pop();
        Remove(windowKey);
        return new WindowPopArgs(true, windowKey, null);
    }

    public WindowPopArgs Clear()
    {
        if (Count == 0) return Empty();
        var top = m_Stack[^1];
        m_Stack.Clear();
        return new WindowPopArgs(true, top, null);
    }

    /// <summary>Answers how many copies there were.</summary>
    public int Remove(string windowKey)
    {
        var removed = m_Stack.RemoveAll(key => key == windowKey);
        // Two copies of another window may have become neighbours: one of them is enough.
        for (var i = Count - 1; i > 0; i--)
            if (m_Stack[i] == m_Stack[i - 1]) m_Stack.RemoveAt(i);
        return removed;
    }

    public IEnumerator<string> GetEnumerator() => m_Stack.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private WindowPopArgs Empty()
    {
        Say("Windows stack is empty!");
        return default;
    }

    private void Say(string message) => logger.Log(LogKind.Info, message);
}

internal readonly record struct WindowPushArgs(string WindowKey, bool IsUniqueInStack);

internal readonly record struct WindowPushInfo(bool Result, string? ToHideWindowKey);

internal readonly record struct WindowPopArgs(bool Result, string? ToCloseWindow, string? ToRevealWindow);
