using System.Collections;
using Engine;

namespace Desktop;

/// <summary>A file beside the saved game. A second start leaves its link there for the running one.</summary>
internal sealed class LinkBox(string folder)
{
    private const double SecondsBetweenLooks = 0.5;

    private readonly string m_path = Path.Combine(folder, "link");

    public void Leave(string link) => SafeFile.WriteAllText(m_path, link);

    /// <summary>Takes what was left, once the game can hear it.</summary>
    public IEnumerator Watch(Runtime game, Action<string> take)
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            if (!game.IsPlayable || !File.Exists(m_path)) continue;
            var link = File.ReadAllText(m_path);
            File.Delete(m_path);
            take(link);
        }
    }
}
