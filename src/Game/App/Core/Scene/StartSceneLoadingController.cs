using System.Collections;
using App.Core.Loader;

namespace Core.Scene;

/// <summary>Tells the start screen how far the start is.</summary>
[ComponentBean, Stage(typeof(StartHivornPhase), 0)]
public sealed class StartSceneLoadingController : Component, IControlEntity
{
    private readonly StartScreen m_Screen;
    private float m_Progress;
    [Inject] private SceneController m_SceneController = null!;

    public StartSceneLoadingController() => m_Screen = Node.Add(new StartScreen());

    public OperationStatus PreInit()
    {
        StartTask(Creep());
        return OperationStatus.Done;
    }

    public OperationStatus Initing() => Show(0.5f);
    public OperationStatus PostInit() => Show(0.8f);

    private OperationStatus Show(float progress)
    {
        m_Screen.DriveTo(m_Progress = progress);
        return OperationStatus.Done;
    }

    /// <summary>The bar moves a little even while the start waits.</summary>
    private IEnumerator Creep()
    {
        while (m_Progress < 1)
        {
            yield return Wait.Seconds(0.5);
            Show(m_SceneController.IsLoadingComplete ? 1 : m_Progress + 0.001f);
        }
    }
}
