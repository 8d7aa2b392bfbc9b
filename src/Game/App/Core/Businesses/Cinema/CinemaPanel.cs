namespace App.Core.Businesses;

/// <summary>Tells what lies ready besides the wages.</summary>
public sealed class CinemaPanel() : BusinessCard(new Fill(Look.Orange, Look.Pink, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var ready = ((IProjectedIncomeBusiness)business).GetProjectedIncome();
        if (ready > 0) ShowReadyToo(ready, business.Raid != null);
    }
}
