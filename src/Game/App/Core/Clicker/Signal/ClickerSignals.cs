using System.Numerics;

namespace App.Core.Clicker.Signal
{
    /// <summary>A tap, where it happened and when (real seconds since the start).</summary>
    public readonly record struct ClickEventInfo(Vector2 ClickPosition, double ClickTime);

    /// <summary>A finger went down on the clicker. Carries the place.</summary>
    public sealed class ClickSignal : ISignal<Vector2>;
    /// <summary>The clicker handled a tap, by hand or by itself. Carries a `ClickEventInfo`.</summary>
    public sealed class ClickHappenedSignal : ISignal<ClickEventInfo>;
    public sealed class StartAutoClickSignal;
    public sealed class OpenClickerScreenSignal;
    public sealed class CloseClickerScreenSignal;
    /// <summary>The boost was paid for.</summary>
    public sealed class ClickerBoostWatchSignal;
    public sealed class ClickerBoostEndedSignal;
    /// <summary>The auto-clicker was paid for.</summary>
    public sealed class AutoClickRewardWatchSignal;
    public sealed class AutoClickEndedSignal;
    /// <summary>The level that opens the reward buttons was reached.</summary>
    public sealed class ClickerRewardsEnabledSignal;
}

namespace App.Core.Clicker.View
{
    public sealed class ClickerStartRewardAdSignal;
    public sealed class UpgradeClickerSignal;
}

namespace App.Core.Currency.External
{
    /// <summary>The clicker has a new level. Carries its index.</summary>
    public sealed class CompleteUpgradeClickerSignal : ISignal<int>;
}
