using System.Collections;
using App.Core.SecondNotifier;
using Common.Advertisement;
using Material.Icons;
using SkiaSharp;

namespace App.Core.SkipIt;

/// <summary>A button that costs a break; it is gone while none can be had, or costs a ticket.</summary>
public sealed class SkipItButton : Component, IPointerDown
{
    public const MaterialIconKind BreakSign = MaterialIconKind.PlayBoxOutline;
    /// <summary>The button rests after it came up and after each tap: a hand that goes on tapping there begins no break.</summary>
    private const double SecondsOfRest = 0.6;

    private readonly Node m_Ad, m_Ticket;
    private readonly Text? m_Label;
    private bool m_IsAllowed = true, m_IsListening;
    private double m_RestsUntil;
    /// <summary>A tap has opened its screen. It came up neither by itself nor in the place of something else there.</summary>
    private bool m_WasAskedFor;

    public SkipItButton(ButtonStyle style, string? table = null, string? label = null, float? textSize = null)
    {
        var (node, icon) = (Kit.Button(out var button, out m_Label, style), 1.2f * (textSize ?? style.Label.Size));
        node.Attach(this);
        node.Add(Kit.Icon(BreakSign, icon, style.Text).Named("Video").As(out m_Ad)).SetFirst();
        // At its end, as a price.
        var count = style.Label.At(textSize ?? style.Label.Size);
        node.Add(Kit.Row(6, Kit.Icon(MaterialIconKind.Ticket, icon, style.Text), Kit.Text(count, "1")).Named("Ticket").As(out m_Ticket));
        if (textSize is { } size) m_Label.Size = size;
        if (label != null) node.Says(table!, label);
        Button = button;
    }

    /// <summary>A whole card that costs one; its price stands in a place of its own.</summary>
    public SkipItButton(Button card, Node price, float icon, SKColor color)
    {
        card.Node.Attach(this);
        price.Add(Kit.Icon(BreakSign, icon, color).Named("Video").At(0.5f, 0.5f).As(out m_Ad));
        price.Add(Kit.Icon(MaterialIconKind.Ticket, icon, color).Named("Ticket").At(0.5f, 0.5f).As(out m_Ticket));
        Button = card;
    }

    public Button Button { get; }
    /// <summary>Whether the button stays for a ticket when no break can be had.</summary>
    public bool IsTicketEnough { get; init; }
    /// <summary>A tap that comes too early costs nothing, because a question follows.</summary>
    public bool AsksFirst { get; init; }
    /// <summary>What is there for its sake, and gone with it.</summary>
    public Node? Frame { get; set; }
    public string Label { get => m_Label!.Content; set => m_Label!.Content = value; }

    /// <summary>What else it depends on, besides a ticket or a break. To hide the button set this: its object is shown again each second.</summary>
    public bool IsAllowed
    {
        get => m_IsAllowed;
        set
        {
            m_IsAllowed = value;
            Refresh();
        }
    }

    public void Init(Action onTaken) => Button.OnClick.Set(onTaken);

    private bool IsResting => !AsksFirst && Runtime.RealSinceStart < m_RestsUntil;

    private void Rest()
    {
        m_RestsUntil = Runtime.RealSinceStart + SecondsOfRest;
        m_WasAskedFor = false;
    }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        // Who opens a screen and goes straight to a button knows where it is.
        var isExpected = m_WasAskedFor && Runtime.Pointer.HasMoved;
        if (IsResting && !isExpected && Button.Interactable) StartTask(BePale());
        Rest();
    }

    private IEnumerator BePale()
    {
        Button.Interactable = false;
        yield return Wait.Until(() => !IsResting);
        Button.Interactable = true;
    }

    protected override void OnEnabled()
    {
        Rest();
        m_WasAskedFor = Runtime.Pointer.IsTapping;
    }

    protected override void OnStarted() => Refresh();

    protected override void OnDestroyed()
    {
        if (!m_IsListening) return;
        EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);
    }

    private void Refresh()
    {
        Listen();
        var game = ApplicationContext.GetContext()!;
        var ads = game.GetBean<AdsController>();
        var costsTicket = !ads.IsRewardReady && !ads.IsShowing && IsTicketEnough && game.GetBean<SkipItCurrencyController>().Value > 0;
        m_Ticket.SetActive(costsTicket);
        m_Ad.SetActive(!costsTicket);
        // Under a break it stays where it is, to be there at once when that ends.
        var isPossible = ads.IsRewardReady || costsTicket || ads.IsShowing && (Frame ?? Node).ActiveSelf;
        var (frame, isShown) = (Frame ?? Node, m_IsAllowed && isPossible);
        if (frame.ActiveSelf == isShown) return;
        frame.SetActive(isShown);
        m_WasAskedFor = false;
    }

    /// <summary>Also while it is hidden: a break may become possible.</summary>
    private void Listen()
    {
        if (m_IsListening) return;
        m_IsListening = true;
        EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
    }
}
