namespace App.Core.Clicker.Awaiters;

/// Which popup comes first when several wait; lower first.
public enum IncomeScreenAwaiters { QuestsPopup, SkipItPopup, ReferralOfferPopup, SpecialOfferPopup, ChoiceOfThreePopup }

/// A feature's wish to show a popup as soon as it disturbs nobody.
public sealed class IncomeScreenAwaiterConfig(int priority, string windowKey, bool showOnlyOnIncomeScreen, Action? updateWindowAction = null, Action? onOpenedAction = null)
{
    public int Priority { get; } = priority;
    public string WindowKey { get; } = windowKey;
    /// Only on the idle clicker screen.
    public bool ShowOnlyOnIncomeScreen { get; } = showOnlyOnIncomeScreen;
    /// Fills the window right before it opens.
    public Action? UpdateWindowAction { get; } = updateWindowAction;
    public Action? OnOpenedAction { get; } = onOpenedAction;
    public bool IsFeatureActive { get; private set; } = true;

    public void SetFeatureStatus(bool isActive) => IsFeatureActive = isActive;
}
