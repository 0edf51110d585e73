using System.Runtime.InteropServices;

namespace EmberAndOath.Engine;

/// <summary>
/// Gives memory back to the system: the collector, the graphics driver and the C library each keep what they once needed.
/// </summary>
public static unsafe class Memory
{
    private const int M_TRIM_THRESHOLD = -1, M_MMAP_THRESHOLD = -3;

    /// <summary>
    /// Returns unused memory to the system. It takes a few hundredths of a second, and pictures must go to the graphics chip
    /// again: do it between two scenes, where nobody sees a hiccup. Without a window it does nothing.
    /// </summary>
    public static void GiveBack()
    {
        if (Desktop.Window is not { } window)
            return;

        GC.Collect();
        GC.WaitForPendingFinalizers();   // they free the pixels of pictures that nobody disposed
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        window.ForgetPictures();
        if (TryFindInLinux("malloc_trim", out nint trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <summary>Linux's C library learns to keep blocks as large as pictures for itself, 100 MB of them after a few matches.</summary>
    internal static void ReturnLargeBlocksAtOnce()
    {
        if (!TryFindInLinux("mallopt", out nint set))
            return;

        ((delegate* unmanaged<int, int, int>)set)(M_MMAP_THRESHOLD, 256 << 10);
        ((delegate* unmanaged<int, int, int>)set)(M_TRIM_THRESHOLD, 8 << 20);
    }

    private static bool TryFindInLinux(string function, out nint address)
    {
        address = 0;
        return OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out address);
    }
}
