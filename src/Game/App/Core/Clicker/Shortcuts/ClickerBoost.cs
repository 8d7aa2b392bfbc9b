using App.Core.Clicker.Dto;
using App.Core.Clicker.Signal;
using App.Core.Clicker.View;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Clicker.Shortcuts;

/// <summary>Taps pay more for half a minute.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ClickerBoost : ClickerShortcut<ClickerStartRewardAdSignal, ClickerBoostWatchSignal, ClickerBoostEndedSignal>
{
    public override string Key => "income";
    public override string Drawing => "rocket";
    public override SKColor Light => Look.Violet;
    public override string Reason => AnalyticsInfo.ClickerBoost;
    public override int Seconds => 30;
    public override ClickerPaymentsDto GetPayments(ClickerLevelDto level) => level.AdPayments;
    public override string GetRunningText(ClickerLevelDto level) => Money.Format(level.AdPayments.At(0));

    public override string GetOffer(ClickerLevelDto level) => TranslationManager.Format("clicker_boost", "general",
        GetRunningText(level), $"{Seconds} {TranslationManager.TranslateRaw("second", "general")}");
}
