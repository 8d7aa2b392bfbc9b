using System.Collections;

namespace Common.Sound;

/// <summary>Effects that nobody can stop: each frees its player after the clip, or after a time of its own.</summary>
public static class UntrackedSound
{
    /// <summary>Plays a clip; with a time of its own it is repeated until then.</summary>
    public static void Play(string key, float volume = 1, double? seconds = null)
    {
        if (AssetCatalog.Current.Load<Engine.Sound>(key) is not { } clip) return;
        var game = Runtime.Current;
        var node = new SoundNode(game.Host.Sound.CreatePlayer(), node => node.Dispose());
        node.Play(clip, volume, pitch: 1, isLooped: seconds != null);
        game.Tasks.Start(node, StopLater());

        IEnumerator StopLater()
        {
            yield return Wait.Seconds(seconds ?? clip.Length);
            node.Stop();
        }
    }
}
