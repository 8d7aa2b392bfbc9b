using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Asks before it buys the gems that a jewel lacks.</summary>
public sealed class QuickBuyResourcesPopup : FurtherWindow<Jewelry>
{
    private readonly PriceButton m_Buy;
    private readonly ShortList<QuickBuyResourceView> m_Views;

    public QuickBuyResourcesPopup()
    {
        Kit.Popup(Node.Named("QuickBuyResourcesPopup"),
            Kit.Message(
                AssetCatalog.Picture("icon_gem_ruby"),
                Look.Pink,
                Kit.Paragraph(Look.Question).Says(Jewelry.Texts, "gem/quick"),
                Kit.Column(20).Named("Missing gems").As(out var rows)),
            Kit.Row(0, Align.Center, new BalancePill().Node),
            Kit.Foot,
            (m_Buy = new PriceButton(ButtonStyle.Buy, "business", "business/buy")).Node.Named("Buy"),
            Kit.Button(out var close, ButtonStyle.Plain).Named("No").Says(Jewelry.Texts, "gem/later"));
        m_Views = new(rows, () => new QuickBuyResourceView());
        close.OnClick.ReplaceAll(Close);
    }

    public void UpdateInterface(QuickBuyPopupInfo info)
    {
        m_Buy.Price = info.TotalCost;
        m_Buy.Button.OnClick.ReplaceAll(() => RunOnce(() =>
        {
            Close();
            EventManagerWithContextClean.Trigger<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(
                new(info.Resources.ToDictionary(missing => missing.Key, missing => missing.Amount), info.Business));
        }));
        m_Views.Show(info.Resources, (view, resource) => view.UpdateInterface(resource));
    }
}

public sealed class QuickBuyResourceView : Component
{
    private readonly Text m_Title, m_Value;
    private readonly Image m_Icon;

    public QuickBuyResourceView() => Kit.Well(
        Kit.Picture(out m_Icon, null, 96),
        Kit.Text(out m_Title, Look.Label).Grow(),
        Kit.Text(out m_Value, Look.Value)).Attach(this);

    public void UpdateInterface(QuickBuyResourceInfo info) =>
        (m_Icon.Sprite, m_Title.Content, m_Value.Content) = (info.Icon, info.Name, JewelryLook.Amount(info.Key, info.Amount));
}
