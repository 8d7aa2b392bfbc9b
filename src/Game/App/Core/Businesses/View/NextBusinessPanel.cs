using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>The next business worth saving for: its house, what it earns, how far the money goes. A tap leads to it.</summary>
public sealed class NextBusinessPanel : Component, ISoftCurrencyView
{
    private const float Height = 300;

    private readonly SoftCurrencyFormatter m_Formatter = new();
    private readonly Image m_House;
    private readonly Text m_Name, m_Income, m_Price;
    private readonly Slider m_Progress;
    private readonly Button m_Button;
    private readonly Node m_IncomeFact;
    private BusinessDto? m_Business;
    private bool m_IsAllowed = true;

    public NextBusinessPanel()
    {
        Node.Named("Next business").Free().Attach(new Line(Axis.Vertical) { FillsAcross = true });
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.CardFill, Height, Look.CardRadius).High(Height).Hidden());
        m_Button.Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        m_Button.Node.Holding(
            Kit.Picture(out m_House, null, 252),
            Kit.Column(0,
                Kit.Text(out m_Name, Look.Heading),
                Kit.Row(20,
                    Kit.Text(Look.Label).Says("general", "income_per_hour"),
                    Kit.Text(out m_Income, Look.Label.In(Look.Green))).As(out m_IncomeFact),
                Kit.Space(14),
                Kit.Row(24,
                    Kit.Bar(out m_Progress, Look.ProgressFill, 36).Wide(0).Grow(),
                    Kit.Text(out m_Price, Look.Label))).Wide(0).Grow());
        m_Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<CreateBusinessSignal, BusinessDto>(m_Business!));
        this.FollowBalance();
    }

    /// <summary>It makes room for what matters more now.</summary>
    public bool IsAllowed
    {
        set
        {
            m_IsAllowed = value;
            var isShown = value && m_Business != null;
            m_Button.Node.SetActive(isShown);
            Node.Get<LayoutItem>()!.IsIgnored = !isShown;
        }
    }

    /// <summary>`income` is that of an hour at first, where it is known.</summary>
    public void Show(BusinessDto? business, BigInteger? income)
    {
        m_Business = business;
        IsAllowed = m_IsAllowed;
        if (business == null) return;
        m_House.Sprite = Houses.Of(business.Sprite, 0, false).OnStage();
        m_Name.Content = LocalizeStub.Localize(business.DisplayName);
        m_IncomeFact.SetActive(income != null);
        m_Income.Content = m_Formatter.FormatWithSign(income ?? 0);
        m_Price.Content = m_Formatter.FormatWithStrip(business.Price);
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger value)
    {
        if (m_Business == null) return;
        var isEnough = value >= m_Business.Price;
        m_Progress.Value = isEnough ? 1 : (float)(1000 * value / m_Business.Price) / 1000;
        m_Price.Color = isEnough ? Look.Green : Look.Dim;
        m_Button.Node.Marked(isEnough ? Look.Green : null);
    }

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetNextBusinessSignal, NextBusinessPanel>(this);
        EventManagerWithContextClean.Listen<StreetChangedSignal, IReadOnlyList<Sprite>>(this,
            _ => EventManagerWithContextClean.Trigger<GetNextBusinessSignal, NextBusinessPanel>(this));
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<StreetChangedSignal>(this);
}
