using Common.Platform;

namespace App.Core.UI;

/// <summary>The part of a canvas that the ad banner leaves free.</summary>
public sealed class SafeArea : Component
{
    public SafeArea() => Node.Stretch();

    public void CalculateSafeArea(bool bannerIsActive) =>
        Node.Stretch(new Edges(0, 0, 0, bannerIsActive ? PlatformServices.Current.Ads.BannerHeight : 0));
}
