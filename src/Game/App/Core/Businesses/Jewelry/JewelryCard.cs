namespace App.Core.Businesses;

/// <summary>Tells what lies ready instead of an hourly income.</summary>
public sealed class JewelryCard() : BusinessCard(new Fill(Look.Pink, Look.Violet, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        ShowReady(((Jewelry)business).GetProjectedIncome(), business.Raid != null);
    }
}
