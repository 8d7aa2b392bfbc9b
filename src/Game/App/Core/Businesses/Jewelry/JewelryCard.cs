using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Tells what lies ready instead of an hourly income.</summary>
public sealed class JewelryCard() : BusinessCard(new Fill(Look.Pink, Look.Violet, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var house = (Jewelry)business;
        ShowReady(house.GetProjectedIncome(), business.Raid != null);
        if (house.ProjectsCompleted == 0 && business.Raid == null && house.NextReady is { } jewel)
            ShowComing(house.ComingIncome, house.TimeToNextJewel, jewel.ProgressAt(TimeMaster.UnixNow));
    }
}
