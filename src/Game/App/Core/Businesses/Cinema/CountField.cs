using System.Globalization;

namespace App.Core.Businesses;

/// <summary>How many: written, or less and more beside it. There are never more than `Most`.</summary>
public sealed class CountField : Component
{
    private readonly TextField m_Input;
    private readonly BucketQuantityController m_Quantity;
    private int m_Most;

    public CountField(float side = Look.SmallestTap)
    {
        m_Quantity = new BucketQuantityController(Kit.Field(out m_Input, out _).Named("Count").High(side), side);
        m_Quantity.Node.Attach(this);
        m_Quantity.AddMinusCallback(() => Choose(Count - 1));
        m_Quantity.AddPlusCallback(() => Choose(Count + 1));
        m_Input.Kind = TextFieldKind.Digits;
        m_Input.OnChanged.Add(text => Choose(long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0));
    }

    public int Count { get; private set; }
    public Action OnChanged { get; set; } = () => { };

    public void Show(long count, int most)
    {
        m_Most = Math.Max(0, most);
        Count = (int)Math.Clamp(count, 0, m_Most);
        m_Input.SetSilently($"{Count}");
        m_Quantity.SetMinusButtonInteractable(Count > 0);
        m_Quantity.SetPlusButtonInteractable(Count < m_Most);
    }

    private void Choose(long count)
    {
        Show(count, m_Most);
        OnChanged();
    }
}
