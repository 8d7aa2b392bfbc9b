using System.Collections;

namespace Common.Plugins;

/// <summary>Runs timed tasks for plain services.</summary>
public interface ICoroutineRunner
{
    TaskHandle StartCoroutine(IEnumerator routine);
    void StopCoroutine(TaskHandle? handle);
}
