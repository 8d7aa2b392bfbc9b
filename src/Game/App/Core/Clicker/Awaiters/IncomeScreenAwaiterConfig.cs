namespace App.Core.Clicker.Awaiters;

/// <summary>Popups that may wait at the same time, the most urgent first.</summary>
public enum IncomeScreenAwaiters { QuestsPopup, SkipItPopup, ReferralOfferPopup, SpecialOfferPopup, ChoiceOfThreePopup }

/// <summary>A feature's wish to show a popup as soon as it disturbs nobody.</summary>
public sealed class IncomeScreenAwaiterConfig(
    int priority, string windowKey, bool showOnlyOnIncomeScreen, Action? updateWindowAction = null, Action? onOpenedAction = null)
{
    public int Priority { get; } = priority;
    public string WindowKey { get; } = windowKey;
    /// <summary>The popup waits for the idle clicker screen.</summary>
    public bool ShowOnlyOnIncomeScreen { get; } = showOnlyOnIncomeScreen;
    /// <summary>Fills the window right before it opens.</summary>
    public Action? UpdateWindowAction { get; } = updateWindowAction;
    public Action? OnOpenedAction { get; } = onOpenedAction;
    public bool IsFeatureActive { get; private set; } = true;

    public void SetFeatureStatus(bool isActive) => IsFeatureActive = isActive;
}
