using App.Core.Businesses;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Investments.Estates;

/// <summary>A panel that slides in below the map when one of its markers is chosen.</summary>
public abstract class EstateSheet : Component
{
    private readonly Text m_Location, m_Income;
    private readonly Node m_Blocker;
    private BusinessSliderPanelAnimationController? m_Animation;

    /// <summary>`blocker` lies over all else while the sheet is open, so that a tap beside it only closes it.</summary>
    protected EstateSheet(string name, Node blocker)
    {
        m_Blocker = blocker;
        Kit.Footer(
            Kit.Row(Look.Gap,
                Kit.Text(out m_Location, Look.Title).Named("Location").Grow(),
                Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close")),
            Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green))).Named(name).Attach(this);
        close.OnClick.ReplaceAll(OnCloseButtonClicked);
        Node.SetActive(false);
    }

    public bool IsShown { get; private set; }
    protected EstateInfo Estate { get; private set; } = null!;

    public virtual void UpdateInterface(EstateInfo estate)
    {
        Estate = estate;
        m_Location.Content = estate.Location;
        m_Income.Content = Money.Format(estate.IncomePerHour);
    }

    public void ShowPanel() => Slide(true);

    public void OnCloseButtonClicked()
    {
        if (!IsShown) return;
        EventManagerWithContextClean.Trigger<DisableEstateMapArtSignal>();
        Slide(false);
    }

    private void Slide(bool isShown)
    {
        m_Animation ??= new BusinessSliderPanelAnimationController(Node);
        if (isShown) m_Animation.ShowPanel();
        else m_Animation.HidePanel();
        IsShown = isShown;
        m_Blocker.SetActive(isShown);
    }

    protected override void OnDestroyed() => m_Animation?.OnDestroy();
}

/// <summary>An estate on sale: what it brings, and the button that buys it.</summary>
public sealed class EstateBuyPanel : EstateSheet
{
    private readonly PriceButton m_Buy = new(ButtonStyle.Buy with { Height = 200 }, "business", "business/buy");

    public EstateBuyPanel(Node blocker) : base("EstateBuyPanel", blocker)
    {
        Node.Holding(Kit.Paragraph(Look.Label).Says("estates", "estate/lasts"), m_Buy.Node);
        m_Buy.Button.Node.Name = "Buy";
        m_Buy.Button.OnClick.ReplaceAll(OnBuyClick);
    }

    private void OnBuyClick()
    {
        if (!IsShown) return;
        EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(Estate.Estate.Id);
        OnCloseButtonClicked();
    }

    public override void UpdateInterface(EstateInfo estate)
    {
        base.UpdateInterface(estate);
        m_Buy.Price = estate.Price;
    }
}

/// <summary>An owned estate: what it brings, what was built, and the way to the rest.</summary>
public sealed class EstateInfoPanel : EstateSheet
{
    private readonly EstateUpgradesRow m_Upgrades = new(150, missing: SkiaSharp.SKColors.Black);

    public EstateInfoPanel(Node blocker) : base("EstateInfoPanel", blocker)
    {
        Node.Holding(m_Upgrades.Node, Kit.Button(out var inspect, ButtonStyle.Brand).Named("Inspect").Says("estates", "estate/inspect"));
        inspect.OnClick.ReplaceAll(() =>
        {
            if (!IsShown) return;
            EventManagerWithContextClean.Trigger<OpenEstateInfoSignal, string>(Estate.Estate.Id);
            OnCloseButtonClicked();
        });
    }

    public override void UpdateInterface(EstateInfo estate)
    {
        base.UpdateInterface(estate);
        m_Upgrades.Show(estate.Upgrades);
    }
}
