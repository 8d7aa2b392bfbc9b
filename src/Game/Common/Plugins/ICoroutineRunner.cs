using System.Collections;

namespace Common.Plugins;

/// Runs timed tasks for plain services.
public interface ICoroutineRunner
{
    TaskHandle StartCoroutine(IEnumerator routine);
    void StopCoroutine(TaskHandle? handle);
}
