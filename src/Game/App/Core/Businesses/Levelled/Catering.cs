using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses.Levelled;

/// [Catering] The player starts the next upgrade of the business that the window shows.
public sealed class StartUpgradeCateringSignal;
/// [Catering] He ends it at once.
public sealed class SkipCateringUpgradeSignal;

public sealed class Catering : LevelledBusiness
{
    public const string FeatureName = "Catering";
    /// Its first letter is the Cyrillic one.
    public const string Panel = "\u0421ateringPanel";

    public override string Category => FeatureName;
    protected override string PanelKey => Panel;
    protected override string ViewKey => "CateringView";
    protected override string AdPlace => "catering";
    protected override string TextTag => "catering";
    public override SKColor GetColor() => new(255, 125, 45);
    public override GradientColor GetGradientColor() => new(new(255, 125, 45), new(255, 111, 77));

    protected override LevelledBusinessData MakeData(string companyType, string displayName) => new CateringData(companyType, displayName);
    protected override void SendUpgrade(int level, string size) => Container.AnalyticsEventsBusiness.SendCateringUpgrade(level, size);

    protected override void ListenToWindow()
    {
        Container.EventManager.Subscribe<StartUpgradeCateringSignal, Catering>(this, StartUpgrade);
        Container.EventManager.Subscribe<SkipCateringUpgradeSignal, Catering>(this, SkipUpgrade);
    }

    protected override void StopListeningToWindow()
    {
        Container.EventManager.UnSubscribe<StartUpgradeCateringSignal>(this);
        Container.EventManager.UnSubscribe<SkipCateringUpgradeSignal>(this);
    }
}
