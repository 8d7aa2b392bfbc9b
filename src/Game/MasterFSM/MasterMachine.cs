/*
 * Runs the start-up of a scene over an ordered list of stages, in one of three ways that share
 * StageInit for a stage and Pass for the steps before and after. Init asks a waiting stage again
 * after each pause, while FastInit and AsyncInit give up on it. The caller adds the stages first,
 * then picks one way and steps its enumerator if it returns one. Two flags, m_Stopped and
 * m_NeedReturnToPreviousStage, carry stops and restarts between the stages and the loops.
 */
using System.Collections;

namespace MasterFSM;

/// <summary>
/// Calls every controller's `PreInit`, then the stages one by one as their gates open, then every `PostInit`.
/// The first controller that fails ends it.
/// </summary>
public sealed class MasterMachine(Action<string>? onFailure = null) : IMachine
{
    private const int m_EntitiesInGroup = 3;
    private const int LoggedAttempts = 3;

    private readonly List<IStage> m_Stages = [];
    private bool m_Stopped;
    private bool m_NeedReturnToPreviousStage;

    public IMachine AddStage(IStage stage)
    {
        m_Stages.Add(stage);
        return this;
    }

    public IStage? GetStage(string name) => m_Stages.Find(stage => stage.GetName() == name);
    public IStage GetLastStage() => m_Stages[^1];
    public IReadOnlyList<IStage> GetStages() => m_Stages;

    public void SortControllersOnEachStage()
    {
        foreach (var stage in m_Stages) stage.SortControlEntities(stage.GetName());
    }

    /// <summary>
    /// Only sets flags; the loop in Init makes the return at its next turn. FastInit and AsyncInit
    /// do not read the return flag.
    /// </summary>
    public void RestartPreviousStage()
    {
        Log.Error(null, "restarted");
        m_Stopped = false;
        m_NeedReturnToPreviousStage = true;
    }

    // ---- the three ways to run

    public IEnumerator Init()
    {
        // The pass is yielded, not run here: whatever drives Init must step nested enumerators to
        // their end, or no PreInit would be called.
        yield return PreInitAllNonSync();
        var attempts = 0;
        for (var index = 0; index < m_Stages.Count; index++)
        {
            index = ChangeStage(index, ref attempts);
            if (m_NeedReturnToPreviousStage)
            {
                m_NeedReturnToPreviousStage = false;
                // The loop's own increment follows. While stage 2 waits, index is 1 here; it drops
                // to 0 and stage 1 runs next. The floor of -1 leads back to stage 0.
                index = Math.Max(index - 1, -1);
            }
            yield return null;
        }
        yield return PostInitAllNonSync();
    }

    public void FastInit()
    {
        PreInitAll();
        for (var index = 0; index < m_Stages.Count; index++)
            if (!TryStage(index)) return;
        PostInitAll();
    }

    public IEnumerator AsyncInit()
    {
        PreInitAll();
        for (var index = 0; index < m_Stages.Count; index++)
        {
            if (!TryStage(index)) yield break;
            // Asked after the stage has run, because a controller's status can mark the stage
            // async during that run.
            if (m_Stages[index].IsAsync()) yield return null;
        }
        PostInitAll();
    }

    private bool TryStage(int index)
    {
        // A closed gate gives index - 1, but a controller that must be restarted still gives
        // index, so the flag has to be checked as well.
        if (StageInit(index, true) == index && !m_Stopped) return true;
        Log.Error(null, $"the start-up ended in stage {m_Stages[index].GetShowName()}");
        return false;
    }

    // ---- stages

    /// <summary>Answers with the stage that is complete now: the one before, while this one has to wait.</summary>
    private int ChangeStage(int index, ref int attempts)
    {
        // With the loop's increment, index - 1 keeps Init at the same stage, pause after pause,
        // until RestartPreviousStage clears the flag.
        if (m_Stopped) return index - 1;
        var complete = StageInit(index, attempts < LoggedAttempts);
        // Attempts 0, 1 and 2 are logged and later ones are silent, so a long wait does not flood
        // the log.
        attempts = complete < index ? attempts + 1 : 0;
        return complete;
    }

    private int StageInit(int index, bool showLog)
    {
        var stage = m_Stages[index];
        if (showLog) Log.Info(null, $"init stage: {stage.GetShowName()}");
        // The gate is tested before any controller is called, so a waiting stage can be tried
        // again without starting a controller twice.
        if (stage.ClosedGate is { } gate)
        {
            if (showLog) Log.Info(null, $"Wait complete predicate: {gate}");
            return index - 1;
        }
        foreach (var entity in stage.GetControlEntities())
        {
            var status = Call(entity, nameof(entity.Initing), starting => starting.Initing());
            if (status.IsAsync) stage.SetAsync(true);
            else if (status.MustBeRestarted)
            {
                m_Stopped = true;
                // The stage's remaining controllers are not called, nor is OnCompleteStage.
                return index;
            }
        }
        stage.OnCompleteStage();
        return index;
    }

    // ---- the passes before and after

    private IEnumerator PreInitAllNonSync() => Pass("preload stage: ", nameof(IControlEntity.PreInit), entity => entity.PreInit());
    private IEnumerator PostInitAllNonSync() => Pass("postInit stage: ", nameof(IControlEntity.PostInit), entity => entity.PostInit());
    private void PreInitAll() => WithoutPauses(PreInitAllNonSync());
    private void PostInitAll() => WithoutPauses(PostInitAllNonSync());

    private static void WithoutPauses(IEnumerator pass)
    {
        // An iterator runs only as it is stepped. Pass yields nothing but null, so no nested work
        // is lost by ignoring Current.
        while (pass.MoveNext()) { }
    }

    /// <summary>A pause follows the 1st, 4th, 7th … controller of each stage, so that the screen stays alive.</summary>
    private IEnumerator Pass(string log, string step, Func<IControlEntity, OperationStatus> call)
    {
        foreach (var stage in m_Stages)
        {
            Log.Info(null, log + stage.GetShowName());
            var counter = 0;
            foreach (var entity in stage.GetControlEntities())
            {
                // The status is dropped here: only the one from Initing is read, in StageInit.
                Call(entity, step, call);
                if (counter++ % m_EntitiesInGroup == 0) yield return null;
            }
        }
    }

    /// <summary>A controller that fails ends the start-up, so the log has to name it.</summary>
    private OperationStatus Call(IControlEntity entity, string step, Func<IControlEntity, OperationStatus> call)
    {
        try { return call(entity); }
        catch (Exception e)
        {
            // A proxy is asked for a name, since its own type name would point to the wrapper and
            // not to the controller that failed.
            var problem = $"{(entity as IProxyEntity)?.GetEntityName() ?? entity.GetType().Name} failed in {step}";
            Log.Error(null, $"{problem}: the start-up ends here");
            onFailure?.Invoke($"{problem}: {e.GetType().Name}");
            throw;
        }
    }
}
