using App.Core.Alerts;
using App.Core.Clicker.Controller;
using App.Core.Offers;
using App.Core.Raid;
using App.Core.SecondNotifier;
using Material.Icons;

namespace App.Core.Shop;

/// <summary>Opens the shop, from anywhere. It is marked while a gift, tickets or raids wait there, as soon as the player can use them.</summary>
public sealed class ShopButton : Component
{
    private readonly AlertBadge m_AlertBadge = new(showsNew: false);

    public ShopButton(float side)
    {
        Kit.RoundButton(out var button, MaterialIconKind.Shopping, Look.CardFill, Look.Gold, side).Named("ShopButton").Attach(this);
        Node.Add(m_AlertBadge.Node.At(1, 1, 4, 4));
        button.OnClick.Set(EventManagerWithContextClean.Trigger<ShopButtonClickSignal>);
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    private void Refresh()
    {
        var game = ApplicationContext.GetContext()!;
        var products = game.GetBean<ProductsController>();
        var hasPresents = products.IsAnyFree("SkipIt") || game.GetBean<OfferSystemController>().HasGift
            || game.GetBean<RaidController>().IsFeatureEnabledAndActive() && products.IsAnyFree("LawsuitCurrency");
        m_AlertBadge.TrySetAvailableAlertStatus(hasPresents && game.GetBean<ClickerController>().Level > 0, 0);
    }
}
