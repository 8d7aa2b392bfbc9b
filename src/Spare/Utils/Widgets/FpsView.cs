/*
 * Keeps the rates of the last frames in a ring buffer, where each update overwrites the oldest and
 * shows the average, at most 99.
 */
using System.Globalization;

namespace Utils;

/// <summary>Frames a second, as the average of the last ones.</summary>
public sealed class FpsView : Component, IUpdate
{
    private const int Highest = 99;

    private readonly Text m_FpsText;
    private readonly int[] m_FpsBuffer;
    private int m_FpsBufferIndex;

    public FpsView(int frameRange = 60)
    {
        Kit.Text(out m_FpsText, Look.Caption).Attach(this);
        m_FpsBuffer = new int[Math.Max(1, frameRange)];
    }

    void IUpdate.Update()
    {
        var time = Runtime.FrameTimeUnscaled;
        m_FpsBuffer[m_FpsBufferIndex] = time > 0 ? (int)Math.Min(1 / time, 1000) : Highest;
        m_FpsBufferIndex = (m_FpsBufferIndex + 1) % m_FpsBuffer.Length;
        // Unfilled slots count as 0, so the number climbs until the ring has gone round once.
        m_FpsText.Content = Math.Min(m_FpsBuffer.Sum() / m_FpsBuffer.Length, Highest).ToString("00", CultureInfo.InvariantCulture);
    }
}
