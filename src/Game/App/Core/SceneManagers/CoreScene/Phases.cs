namespace Core.SceneManagers.CoreScene.Phases;

// The stages of the core scene, in the order they run.
public sealed class CoreHivornPhase;
public sealed class CoreResourcesLoadPhase;
public sealed class CoreSceneInitPhase;
public sealed class CoreFinalPhase;
