namespace App.Core.Businesses;

/// Tells what lies ready instead of an hourly income.
public sealed class JewelryCard() : BusinessCard(new Fill(Look.Pink, Look.Violet, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        ShowReady(((IProjectedIncomeBusiness)business).GetProjectedIncome(), business.Raid != null);
    }
}
