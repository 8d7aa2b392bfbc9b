using System.Collections;
using Engine;

namespace Desktop;

/// <summary>A file beside the saved game. A second start leaves it there for the running one, with the link that it was started with, if any.</summary>
internal sealed class LinkBox(string folder)
{
    private const double SecondsBetweenLooks = 0.5;
    /// <summary>A game that is just starting hears nothing for some seconds.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(15);

    private readonly string m_path = Path.Combine(folder, "link");

    /// <summary>Answers whether the running game took it. A game that is just ending does not: this copy may `takePlace` then.</summary>
    public bool Leave(string link, Func<bool> takePlace)
    {
        // Without a link there is nothing to add to what another copy has left.
        if (link != "" || !File.Exists(m_path))
        {
            // Another copy may leave its own at the same moment.
            var own = $"{m_path}.{Environment.ProcessId}";
            File.WriteAllText(own, link);
            SafeFile.Replace(m_path, own);
        }
        for (var end = DateTime.UtcNow + s_patience; DateTime.UtcNow < end && !takePlace();)
        {
            Thread.Sleep(200);
            if (!File.Exists(m_path)) return true;
        }
        return false;
    }

    /// <summary>Hands over what was left, once the game can hear it.</summary>
    public IEnumerator Watch(Runtime game, Action<string> hear)
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            if (game.IsPlayable && Take() is { } link) hear(link);
        }
    }

    private string? Take()
    {
        if (!File.Exists(m_path)) return null;
        try
        {
            var link = File.ReadAllText(m_path);
            File.Delete(m_path);
            return link;
        }
        // A scanner holds it for a moment: the next look finds it again.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }
}
