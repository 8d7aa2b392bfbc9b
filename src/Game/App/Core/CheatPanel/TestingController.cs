using Common.Platform;
using Core.SceneManagers.MetaScene.Phases;
using Material.Icons;

namespace App.Core.CheatPanel.Runtime;

/// <summary>Lets developers in, on this device for good, once they have typed their code.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 500), Stage(typeof(MetaSceneInitPhase), 500)]
public sealed class TestingController : Component, IControlEntity
{
    private const string SecretKey = "TestingController_SecretKey";

    [Inject] private CheatCanvas m_Canvas = null!;
    private Node m_TestButton = null!;
    private LogConsole? m_Console;

    /// <summary>Developers were let in on this device before.</summary>
    public bool SecretKeyInserted => Runtime.Preferences.GetInt(SecretKey) == 1;
    public bool TestEnable => SecretKeyInserted || PlatformServices.Current.Keys.EasyCheats;

    public OperationStatus Initing()
    {
        // No tool of developers may keep players out.
        try
        {
            m_TestButton = Kit.RoundButton(out var button, MaterialIconKind.BugOutline, Look.WellFill, Look.Dim).Named("CheatButton").At(0, 0, 12, 300);
            m_Canvas.GetTransform().Add(m_TestButton);
            button.OnClick.ReplaceAll(OnClickCheatButton);
            SetSecretInserted(TestEnable);
        }
        catch (Exception e) { Log.Error(null, $"Ожидаемое исключение {e}"); }
        return OperationStatus.Done;
    }

    private void SetSecretInserted(bool value)
    {
        Runtime.Preferences.SetInt(SecretKey, value ? 1 : 0);
        Runtime.Preferences.Save();
        m_TestButton.SetActive(value);
        if (value) m_Console ??= m_Canvas.GetTransform().Add(new LogConsole());
    }

    /// <summary>Answers whether that was the code. A build without a code lets nobody in.</summary>
    public bool TryCode(string text)
    {
        var code = PlatformServices.Current.Keys.DeveloperCode;
        if (code == "" || text != code) return false;
        SetSecretInserted(true);
        return true;
    }

    public void ShowLog() => m_Console?.Show();

    private void OnClickCheatButton()
    {
        Log.Error(null, "enable CheatPanel");
        if (m_Canvas.GetTransform().Find("CheatPanel") != null) return;
        var panel = new CheatPanel();
        ApplicationContext.GetContext()!.ConfigureObject(panel);
        m_Canvas.GetTransform().Add(panel);
    }
}
