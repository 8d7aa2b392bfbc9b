using System.Numerics;

namespace App.Core.Clicker.Signal
{
    /// A tap, where it happened and when (real seconds since the start).
    public readonly record struct ClickEventInfo(Vector2 ClickPosition, double ClickTime);

    /// A finger went down on the clicker. Carries the place.
    public sealed class ClickSignal : ISignal<Vector2>;
    /// The clicker handled a tap, by hand or by itself. Carries a `ClickEventInfo`.
    public sealed class ClickHappenedSignal : ISignal<ClickEventInfo>;
    public sealed class StartAutoClickSignal;
    public sealed class OpenClickerScreenSignal;
    public sealed class CloseClickerScreenSignal;
    /// The boost was paid for.
    public sealed class ClickerBoostWatchSignal;
    public sealed class ClickerBoostEndedSignal;
    /// The auto-clicker was paid for.
    public sealed class AutoClickRewardWatchSignal;
    public sealed class AutoClickEndedSignal;
    /// The level that opens the reward buttons was reached.
    public sealed class ClickerRewardsEnabledSignal;
}

namespace App.Core.Clicker.View
{
    public sealed class ClickerStartRewardAdSignal;
    public sealed class UpgradeClickerSignal;
}

namespace App.Core.Currency.External
{
    /// The clicker has a new level. Carries its index.
    public sealed class CompleteUpgradeClickerSignal : ISignal<int>;
}
