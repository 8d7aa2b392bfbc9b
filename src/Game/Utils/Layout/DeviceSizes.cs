using Common.Platform;

namespace Utils;

/// How high the ad banner is, in canvas units.
public sealed class BannerSizeService
{
    public float GetBannerHeight() => PlatformServices.Current.Ads.BannerHeight;
}

/// Whether the canvas is as broad as that of a tablet.
public sealed class IPadService
{
    private const float TabletRatio = 1.4414634f;

    public bool IsIPad() => Canvas.Units.Y / Canvas.Units.X <= TabletRatio;
}
