using System.Numerics;

namespace App.Core.Investments.Market;

/// <summary>The player types how many to buy or sell. While the window is open its price moves; the count stays, as far as it still can.</summary>
public abstract partial class TradeWindow : WindowView
{
    protected BigInteger Count => m_Field.Count;
    protected abstract TradedInfo? Traded { get; }
    /// <summary>The largest count that can be traded now.</summary>
    protected abstract BigInteger MaxCount { get; }
    protected abstract string AvailableText { get; }
    protected virtual string NoTotal => "$ 0,00";
    protected virtual bool IsTradeLocked => false;

    protected abstract void Trade();

    protected void Init()
    {
        m_Close.OnClick.ReplaceAll(Close);
        m_Field.OnChanged = ShowTotal;
        m_Max.OnClick.ReplaceAll(() => SetCount(MaxCount));
        m_Trade.OnClick.ReplaceAll(OnTrade);
    }

    protected override void OnEnabled() => UpdateMaxCount();

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) m_Field.Field.TakeKeyboard();
    }

    /// <summary>Lets the player try again after a refused trade.</summary>
    public void AllowTrade()
    {
        AllowAgain();
        UpdateMaxCount();
    }

    /// <summary>`isOpen`: the window is about to open, and begins with none.</summary>
    protected void Show(bool isOpen)
    {
        if (Traded is not { } traded) return;
        m_Icon.Sprite = traded.Icon;
        m_Name.Content = traded.Name;
        m_Price.Content = Money.Format(traded.Price);
        (m_Move.Content, m_Move.Color) = (traded.LastMove.Signed(1, isPercentSigned: true), traded.LastMove.Color);
        m_Available.Content = AvailableText;
        if (isOpen) SetCount(0);
        else ShowTotal();
        UpdateMaxCount();
    }

    protected void SetControlsActive(bool isActive)
    {
        m_Controls.SetActive(isActive);
        UpdateButton();
    }

    /// <summary>The count falls to what the player can still pay, or still holds.</summary>
    protected void UpdateMaxCount()
    {
        // During the trade the money falls: the count that was typed is being paid.
        if (IsAnswered || Traded == null) return;
        if (Count > MaxCount) SetCount(MaxCount);
        UpdateButton();
    }

    private void SetCount(BigInteger count)
    {
        m_Field.Show(count);
        ShowTotal();
    }

    private void ShowTotal()
    {
        m_Total.Content = Count.IsZero || Traded == null ? NoTotal : Money.Format(Count * Traded.Price);
        UpdateButton();
    }

    private void UpdateButton() => m_Trade.Interactable = Count > 0 && !IsTradeLocked;

    private void OnTrade()
    {
        if (Count > 0) RunOnce(Trade);
    }
}
