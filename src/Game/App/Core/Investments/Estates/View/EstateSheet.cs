using App.Core.Businesses;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Investments.Estates;

/// <summary>What slides in below the map when one of its markers is chosen.</summary>
public abstract class EstateSheet : Component
{
    private readonly Text m_Location, m_Income;
    private BusinessSliderPanelAnimationController? m_Animation;

    protected EstateSheet(string name)
    {
        Kit.Footer(
            Kit.Row(Look.Gap,
                Kit.Text(out m_Location, Look.Title).Named("Location").Grow(),
                Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close")),
            Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green))).Named(name).Attach(this);
        close.OnClick.Set(OnCloseButtonClicked);
        Node.SetActive(false);
    }

    /// <summary>Told whenever it comes or goes.</summary>
    public Listeners OnShown { get; } = new();
    public bool IsShown { get; private set; }
    protected EstateInfo Estate { get; private set; } = null!;

    public virtual void UpdateInterface(EstateInfo estate)
    {
        Estate = estate;
        m_Location.Content = estate.Location;
        m_Income.ShowGain(estate.IncomePerHour);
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
        OnShown.Raise();
    }

    protected override void OnDestroyed() => m_Animation?.OnDestroy();
}

/// <summary>An estate on sale: what it brings, and the button that buys it.</summary>
public sealed class EstateBuyPanel : EstateSheet
{
    private readonly Text m_Reason;
    private readonly PriceButton m_Buy;

    public EstateBuyPanel() : base("EstateBuyPanel")
    {
        Node.Holding(
            Kit.Paragraph(out m_Reason, Look.Label).Named("Reason"),
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 200 }, "business", "business/buy")).Node);
        m_Buy.Button.Node.Name = "Buy";
        m_Buy.Button.OnClick.Set(() =>
        {
            if (!IsShown) return;
            EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(Estate.Estate.Id);
            OnCloseButtonClicked();
        });
    }

    public override void UpdateInterface(EstateInfo estate)
    {
        base.UpdateInterface(estate);
        m_Reason.Content = TranslationManager.TranslateRaw("estate/lasts", "estates");
        m_Buy.Price = estate.Price;
    }
}

/// <summary>An owned estate: what it brings, what was built, and the way to the rest.</summary>
public sealed class EstateInfoPanel : EstateSheet
{
    private readonly EstateUpgradesRow m_Upgrades = new(150);

    public EstateInfoPanel() : base("EstateInfoPanel")
    {
        Node.Holding(m_Upgrades.Node, Kit.Button(out var inspect, ButtonStyle.Brand).Named("Inspect").Says("estates", "estate/inspect"));
        inspect.OnClick.Set(() =>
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
