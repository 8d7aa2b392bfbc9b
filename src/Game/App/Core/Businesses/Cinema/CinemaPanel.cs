using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Tells what lies ready, or will, in place of the wages.</summary>
public sealed class CinemaPanel() : BusinessCard(new Fill(Look.Orange, Look.Pink, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var studio = (Cinema)business;
        if (business.Raid != null) return;
        if (studio.FinishedFilms.Any()) ShowReady(studio.GetProjectedIncome(), isRaided: false);
        else if (studio.NextReady is { } film)
            ShowComing(film.Price, studio.TimeToNextFilm, film.ProgressAt(TimeMaster.UnixNow));
    }
}
