using System.Numerics;
using App.Core.SecondNotifier;
using Common.Advertisement;
using Material.Icons;
using SkiaSharp;

namespace App.Core.SkipIt;

/// <summary>The button of a shortcut. It shows how many tickets are left, or that a video will pay.</summary>
public sealed class SkipItButton : Component, ISkipItCurrencyView
{
    private const MaterialIconKind BreakSign = MaterialIconKind.PlayBoxOutline;

    /// <summary>Size of the purse in its corner, beside the one at the top of the screen.</summary>
    private const float Purse = 0.48f;

    private readonly Node m_Ad, m_Ticket;
    private readonly Node? m_Counter;
    private readonly Text? m_Label, m_Left;
    private bool m_IsAllowed = true, m_HasTicket, m_IsListening;

    public SkipItButton(ButtonStyle style, string? table = null, string? label = null, float? textSize = null)
    {
        var (node, icon) = (Kit.Button(out var button, out m_Label, style), 1.2f * (textSize ?? style.Label.Size));
        node.Attach(this);
        node.Add(Kit.Icon(BreakSign, icon, style.Text).Named("Video").As(out m_Ad)).SetFirst();
        node.Add(Kit.Icon(MaterialIconKind.Ticket, icon, style.Text).Named("Ticket").As(out m_Ticket)).SetFirst();
        // A bare number would be taken for a price.
        node.Add(Kit.Pill(Kit.Icon(MaterialIconKind.Ticket, 80, Look.Gold), Kit.Text(out m_Left, Look.Heading)).Named("Left").Free().At(1, 1, 18, 35)
            .As(out m_Counter));
        m_Counter.Attach(new FitContent { Horizontally = true, Vertically = false });
        m_Counter.LocalScale = new Vector2(Purse);
        if (textSize is { } size) m_Label.Size = size;
        if (label != null) m_Label.Node.Says(table!, label);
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
    /// <summary>The button stays for a ticket while no video is ready.</summary>
    public bool IsTicketEnough { get; set; }
    /// <summary>The button keeps its place, and rests, while it cannot be used.</summary>
    public bool StaysAtRest { get; set; }
    public string Label { get => m_Label!.Content; set => m_Label!.Content = value; }

    /// <summary>Condition of the owner. Set this to hide the button: its object is shown again each second.</summary>
    public bool IsAllowed
    {
        get => m_IsAllowed;
        set
        {
            m_IsAllowed = value;
            CheckAdButton();
        }
    }

    public void Init(Action onTaken) => Button.OnClick.ReplaceAll(onTaken);

    public void SetSkipItValue(BigInteger value)
    {
        UpdateSkipIts(value > 0);
        if (m_Left != null) m_Left.Content = TranslationManager.Format("skipit/left", "skipit", value);
    }

    private void UpdateSkipIts(bool hasSkipIt)
    {
        m_HasTicket = hasSkipIt;
        m_Ticket.SetActive(hasSkipIt);
        m_Counter?.SetActive(hasSkipIt);
        m_Ad.SetActive(!hasSkipIt);
    }

    protected override void OnStarted() => CheckAdButton();

    protected override void OnDestroyed()
    {
        if (!m_IsListening) return;
        EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);
        EventManagerWithContextClean.StopListen<ChangeSkipItCurrencySignal>(this);
    }

    private void CheckAdButton()
    {
        Listen();
        SetAdStatus(ApplicationContext.GetContext()!.GetBean<AdsController>().IsRewardReady || IsTicketEnough && m_HasTicket);
    }

    private void SetAdStatus(bool isReady)
    {
        Node.SetActive(m_IsAllowed && (isReady || StaysAtRest));
        if (StaysAtRest) Button.Interactable = isReady;
    }

    /// <summary>Starts before the button is first shown: a video may become ready.</summary>
    private void Listen()
    {
        if (m_IsListening) return;
        m_IsListening = true;
        EventManagerWithContextClean.Trigger<GetSkipItCurrencySignal, ISkipItCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeSkipItCurrencySignal, BigInteger>(this, SetSkipItValue);
        EventManagerWithContextClean.Listen<SecondPassedSignal>(this, CheckAdButton);
    }
}
