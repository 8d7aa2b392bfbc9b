using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The first kind that a player opens.</summary>
[BusinessKind(FeatureName)]
public sealed class Textile : LevelledBusiness
{
    public const string FeatureName = "Textile";

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(210, 255, 77);
    public override GradientColor GetGradientColor() => new(new(192, 201, 22), new(42, 179, 88));

    protected override LevelledBusinessData MakeData(string companyType, string displayName) => new TextileData(companyType, displayName);
    protected override void SendUpgrade(int level, string size) => Container.AnalyticsEventsBusiness.SendTextileUpgrade(level, size);

    protected override void Listen()
    {
        OnMine<StartUpgradeTextileSignal, Textile>(BuyUpgrade);
        OnMine<SkipTextileUpgradeSignal, Textile>(SkipUpgrade);
    }
}

public sealed class TextileView() : LevelledBusinessView("TextileView", Textile.FeatureName, new Fill(Look.Violet, Look.Sky, 0), TimeLocalizer.Format)
{
    protected override void OnUpgrade() => Raise<StartUpgradeTextileSignal, Textile>();
    protected override void OnSkip() => Raise<SkipTextileUpgradeSignal, Textile>();
}

/// <summary>The player starts the next upgrade of the business that the window shows.</summary>
public sealed class StartUpgradeTextileSignal : ISignal<Textile>;
/// <summary>The player ends the running upgrade at once.</summary>
public sealed class SkipTextileUpgradeSignal : ISignal<Textile>;
