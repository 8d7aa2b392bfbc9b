using System.Collections;
using Common.Utils;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class TaskHostTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly Dictionary<string, int> m_steps = [];

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void Global_tasks_outlive_the_scene_and_scene_tasks_do_not()
    {
        Assert.Null(GlobalCoroutineProvider.Get());
        GlobalCoroutineProvider.DoCoroutine(Step("global"));
        CoroutineProvider.DoCoroutine(Step("scene"));
        var host = GlobalCoroutineProvider.Get();

        m_run.Game.Scenes.Define("next", () => []);
        m_run.Game.Scenes.Load("next");
        m_run.Frames(3);
        m_steps.Clear();
        m_run.Frames(2);
        Assert.Equal(["global"], m_steps.Keys);

        GlobalCoroutineProvider.StopAll();
        GlobalCoroutineProvider.DoCoroutine(Step("later"));
        CoroutineProvider.DoCoroutine(Step("next scene"));
        m_steps.Clear();
        m_run.Frames(2);
        Assert.Equal(["later", "next scene"], m_steps.Keys);
        Assert.Same(host, GlobalCoroutineProvider.Get());
        Assert.Empty(m_run.Errors);
    }

    [Fact]
    public void A_stopped_task_rests_and_may_be_stopped_again()
    {
        var routine = Step("by routine");
        GlobalCoroutineProvider.DoCoroutine(routine);
        var handle = GlobalCoroutineProvider.DoCoroutine(Step("by handle"));
        GlobalCoroutineProvider.Stop(routine);
        GlobalCoroutineProvider.Stop(handle);
        GlobalCoroutineProvider.Stop(handle);
        m_steps.Clear();
        m_run.Frames(2);
        Assert.Empty(m_steps);

        CoroutineProvider.DoCoroutine(Step("before"));
        CoroutineProvider.Destroy();
        CoroutineProvider.DoCoroutine(Step("after"));
        m_steps.Clear();
        m_run.Frames(2);
        Assert.Equal(["after"], m_steps.Keys);

        CoroutineProvider.Destroy();
        CoroutineProvider.Stop(handle);
        Assert.Contains("CoroutineProvider doesnt exist", Assert.Single(m_run.Errors));
    }

    private IEnumerator Step(string name)
    {
        while (true)
        {
            m_steps[name] = m_steps.GetValueOrDefault(name) + 1;
            yield return null;
        }
    }
}
