using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Serves food, and grows as a sewing workshop does.</summary>
[BusinessKind(FeatureName)]
public sealed class Catering : LevelledBusiness
{
    public const string FeatureName = "Catering";
    /// <summary>The first letter is the Cyrillic one.</summary>
    public const string Panel = "\u0421ateringPanel";

    public override string Category => FeatureName;
    protected override string PanelKey => Panel;
    public override SKColor GetColor() => new(255, 125, 45);
    public override GradientColor GetGradientColor() => new(new(255, 125, 45), new(255, 111, 77));

    protected override LevelledBusinessData MakeData(string companyType, string displayName) => new CateringData(companyType, displayName);
    protected override void SendUpgrade(int level, string size) => Container.AnalyticsEventsBusiness.SendCateringUpgrade(level, size);

    protected override void Listen()
    {
        OnMine<StartUpgradeCateringSignal, Catering>(BuyUpgrade);
        OnMine<SkipCateringUpgradeSignal, Catering>(SkipUpgrade);
    }
}

public sealed class CateringView()
    : LevelledBusinessView("CateringView", Catering.FeatureName, new Fill(Look.Orange, Look.Pink, 0), new TimerTextFormatter().Format)
{
    protected override void OnUpgrade() => Raise<StartUpgradeCateringSignal, Catering>();
    protected override void OnSkip() => Raise<SkipCateringUpgradeSignal, Catering>();
}

/// <summary>The player starts the next upgrade of the business that the window shows.</summary>
public sealed class StartUpgradeCateringSignal : ISignal<Catering>;
/// <summary>The player ends the running upgrade at once.</summary>
public sealed class SkipCateringUpgradeSignal : ISignal<Catering>;
