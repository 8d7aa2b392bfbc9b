using Common.Platform;

namespace App.Core.UI;

/// The part of a canvas that the ad banner leaves free.
public sealed class SafeArea : Component
{
    public SafeArea() => Node.Stretch();

    public void CalculateSafeArea(bool bannerIsActive) =>
        Node.Stretch(new Edges(0, 0, 0, bannerIsActive ? PlatformServices.Current.Ads.BannerHeight : 0));
}
