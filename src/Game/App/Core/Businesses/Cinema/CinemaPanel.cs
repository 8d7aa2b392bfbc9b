using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Tells what will lie ready besides the wages.</summary>
public sealed class CinemaPanel() : BusinessCard(new Fill(Look.Orange, Look.Pink, 0))
{
    public override void Show(IShownBusiness business)
    {
        base.Show(business);
        var studio = (Cinema)business;
        if (!studio.FinishedFilms.Any() && business.Raid == null && studio.NextReady is { } film)
            ShowComing(film.Price, studio.TimeToNextFilm, film.ProgressAt(TimeMaster.UnixNow));
    }
}
