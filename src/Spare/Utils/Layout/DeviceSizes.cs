using Common.Platform;

namespace Utils;

/// <summary>How high the ad banner is, in canvas units.</summary>
public sealed class BannerSizeService
{
    public float GetBannerHeight() => PlatformServices.Current.Ads.BannerHeight;
}

/// <summary>Whether the canvas is as broad as that of a tablet.</summary>
public sealed class IPadService
{
    private const float TabletRatio = 1.4414634f;

    public bool IsIPad() => Canvas.Units.Y / Canvas.Units.X <= TabletRatio;
}
