using App.Core.Alerts;

namespace App.Core.Raid;

/// <summary>Marks the raid button while a raid got through that the player has not seen, and, once a day, the way to the raid shop.</summary>
public sealed class RaidAvailableAlertController(RaidData data, AlertBadge button, AlertBadge claims, AlertBadge shop)
{
    /// <summary>Updates the marks and answers whether the button has one.</summary>
    public bool UpdateAvailableAlertStatuses(bool isEnabledAndActive)
    {
        var (isMain, isShop) = (isEnabledAndActive && !data.MainWindowAlertShown, isEnabledAndActive && !data.ShopAlertShown);
        button.TrySetAvailableAlertStatus(isMain || isShop, 0);
        claims.TrySetAvailableAlertStatus(isShop, 0);
        shop.TrySetAvailableAlertStatus(isShop, 0);
        return isMain || isShop;
    }
}
