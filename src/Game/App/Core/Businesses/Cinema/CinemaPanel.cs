using System.Numerics;

namespace App.Core.Businesses;

/// <summary>Tells what lies ready besides the wages.</summary>
public sealed class CinemaPanel() : BusinessCard(new Fill(Look.Orange, Look.Pink, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var studio = (Cinema)business;
        if (studio.GetProjectedIncome() is var ready && ready > 0) ShowReadyToo(ready, business.Raid != null);
        else if (studio.RunningFilms.Any()) ShowComing(studio.RunningFilms.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price), studio.TimeToNextFilm);
    }
}
