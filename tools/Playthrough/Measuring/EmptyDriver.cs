using System.Runtime.InteropServices;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Replaces the functions of the graphics driver that would make the chip work. Without a chip, the driver does that work on the
/// main thread, and measured times would say little about the game.
/// </summary>
internal static unsafe class EmptyDriver
{
    private static readonly HashSet<string> WORK_OF_THE_CHIP =
    [
        "glFinish", "glClear", "glBlitFramebuffer", "glGenerateMipmap", "glCopyTexSubImage2D", "glDrawArrays", "glDrawArraysInstanced",
        "glDrawArraysInstancedBaseInstance", "glDrawArraysIndirect", "glDrawElements", "glDrawElementsInstanced",
        "glDrawElementsInstancedBaseVertexBaseInstance", "glDrawElementsIndirect", "glDrawRangeElements", "glMultiDrawArraysIndirect",
        "glMultiDrawElementsIndirect", "glMultiDrawArraysInstancedBaseInstance", "glMultiDrawElementsInstancedBaseVertexBaseInstance",
    ];

    private static delegate* unmanaged<uint, int, uint, int, int, void> reserveTexture, reserveBuffer;

    /// <summary>
    /// Milliseconds that the main thread has spent on reserving the chip's memory. This is really done, because the game couldn't send
    /// pictures to the chip without it.
    /// </summary>
    public static double SpentOnMemory { get; private set; }

    public static nint Choose(string function, nint address)
    {
        if (address == 0)
            return 0;
        if (WORK_OF_THE_CHIP.Contains(function))
            return (nint)(delegate* unmanaged<void>)&DoNothing;

        switch (function)
        {
            case "glTexStorage2D":
                reserveTexture = (delegate* unmanaged<uint, int, uint, int, int, void>)address;
                return (nint)(delegate* unmanaged<uint, int, uint, int, int, void>)&ReserveTexture;
            case "glRenderbufferStorageMultisample":
                reserveBuffer = (delegate* unmanaged<uint, int, uint, int, int, void>)address;
                return (nint)(delegate* unmanaged<uint, int, uint, int, int, void>)&ReserveBuffer;
            default:
                return address;
        }
    }

    // The caller removes the arguments from the stack, so one function can replace all of them.
    [UnmanagedCallersOnly]
    private static void DoNothing() { }

    [UnmanagedCallersOnly]
    private static void ReserveTexture(uint target, int levels, uint format, int width, int height)
    {
        double start = ThreadClock.Milliseconds;
        reserveTexture(target, levels, format, width, height);
        SpentOnMemory += ThreadClock.Milliseconds - start;
    }

    [UnmanagedCallersOnly]
    private static void ReserveBuffer(uint target, int samples, uint format, int width, int height)
    {
        double start = ThreadClock.Milliseconds;
        reserveBuffer(target, samples, format, width, height);
        SpentOnMemory += ThreadClock.Milliseconds - start;
    }
}
