/*
 * Runs an outside program to its end and throws with its error text if the exit code isn't 0.
 */
using System.Diagnostics;

namespace EmberAndOath.Sound;

/// <summary>The two programs that only making sounds needs: fluidsynth and oggenc.</summary>
public static class Programs
{
    public static void Run(string name, params string[] arguments)
    {
        var start = new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using Process process = Process.Start(start) ?? throw new InvalidOperationException($"{name} didn't start");
        // Read alongside the output: if either pipe filled up unread, the program would block and
        // never exit.
        Task<string> errors = process.StandardError.ReadToEndAsync();
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{name} failed: {errors.Result}");
    }
}
