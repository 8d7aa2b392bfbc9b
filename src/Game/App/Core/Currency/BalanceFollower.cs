using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// <summary>Tells a view the balance each time the view appears, and after every change of the money.</summary>
public sealed class BalanceFollower(ISoftCurrencyView view) : Component
{
    protected override void OnStarted()
    {
        // What is hidden asks when it appears.
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(this, value => { if (Node.ActiveInHierarchy) view.SetValue(value); });
        // While the scene was being built nobody may have answered.
        Ask();
    }

    protected override void OnEnabled() => Ask();
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSoftCurrencySignal>(this);
    private void Ask() => EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(view);
}

public static class BalanceFollowing
{
    /// <summary>The last line of a view's constructor: from now on `SetValue` gets the balance.</summary>
    public static void FollowBalance<T>(this T view) where T : Component, ISoftCurrencyView => view.Node.Attach(new BalanceFollower(view));
}
