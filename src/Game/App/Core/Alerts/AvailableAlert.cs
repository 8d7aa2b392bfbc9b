using System.Globalization;

namespace App.Core.Alerts;

/// <summary>How much can be done: a number, or a dot where that does not matter.</summary>
internal sealed class AvailableAlert : Component
{
    private const float DotSide = 40;

    private readonly Node m_Number, m_Dot;
    private readonly Text m_CounterText;

    public AvailableAlert() => Node.Named("Available").Holding(
        Kit.Counter(out m_CounterText).Fills().As(out m_Number),
        Kit.Frame(Look.Red, DotSide / 2).Named("Dot").Square(DotSide).At(0.5f, 0.5f).As(out m_Dot));

    public void SetCounter(int count)
    {
        m_CounterText.Content = count.ToString(CultureInfo.InvariantCulture);
        m_Number.SetActive(count > 0);
        m_Dot.SetActive(count <= 0);
    }
}
