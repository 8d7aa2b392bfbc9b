using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// <summary>
/// A button that costs money. It knows the balance: while that is too small the price is red, the button rests, and the player reads how much he lacks.
/// </summary>
public sealed class PriceButton : Component, ISoftCurrencyView
{
    private const float MissingSize = 44;

    private readonly SoftCurrencyFormatter m_Formatter = new();
    private readonly Text m_PriceText;
    private readonly Text? m_Missing;
    private readonly bool m_HasLabel;
    private BigInteger m_Price, m_Balance;
    private bool m_IsAllowed = true;

    /// <summary>Without a label the price alone stands on the button. A row of small buttons may leave out what is missing.</summary>
    public PriceButton(ButtonStyle style, string? table = null, string? label = null, bool tellsMissing = true)
    {
        Node.Named("Price button").Apart(Look.AboveButton).Attach(new Line(Axis.Vertical) { Spacing = 16, FillsAcross = true });
        Node.Add(Kit.Button(out var button, out m_PriceText, style));
        (Button, m_HasLabel) = (button, label != null);
        if (label != null) button.Node.Add(Kit.Text(style.Label).Named("Action").Says(table!, label)).SetFirst();
        m_PriceText.Node.Named("Price");
        // Inside the button, so that nothing below it moves; beside it, so that it does not go pale.
        if (tellsMissing) Node.Add(Kit.Text(out m_Missing, Look.Label.At(MissingSize).In(Look.Red), align: TextAlign.Center)
            .Named("Missing")
            .Free()
            .AtBottom(MissingSize * 1.2f, style.Height * 0.1f, 40)
            .Hidden());
        PriceColor = style.Text;
    }

    public Button Button { get; }
    public SkiaSharp.SKColor PriceColor { get; }
    /// <summary>What it buys; it lies in the dusk while it is too dear.</summary>
    public AlphaGroup? Goods { get; set; }
    public bool IsEnough => m_Balance >= m_Price;

    /// <summary>In cents.</summary>
    public BigInteger Price
    {
        get => m_Price;
        set
        {
            m_Price = value;
            m_PriceText.Content = m_Formatter.FormatWithStrip(value);
            // Nothing was chosen yet.
            m_PriceText.Node.SetActive(!m_HasLabel || value > 0);
            Refresh();
        }
    }

    /// <summary>What else the purchase depends on.</summary>
    public bool IsAllowed
    {
        get => m_IsAllowed;
        set
        {
            m_IsAllowed = value;
            Refresh();
        }
    }

    public void SetValue(BigInteger value)
    {
        m_Balance = value;
        Refresh();
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    protected override void OnEnabled() => EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSoftCurrencySignal>(this);

    private void Refresh()
    {
        Button.Interactable = m_IsAllowed && IsEnough;
        m_PriceText.Color = IsEnough ? PriceColor : Look.Red;
        if (Goods != null) Goods.Alpha = IsEnough ? 1 : 0.5f;
        if (m_Missing == null) return;
        m_Missing.Node.SetActive(m_IsAllowed && !IsEnough);
        var line = Button.Node.Get<Line>()!;
        line.Padding = line.Padding with { Bottom = m_Missing.Node.ActiveSelf ? MissingSize * 1.2f : 0 };
        if (!IsEnough) m_Missing.Content = TranslationManager.Format("business/missing", "business", m_Formatter.FormatWithStrip(m_Price - m_Balance));
    }
}
