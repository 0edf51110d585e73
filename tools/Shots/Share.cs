using System.Diagnostics;
using EmberAndOath.Client;
using EmberAndOath.Engine;

namespace EmberAndOath.Shots;

/// <summary>Says which samples one of several processes draws: "2/4" is every fourth, beginning with the third.</summary>
internal sealed record Share(int First, int Every)
{
    public const string OPTION = "--share";

    /// <summary>For fewer samples, warming up another process costs more than it saves.</summary>
    private const int SAMPLES_FOR_A_PROCESS = 15;

    public static Share[] Among(int samples)
    {
        int processes = Math.Min(OwnProgram.AtOnce, samples / SAMPLES_FOR_A_PROCESS);
        return [.. Enumerable.Range(0, processes).Select(first => new Share(first, processes))];
    }

    public static Share? Read(string text) =>
        text.Split('/') is [var a, var b] && int.TryParse(a, out int first) && int.TryParse(b, out int every) && every > 0 ? new(first, every) : null;

    /// <summary>Starts the same command once for each share, and passes on what they say.</summary>
    public static bool RunAll(Share[] shares, string[] args)
    {
        bool succeeded = true;
        foreach (Process process in Array.ConvertAll(shares, share => share.Start(args)))
        {
            process.WaitForExit();
            succeeded &= process.ExitCode == 0;
            process.Dispose();
        }

        return succeeded;
    }

    public IEnumerable<Sample> Of(IEnumerable<Sample> samples) => samples.Where((_, position) => position % Every == First);

    private Process Start(string[] args)
    {
        Process process = Process.Start(OwnProgram.Again([.. args, OPTION, $"{First}/{Every}"]))!;
        process.OutputDataReceived += static (_, output) => Console.Write(output.Data is null ? "" : output.Data + Environment.NewLine);
        process.BeginOutputReadLine();
        return process;
    }
}
