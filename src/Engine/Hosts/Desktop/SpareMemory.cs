using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Gives back what the game no longer uses. That takes about two frames, so it waits until nobody plays.</summary>
internal static partial class SpareMemory
{
    private const long WorthIt = 6 << 20;

    private static long s_allocated;

    public static void Return()
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - s_allocated < WorthIt) return;
        s_allocated = allocated;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        try { if (OperatingSystem.IsLinux()) Trim(0); }
        // Not every Linux has it.
        catch (EntryPointNotFoundException) { }
        catch (DllNotFoundException) { }
    }

    /// <summary>Pictures leave holes behind, which the C library keeps for itself.</summary>
    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
