namespace Core.SceneManagers.MetaScene.Phases;

// The stages of the third scene, in the order they would run.
public sealed class MetaHivornPhase;
public sealed class MetaResourcesLoadPhase;
public sealed class MetaSceneInitPhase;
public sealed class MetaSceneWindowPresentationPhase;
