using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Resting, Ended, Cancelled }

/// <summary>A finger on the screen, or the mouse with its button down.</summary>
public readonly record struct Touch(int Pointer, Vector2 Position, TouchPhase Phase);

/// <summary>All touches of the current frame. One that begins and ends within a frame ends in the next.</summary>
internal sealed class Touches
{
    private readonly List<Touch> m_touches = [];
    private readonly List<(int Pointer, TouchPhase Phase)> m_late = [];

    public IReadOnlyList<Touch> Now => m_touches;

    public void NextFrame()
    {
        if (m_touches.Count == 0) return;
        m_touches.RemoveAll(touch => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (var i = 0; i < m_touches.Count; i++) m_touches[i] = m_touches[i] with { Phase = TouchPhase.Resting };
        foreach (var (pointer, phase) in m_late) End(pointer, phase);
        m_late.Clear();
    }

    public void Begin(int pointer, Vector2 position)
    {
        m_touches.RemoveAll(touch => touch.Pointer == pointer);
        m_touches.Add(new Touch(pointer, position, TouchPhase.Began));
    }

    public void Move(int pointer, Vector2 position)
    {
        var i = m_touches.FindIndex(touch => touch.Pointer == pointer);
        if (i < 0 || m_touches[i].Position == position) return;
        m_touches[i] = m_touches[i] with { Position = position, Phase = m_touches[i].Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved };
    }

    public void End(int pointer, TouchPhase phase)
    {
        var i = m_touches.FindIndex(touch => touch.Pointer == pointer);
        if (i < 0) return;
        if (m_touches[i].Phase == TouchPhase.Began) m_late.Add((pointer, phase));
        else m_touches[i] = m_touches[i] with { Phase = phase };
    }
}
