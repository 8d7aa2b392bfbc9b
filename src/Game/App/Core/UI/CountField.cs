using System.Globalization;
using System.Numerics;

namespace App.Core.UI;

/// <summary>A number that the player types. What is above the largest one allowed becomes that.</summary>
public sealed class CountField : Component
{
    private const int LongestCount = 18;

    private readonly Func<BigInteger>? m_Most;
    private readonly string m_Zero;

    /// <summary>Without `most` any number can be typed. 0 is written, or left to the hint, so that it does not mix with what is typed.</summary>
    public CountField(Func<BigInteger>? most = null, TextAlign align = TextAlign.Center, bool hintsZero = false)
    {
        (m_Most, m_Zero) = (most, hintsZero ? "" : "0");
        Kit.Field(out var field, out var hint, align).Named("Count").Attach(this);
        (Field, field.Kind, field.Limit, hint.Content) = (field, TextFieldKind.Digits, LongestCount, "0");
        Hint = hint;
        field.OnChanged.Add(OnTyped);
    }

    public TextField Field { get; }
    public Text Hint { get; }
    public BigInteger Count { get; private set; }
    /// <summary>Called after the player has typed.</summary>
    public Action OnChanged { get; set; } = () => { };

    public void Show(BigInteger count)
    {
        Count = m_Most == null ? count : BigInteger.Max(0, BigInteger.Min(count, m_Most()));
        Field.SetSilently(Count.IsZero ? m_Zero : Count.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The largest number may have fallen below the one that stands there.</summary>
    public void CheckMost()
    {
        if (Count > 0 && Count > m_Most!()) Show(Count);
    }

    private void OnTyped(string text)
    {
        // An emptied field stays empty: the next number is typed there.
        if (text == "") Count = 0;
        else Show(BigInteger.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture));
        OnChanged();
    }
}
