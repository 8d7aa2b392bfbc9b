using System.Collections;

namespace MasterFSM;

/// <summary>Starts a scene, stage by stage.</summary>
public interface IMachine
{
    IMachine AddStage(IStage stage);
    /// <summary>The whole start-up as a task.</summary>
    IEnumerator Init();
    /// <summary>The start-up within one call, for stages whose gates hold already.</summary>
    void FastInit();
    /// <summary>The start-up within one frame, but for stages that are marked async.</summary>
    IEnumerator AsyncInit();
    IStage? GetStage(string name);
    IStage GetLastStage();
    void SortControllersOnEachStage();
    IReadOnlyList<IStage> GetStages();
    void RestartPreviousStage();
}
