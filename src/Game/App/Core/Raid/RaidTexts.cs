namespace App.Core.Raid;

internal static class RaidTexts
{
    /// <summary>"8 h 19 min".</summary>
    public static string HoursAndMinutes(long seconds) =>
        $"{TranslationManager.Format("raid/h", "raid", seconds / 3600)} {TranslationManager.Format("raid/m", "raid", seconds % 3600 / 60)}";
}
