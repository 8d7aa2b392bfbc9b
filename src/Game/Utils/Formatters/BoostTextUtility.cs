namespace Utils;

/// <summary>Texts of a temporary boost of the income.</summary>
public static class BoostTextUtility
{
    private const string Table = "ad_reward_localization";

    public static string GetBoostText(int boostTime, int boostPercent)
    {
        var time = boostTime switch
        {
            >= 86400 => TimeExtensions.Unit(boostTime / 86400, TimeExtensions.Days),
            >= 3600 => TimeExtensions.Unit(boostTime / 3600, TimeExtensions.Hours),
            >= 60 => TimeExtensions.Unit(boostTime / 60, TimeExtensions.Minutes),
            _ => TimeExtensions.Unit(boostTime, TimeExtensions.Seconds),
        };
        return TranslationManager.Format("reward/boost_available", Table, boostPercent, time);
    }

    public static string GetBoostInProgressDescription(int boostPercent) => TranslationManager.Format("reward/boost_in_progress", Table, boostPercent);
}
