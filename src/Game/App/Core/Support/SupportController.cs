using System.Globalization;
using System.Runtime.InteropServices;
using Common.Platform;
using Common.SupportMail;

namespace App.Core.Support;

/// Asks for a letter to support.
public sealed class SupportRequestSignal;

/// Opens the player's mail program with a letter that already says what support needs to know.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 5)]
public sealed class SupportController : Component, IControlEntity
{
    [Inject] private IUserIdController m_UserIdController = null!;
    [Inject] private IPlayerIdController m_PlayerIdController = null!;
    [Inject] private IEventManager m_EventManager = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<SupportRequestSignal>(this, WriteLetter);
        return OperationStatus.Done;
    }

    private void WriteLetter()
    {
        var body = $"{LocalizeStub.Localize("support_description")}\n"
            + $"UID: {m_UserIdController.GetUserId()} | PID: {m_PlayerIdController.GetPlayerId()}\n"
            + $"App version: {AppInfo.Version} | Platform: {RuntimeInformation.RuntimeIdentifier} | Language: {new CultureInfo(Runtime.Host.Language).EnglishName}";
        Runtime.Host.OpenUrl($"mailto:{PlatformServices.Current.Keys.SupportUrl}?subject={Uri.EscapeDataString(AppInfo.Name)}&body={Uri.EscapeDataString(body)}");
    }
}
