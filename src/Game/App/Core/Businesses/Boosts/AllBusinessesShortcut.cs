using App.Core.Clicker.Controller;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The boost of all businesses. The income screen offers it once they earn more than taps do.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class AllBusinessesShortcut : ClickerShortcut<AllBusinessesClickSignal, AllBusinessesWatchSignal, AllBusinessesBoostedSignal>
{
    [Inject] private BusinessesController m_Businesses = null!;
    [Inject] private ClickerController m_Clicker = null!;

    public override string Key => "businesses";
    public override string Drawing => "coins";
    public override SKColor Light => Look.Gold;
    public override string Place => AnalyticsInfo.AllBusinessesPlace;
    public override string Reason => AnalyticsInfo.BusinessBoost;
    public override bool CanBeShown => !m_Businesses.IsBoosted && m_Businesses.GetIncomePerHour() > 0;
    public override bool IsWorthOffering => CanBeShown && m_Businesses.GetIncomePerHour() > m_Clicker.TapIncomePerHour;

    /// <summary>The sum says more than the percentage.</summary>
    public override string GetOffer(ClickerLevelDto level)
    {
        var boost = m_Businesses.BoostOfAll;
        var gain = m_Businesses.GetIncomePerHour() * boost.Percent / 100 * boost.TimeInSeconds / 3600;
        return $"+ {Money.FormatWhole(gain)}\n{m_Businesses.BoostOfAllText}";
    }

    protected override void OnBegun(int seconds) => m_Businesses.StartBoost();
}

public sealed class AllBusinessesClickSignal;
public sealed class AllBusinessesWatchSignal;
public sealed class AllBusinessesBoostedSignal;
