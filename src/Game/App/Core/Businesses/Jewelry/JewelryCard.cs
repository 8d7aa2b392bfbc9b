namespace App.Core.Businesses;

/// Tells what lies ready instead of an hourly income.
public sealed class JewelryCard() : BusinessCard(new Fill(Look.Pink, Look.Violet, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var ready = ((IProjectedIncomeBusiness)business).GetProjectedIncome();
        Income.Content = Formatter.FormatWithSign(ready);
        Income.Color = business.Raid != null ? Look.Red : ready > 0 ? Look.Gold : Look.Dim;
    }
}
