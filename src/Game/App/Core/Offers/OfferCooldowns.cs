namespace App.Core.Offers;

/// <summary>How long a popup stays away after each time it was shown. From one entry on the list repeats.</summary>
public static class OfferCooldowns
{
    /// <summary>Seconds of the next pause. None when there are no entries: the popup never comes.</summary>
    public static long? After(int showings, IReadOnlyList<int> cooldowns, int loopStart)
    {
        if (cooldowns.Count == 0) return null;
        // The number comes from a file, which may be damaged.
        showings = Math.Max(0, showings);
        if (showings < loopStart) return showings < cooldowns.Count ? cooldowns[showings] : -1;
        // A loop without entries stays at the last pause.
        if (loopStart >= cooldowns.Count) return cooldowns[^1];
        loopStart = Math.Max(0, loopStart);
        return cooldowns[loopStart + (showings - loopStart) % (cooldowns.Count - loopStart)];
    }
}
