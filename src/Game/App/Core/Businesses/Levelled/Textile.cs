using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses.Levelled;

/// [Textile] The player starts the next upgrade of the business that the window shows.
public sealed class StartUpgradeTextileSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Levelled.Textile>;
/// [Textile] He ends it at once.
public sealed class SkipTextileUpgradeSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Levelled.Textile>;

public sealed class Textile : LevelledBusiness
{
    public const string FeatureName = "Textile";

    public override string Category => FeatureName;
    protected override string PanelKey => "TextilePanel";
    protected override string WindowKey => "TextileView";
    protected override string AdPlace => "factory";
    protected override string TextTable => "textile";
    public override SKColor GetColor() => new(210, 255, 77);
    public override GradientColor GetGradientColor() => new(new(192, 201, 22), new(42, 179, 88));

    protected override LevelledBusinessData MakeData(string companyType, string displayName) => new TextileData(companyType, displayName);
    protected override void SendUpgrade(int level, string size) => Container.AnalyticsEventsBusiness.SendTextileUpgrade(level, size);

    protected override void Listen()
    {
        On<StartUpgradeTextileSignal, Textile>(StartUpgrade);
        On<SkipTextileUpgradeSignal, Textile>(SkipUpgrade);
    }
}
