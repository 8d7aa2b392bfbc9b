namespace App.Core.Businesses;

/// <summary>Nothing large is sold by a slip of the finger: the player says yes first.</summary>
public static class SaleQuestion
{
    /// <summary>`text` tells what is sold, and what the player gets.</summary>
    public static void Ask(string text, Action sell) =>
        EventManagerWithContextClean.Trigger<ShowCloseBusinessPopupSignal, ConfirmPopupInfo>(new ConfirmPopupInfo(() =>
        {
            Close();
            sell();
        }, Close, null, text));

    private static void Close() => EventManagerWithContextClean.Trigger<HideCloseBusinessPopupSignal>();
}
