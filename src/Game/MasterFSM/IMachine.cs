using System.Collections;

namespace MasterFSM;

/// Starts a scene, stage by stage.
public interface IMachine
{
    IMachine AddStage(IStage stage);
    /// The whole start-up as a task.
    IEnumerator Init();
    /// The same within one call, for stages whose gates hold already.
    void FastInit();
    /// The same within one frame, but for stages that are marked async.
    IEnumerator AsyncInit();
    IStage? GetStage(string name);
    IStage GetLastStage();
    void SortControllersOnEachStage();
    IReadOnlyList<IStage> GetStages();
    void RestartPreviousStage();
}
