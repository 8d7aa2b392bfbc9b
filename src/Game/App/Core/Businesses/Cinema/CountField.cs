/*
 * Turns typed digits into a number between 0 and a limit: an edit is parsed and passed through
 * Show, which clamps and rewrites the text before OnChanged runs, so listeners read a valid Count.
 */
using System.Globalization;

namespace App.Core.Businesses;

/// <summary>Number that the player writes, up to the largest one allowed.</summary>
public sealed class CountField : Component
{
    private readonly TextField m_Input;
    private int m_Most;

    public CountField()
    {
        Kit.Field(out m_Input, out _).Named("Count").Attach(this);
        m_Input.Kind = TextFieldKind.Digits;
        m_Input.OnChanged.Add(text =>
        {
            // Empty text or an overflow of long becomes 0; with a limit of 50, typing 70 gives 50.
            Show(long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0, m_Most);
            OnChanged();
        });
    }

    public int Count { get; private set; }
    public Action OnChanged { get; set; } = () => { };
    /// <summary>Button that the enter key presses.</summary>
    public Button? MainButton { set => m_Input.MainButton = value; }

    public void Show(long count, int most)
    {
        m_Most = most;
        Count = (int)Math.Clamp(count, 0, most);
        m_Input.SetSilently($"{Count}");
    }
}
