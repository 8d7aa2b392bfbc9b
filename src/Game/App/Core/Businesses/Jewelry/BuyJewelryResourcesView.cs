using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Gems by the piece: the player writes how many of each, and buys them together.</summary>
public sealed class BuyJewelryResourcesView : FurtherWindow<Jewelry>, ISoftCurrencyView
{
    private readonly Text m_BalanceText;
    private readonly PriceButton m_Buy;
    private readonly BuyResourcePanel[] m_Panels = [.. JewelryLook.Gems.Select(key => new BuyResourcePanel(key))];
    private BigInteger m_Balance;

    public BuyJewelryResourcesView()
    {
        Kit.Page(
            Node.Named("BuyJewelryResourcesView"),
            Look.Pink,
            Kit.Text(Look.Figure).Says(Jewelry.Texts, "gem/buy"),
            out var close,
            Kit.List(out _, out var rows, 26, new Edges(0, 0, 0, 640)));
        rows.Holding([.. m_Panels.Select(panel => panel.Node)]);
        Node.Add(Kit.Footer(
            Kit.Well(Kit.Column(10, Sum("balance", out m_BalanceText), Sum("total", out var total)).Grow()).High(190),
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 210 }, "business", "business/buy", price: total)).Node.Named("Buy")));
        close.OnClick.ReplaceAll(Close);
        m_Buy.Button.OnClick.ReplaceAll(Buy);
        foreach (var panel in m_Panels) panel.AddInputChangedListener(SetTotal);
        this.FollowBalance();
    }

    private static Node Sum(string name, out Text sum) => Kit.Row(20,
        Kit.Text(Look.Label).Says(Jewelry.Texts, name, "{0}:").Grow(),
        Kit.Text(out sum, Look.Value, align: TextAlign.Right));

    private BigInteger Total => m_Panels.Aggregate(BigInteger.Zero, (sum, panel) => sum + panel.Value * panel.Price);

    /// <summary>Begins with nothing written.</summary>
    public void Prepare()
    {
        foreach (var panel in m_Panels)
        {
            panel.Price = Business.Resources.PriceOf(panel.ResourceKey);
            panel.SetSprite(Business.Resources.GetResourceIcon(panel.ResourceKey));
            panel.Reset();
        }
    }

    public override void Show()
    {
        foreach (var panel in m_Panels) panel.ShowStock(Business.Data.GetResource(panel.ResourceKey));
        SetTotal();
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        m_BalanceText.Content = Money.Format(balance);
        if (Node.ActiveInHierarchy) SetTotal();
    }

    private void SetTotal()
    {
        var total = Total;
        (m_Buy.Price, m_Buy.IsAllowed) = (total, total > 0);
        foreach (var panel in m_Panels)
        {
            panel.UpdateMaxValue(panel.Price > 0 ? BigInteger.Max(0, m_Balance) / panel.Price : 0);
            panel.SetValid(total <= m_Balance);
        }
    }

    private void Buy()
    {
        if (Total <= 0) return;
        var bought = m_Panels.Where(panel => panel.Value > 0).ToDictionary(panel => panel.ResourceKey, panel => panel.Value);
        foreach (var panel in m_Panels) panel.Reset();
        Close();
        EventManagerWithContextClean.Trigger<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(new(bought, Business));
    }
}
