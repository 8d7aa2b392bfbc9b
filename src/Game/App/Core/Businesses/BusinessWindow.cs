using App.Core.Alerts;
using App.Core.Currency;
using App.Core.InfoScreen;
using App.Core.Raid;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// The window that all businesses of a kind share. It shows the one that was opened last.
/// Here stands what is alike; a kind adds its own cards, and sets `IncomeView` and `UpgradeTimer` when it has them.
/// </summary>
public abstract class BusinessWindow : WindowView
{
    private readonly RaidPanel m_RaidPanel = new("fine_business", "business");
    private readonly Button m_Close, m_Info;
    private readonly Text m_Name, m_Subtitle;
    private AlertBadge? m_AlertBadge;

    /// <summary>
    /// A screen of its own, for a kind with much to see. `light` shines from its top; `category` has an explanation. Its title tells the balance, unless
    /// a card does.
    /// </summary>
    protected BusinessWindow(string name, string category, SKColor light, bool tellsBalance = true)
    {
        Kit.Page(Node.Named(name), light,
            Kit.Row(28,
                Kit.Title(Kit.Text(out m_Name, Look.Title), Kit.Row(30, Kit.Text(out m_Subtitle, Look.Body), Balance().As(out var balance))).Wide(0).Grow(),
                Kit.RoundButton(out m_Info, MaterialIconKind.Tune, Look.PlainFill, Look.Text).Named("Info"),
                new InfoScreenButton(category).Node),
            out m_Close,
            Kit.List(out _, out var content, 36, new Edges(0, 0, 0, 90)).As(out var list));
        balance.SetActive(tellsBalance);
        // The light of the first card reaches up to the title.
        list.Get<Mask>()!.Padding = new Edges(-Look.Margin, -Look.Gap, -Look.Margin, 0);
        Content = content.Holding(m_RaidPanel.Node);
        Page = Node.Find("Content")!;
        m_Name.ReadsMarks = false;
    }

    /// <summary>A window with a picture for its head, for a kind that is told in a few lines. `foot` is the row of its second buttons.</summary>
    protected BusinessWindow(string name, string category, out Panel head, out Node foot)
    {
        Kit.Window(Node.Named(name), out head, 1010, out m_Close,
            Kit.Column(0, Kit.Text(out m_Name, Look.Figure), Kit.Text(out m_Subtitle, Look.Body)),
            m_RaidPanel.Node,
            Kit.Column(24).As(out var content),
            Kit.Foot,
            Kit.Row(24,
                Kit.Button(out m_Info, ButtonStyle.Plain, icon: MaterialIconKind.Tune)
                    .Named("Info")
                    .Says("business", "business/info")
                    .Wide(0).Grow()).Named("Foot").As(out foot));
        Frame.Add(new InfoScreenButton(category).Node.Free().At(1, 1, -176, -36));
        Page = Content = content;
        m_Name.ReadsMarks = false;
    }

    public IShownBusiness? Business { get; private set; }
    /// <summary>The cards, one below the other.</summary>
    protected Node Content { get; }
    /// <summary>All that stands below the title: the cards, which scroll, and whatever a kind puts above or in place of them.</summary>
    protected Node Page { get; }
    public BusinessIncomeView? IncomeView { get; protected init; }
    /// <summary>Card that lights up when something is done.</summary>
    public Node? MainCard { get => field ?? IncomeView?.Node; protected init; }
    public UpgradeTimerView? UpgradeTimer { get; protected init; }

    /// <summary>Wires what all kinds have, once. A kind wires its own buttons in its constructor.</summary>
    public void Init(IncomeBoostDto boost)
    {
        SetBoostText(boost);
        m_Close.Node.Named("Close");
        m_Close.OnClick.ReplaceAll(Close);
        m_Info.OnClick.ReplaceAll(Raise<OpenInfoBusinessWindowSignal, IBusiness>);
    }

    /// <summary>Tells the business that is shown what the player wants of it.</summary>
    protected void Raise<TSignal, T>() where TSignal : ISignal<T> where T : IBusiness => EventManagerWithContextClean.Trigger<TSignal, T>((T)Business!);

    private void SetBoostText(IncomeBoostDto boost) => IncomeView?.SetBoostInfo(
        BoostTextUtility.GetBoostText(boost.TimeInSeconds, boost.Percent), BoostTextUtility.GetBoostInProgressDescription(boost.Percent));

    /// <summary>Turns to a business before the window opens.</summary>
    public virtual void SetBusiness(IShownBusiness business) => Business = business;

    /// <summary>Shows what all kinds have.</summary>
    public void ShowCommon(IShownBusiness business)
    {
        (m_Name.Content, m_Subtitle.Content) = (business.GetDisplayName(), Subtitle(business));
        m_RaidPanel.UpdateRaidInfo(business.Raid);
        IncomeView?.Show(business);
        UpgradeTimer?.SetRunning(business.UpgradeSecondsLeft != null);
    }

    /// <summary>A page has many prices, and covers the sum above the screens.</summary>
    private static Node Balance()
    {
        var row = Kit.Row(14, Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 46), Kit.Text(out var balance, Look.Label.In(Look.Text))).Named("Balance");
        row.Attach(new SoftCurrencyView(balance));
        return row;
    }

    protected virtual string Subtitle(IShownBusiness business) => business.TypeName;

    /// <summary>A mark on that button while it can be afforded.</summary>
    protected void MarkWhenAvailable(Node button) => Mark(button, new AlertBadge(showsNew: false)).Free().At(1, 1, 10, 14);

    /// <summary>A button that shines when it can be afforded needs no red dot: a sign comes before its label.</summary>
    protected void MarkWhenAvailable(PriceButton button, MaterialIconKind sign) => Mark(button.Button.Node, new AlertBadge(sign, 96)).SetFirst();

    private Node Mark(Node button, AlertBadge badge) => button.Add((m_AlertBadge = badge).Node);

    public void SetAvailableAlertStatus(int count) => m_AlertBadge?.TrySetAvailableAlertStatus(count > 0, 0);
}
