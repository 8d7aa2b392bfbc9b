using System.Globalization;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>The language and the region that the player chose for the computer.</summary>
internal static unsafe class SystemLocale
{
    public static (string Language, string Region) Read()
    {
        using var preferred = SDL_GetPreferredLocales();
        string? language = null, region = null;
        for (var i = 0; i < (preferred?.Count ?? 0) && region == null; i++)
        {
            language ??= Marshal.PtrToStringUTF8((nint)preferred![i].language);
            region = Marshal.PtrToStringUTF8((nint)preferred![i].country);
        }
        var culture = CultureInfo.CurrentCulture;
        return (language ?? "en", region ?? (culture.Name == "" ? "US" : new RegionInfo(culture.Name).TwoLetterISORegionName));
    }
}
