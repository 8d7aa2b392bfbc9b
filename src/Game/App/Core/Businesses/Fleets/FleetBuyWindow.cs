using System.Numerics;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Models that a fleet can buy. The bar with the number and the total slides in with the first choice.</summary>
public abstract class FleetBuyWindow : FurtherWindow<Fleet>, ISoftCurrencyView
{
    private const double SecondsToSlide = 0.5;
    /// <summary>The bar goes on below the screen, so that it may overshoot.</summary>
    private const float Below = 120;

    private readonly FleetLook m_Look;
    private readonly Button m_Close, m_Buy, m_Max, m_More;
    private readonly Node m_Models, m_Bar;
    private readonly ScrollView m_Scroll;
    private readonly Text m_Name, m_Total, m_Count;
    private readonly BucketQuantityController m_Quantity;
    private readonly List<VehicleCard> m_Cards = [];
    private VehicleCard? m_Selected;
    private BigInteger m_Balance, m_Chosen;
    private Tween? m_Slide;

    protected FleetBuyWindow(FleetLook look)
    {
        m_Look = look;
        Kit.Page(
            Node.Named(look.Category + "BuyCarWindow"),
            look.Light,
            Kit.Row(32,
                Kit.Title(Kit.Text(Look.Figure).Says(look.Table, look.Key("choose")), Kit.Text(Look.Body).Says(look.Table, look.Key("lasts"))).Wide(0).Grow(),
                new BalancePill().Node),
            out m_Close,
            Kit.List(out m_Scroll, out var list));
        list.Add(new Node("Models").As(out m_Models)).Attach(
            new Grid
            {
                Columns = 2,
                CellSize = new(VehicleCard.Width, VehicleCard.Height),
                Spacing = new(Look.Gap - 8),
                Padding = new Edges(0, 0, 0, 720),
            });
        Node.Add(Kit.Footer(
            Kit.Row(24,
                Kit.Text(out m_Name, Look.Figure.At(96)).Wide(0).Grow(),
                Kit.Text(out m_Total, Look.Figure.At(96)).Named("Total")),
            Kit.Well(
                (m_Quantity = new BucketQuantityController(Kit.Text(out m_Count, Look.Figure, align: TextAlign.Center).Named("Count"), 144)).Node.Wide(0)
                    .Grow(),
                Kit.Button(out m_Max, ButtonStyle.Brand with { Height = 144 })
                    .Named("Max")
                    .Wide(356)
                    .Says(FleetLook.Texts, "fleet/max")).High(180).As(out var number),
            Kit.Row(28,
                Kit.Button(out m_Buy, ButtonStyle.Buy with { Height = 200 }).Named("Buy").Says("business", "business/buy").Wide(0).Grow(),
                Kit.Button(out m_More, ButtonStyle.Brand with { Height = 200 }, icon: MaterialIconKind.Plus)
                    .Named("More")
                    .Says(FleetLook.Texts, "fleet/more").Wide(0).Grow())).Named("Bar").As(out m_Bar));
        number.Get<Line>()!.Padding = new Edges(18, 0);
        m_Bar.Get<Line>()!.Padding = new Edges(Look.Margin, 44, Look.Margin, 70 + Below);
        m_Bar.Get<Line>()!.Spacing = 28;
    }

    protected abstract void Buy(VehicleDto model, BigInteger count);

    private float Hidden => -m_Bar.Height - 100;
    private BigInteger Most =>
        m_Selected == null ? 0 : BigInteger.Max(0, BigInteger.Min(Business.FreePlaces, m_Balance / BigInteger.Max(1, m_Selected.Model.Price)));

    public void Init(IReadOnlyList<VehicleDto> models)
    {
        foreach (var model in models)
        {
            var card = m_Models.Add(new VehicleCard(model, m_Look.HasTypes ? LocalizeStub.Localize(model.Type) : ""));
            card.Button.OnClick.ReplaceAll(() => Select(card));
            m_Cards.Add(card);
        }
        m_Close.OnClick.ReplaceAll(Close);
        m_Quantity.AddMinusCallback(() => Choose(m_Chosen - 1));
        m_Quantity.AddPlusCallback(() => Choose(m_Chosen + 1));
        m_Max.OnClick.ReplaceAll(() => Choose(Most));
        m_More.OnClick.ReplaceAll(() => Business.ShowPlaces());
        m_Buy.OnClick.ReplaceAll(() => { if (m_Selected != null && m_Chosen > 0) Buy(m_Selected.Model, m_Chosen); });
        this.FollowBalance();
    }

    /// <summary>Begins with nothing chosen.</summary>
    public void Prepare()
    {
        Deselect(atOnce: true);
        m_Scroll.VerticalPosition = 1;
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        if (m_Selected?.Model.Price > balance) Deselect(atOnce: false);
        foreach (var card in m_Cards.Where(card => card != m_Selected)) card.Status = StatusOf(card);
        Choose(m_Chosen);
    }

    private BuyPanelStatus StatusOf(VehicleCard card) => m_Balance >= card.Model.Price ? BuyPanelStatus.Normal : BuyPanelStatus.NotEnoughCurrency;

    private void Select(VehicleCard card)
    {
        if (card.Status != BuyPanelStatus.Normal) return;
        if (m_Selected == null) Slide(isIn: true);
        else m_Selected.Status = BuyPanelStatus.Normal;
        m_Selected = card;
        card.Status = BuyPanelStatus.Selected;
        m_Name.Content = card.Model.Name;
        Choose(1);
    }

    private void Deselect(bool atOnce)
    {
        if (m_Selected != null) m_Selected.Status = StatusOf(m_Selected);
        m_Selected = null;
        if (atOnce) Hide();
        else Slide(isIn: false);
    }

    private void Choose(BigInteger count)
    {
        if (m_Selected == null) return;
        m_Chosen = BigInteger.Clamp(count, 0, Most);
        m_Count.Content = $"{m_Chosen}";
        m_Total.Content = Money.Format(m_Chosen * m_Selected.Model.Price);
        m_More.Node.SetActive(Business.FreePlaces == 0);
        m_Buy.Interactable = m_Chosen > 0;
        m_Max.Interactable = Most > 0;
        m_Quantity.SetPlusButtonInteractable(m_Chosen < Most);
        m_Quantity.SetMinusButtonInteractable(m_Chosen > 0);
    }

    private void Slide(bool isIn)
    {
        m_Slide?.Kill();
        m_Bar.SetActive(true);
        m_Slide = Tween.Move(m_Bar, new Vector2(0, isIn ? -Below : Hidden), SecondsToSlide).Ease(isIn ? Ease.OutBack : Ease.InBack);
        if (!isIn) m_Slide.OnComplete(Hide);
    }

    private void Hide()
    {
        m_Slide?.Kill();
        m_Bar.AnchoredPosition = new Vector2(0, Hidden);
        m_Bar.SetActive(false);
    }
}
