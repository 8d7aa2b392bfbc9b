using Common.Platform;

namespace Common.Advertisement;

/// <summary>A developer's button that opens the ad service's own screen.</summary>
public sealed class MediationDebuggerCheat : Component
{
    protected override void OnCreated() => Node.Get<Button>()?.OnClick.ReplaceAll(ShowDebugger);

    public void ShowDebugger() => PlatformServices.Current.Ads.ShowDebugger();
}
