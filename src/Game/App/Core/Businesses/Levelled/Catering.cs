using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses.Levelled;

/// [Catering] The player starts the next upgrade of the business that the window shows.
public sealed class StartUpgradeCateringSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Levelled.Catering>;
/// [Catering] He ends it at once.
public sealed class SkipCateringUpgradeSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Levelled.Catering>;

public sealed class Catering : LevelledBusiness
{
    public const string FeatureName = "Catering";
    /// Its first letter is the Cyrillic one.
    public const string Panel = "\u0421ateringPanel";

    public override string Category => FeatureName;
    protected override string PanelKey => Panel;
    protected override string WindowKey => "CateringView";
    protected override string AdPlace => "catering";
    protected override string TextTable => "catering";
    public override SKColor GetColor() => new(255, 125, 45);
    public override GradientColor GetGradientColor() => new(new(255, 125, 45), new(255, 111, 77));

    protected override LevelledBusinessData MakeData(string companyType, string displayName) => new CateringData(companyType, displayName);
    protected override void SendUpgrade(int level, string size) => Container.AnalyticsEventsBusiness.SendCateringUpgrade(level, size);

    protected override void Listen()
    {
        On<StartUpgradeCateringSignal, Catering>(StartUpgrade);
        On<SkipCateringUpgradeSignal, Catering>(SkipUpgrade);
    }
}
