using Core.Scene;
using Core.SceneManagers.MetaScene.Phases;
using Hivorn;
using Material.Icons;

namespace App.Core.SceneManagers.MetaScene;

/// <summary>The way from the third scene into the game.</summary>
[ComponentBean, Stage(typeof(MetaSceneInitPhase), -30)]
public sealed class MetaTransitButtonController : Component, IControlEntity
{
    private readonly Button m_CoreButton;
    [Inject] private SceneController m_SceneController = null!;

    public MetaTransitButtonController() =>
        Kit.RoundButton(out m_CoreButton, MaterialIconKind.Play, Look.GreenFill, Look.Text, Look.MainButton).Named("CoreButton").Attach(this);

    public OperationStatus Initing()
    {
        m_CoreButton.OnClick.ReplaceAll(() => m_SceneController.LoadScene(SceneController.CoreSceneName));
        return OperationStatus.Done;
    }
}
