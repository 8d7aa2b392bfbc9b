using System.Collections;
using App.Core.Loader;

namespace Core.Scene;

/// Moves the bar of the start screen.
[ComponentBean, Stage(typeof(StartHivornPhase), 0)]
public sealed class StartSceneLoadingController : Component, IControlEntity
{
    private readonly Slider m_ProgressSlider;
    [Inject] private SceneController m_SceneController = null!;

    public StartSceneLoadingController() => m_ProgressSlider = Node.Add(new StartScreen()).ProgressSlider;

    public OperationStatus PreInit()
    {
        m_ProgressSlider.Value = 0;
        StartTask(Creep());
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_ProgressSlider.Value = 0.5f;
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        m_ProgressSlider.Value = 0.8f;
        return OperationStatus.Done;
    }

    private IEnumerator Creep()
    {
        while (m_ProgressSlider.Value < 1)
        {
            yield return Wait.Seconds(0.5);
            if (m_SceneController.IsLoadingComplete) m_ProgressSlider.Value = 1;
            else m_ProgressSlider.Value += 0.001f;
        }
    }
}
