using App.Core.Alerts;

namespace App.Core.Raid;

/// <summary>
/// Marks the raid button while something happened that the player has not seen,
/// and behind it, once a day, the way to the raid shop if that gives something away.
/// </summary>
public sealed class RaidAvailableAlertController(RaidData data, AlertBadge button, AlertBadge claims, AlertBadge shop, Func<bool> isAnythingFree)
{
    /// <summary>Answers whether the button is marked.</summary>
    public bool UpdateAvailableAlertStatuses(bool isEnabledAndActive)
    {
        var (isMain, isShop) = (isEnabledAndActive && !data.MainWindowAlertShown, isEnabledAndActive && !data.ShopAlertShown);
        button.TrySetAvailableAlertStatus(isMain, 0);
        claims.TrySetAvailableAlertStatus(isShop, 0);
        shop.TrySetAvailableAlertStatus(isShop && isAnythingFree(), 0);
        return isMain;
    }
}
