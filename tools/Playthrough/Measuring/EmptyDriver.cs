using System.Runtime.InteropServices;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Leaves out what a graphics chip would do. Where there is none the driver does it on the main thread, and its time would
/// hide that of the game.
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

    public static nint Choose(string function, nint address) =>
        address != 0 && WORK_OF_THE_CHIP.Contains(function) ? (nint)(delegate* unmanaged<void>)&DoNothing : address;

    // The caller clears away the arguments, so one function can stand for all of them.
    [UnmanagedCallersOnly]
    private static void DoNothing() { }
}
