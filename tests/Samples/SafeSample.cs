/*
 * Plays the opening of a safe, after 3 seconds the animation for three alike, and after 5 the
 * signal that the loot is taken.
 */
using App.Core.Raid;
using Common.EventManager;
using Engine;
using ResourceManager;

namespace Samples;

/// <summary>A safe as in a heist, without one.</summary>
public sealed class SafeSample() : GameSample("A safe opens and its loot lights up among its kind. Then three are alike, and what they bring is taken.")
{
    protected override void OnCreated()
    {
        var preview = new RaidPreviewAnimations(AssetCatalog.Picture("raid_coins"));
        Stage.Add(preview.Node.Fills());
        // The amount comes in cents and is divided as it is told: the 300_00 sent below is said as
        // 300 dollars.
        EventManagerWithContextClean.Listen<RaidRewardCollectedSignal, RaidRewardCollectedData>(this, taken => Say($"{taken.RewardAmount / 100} dollars are taken"));
        Say("the safe opens");
        preview.PlayOpenSafeAnimation();
        CallLater(() =>
        {
            Say("three are alike");
            preview.PlayCompleteQuestAnimation();
        }, 3);
        CallLater(() => EventManagerWithContextClean.Trigger<RaidRewardCollectedSignal, RaidRewardCollectedData>(new(300_00)), 5);
    }
}
