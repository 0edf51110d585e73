/*
 * Runs the server as a child process and talks to it through its standard streams. The constructor
 * blocks until the first line of output tells the address, so whoever holds an instance can
 * connect at once. Dispose closes the input, waits, and kills the process only if it is still
 * running after that.
 */
using System.Diagnostics;
using System.Reflection;

namespace EmberAndOath.Local;

/// <summary>The stand-in server on a free port. It ends when this is disposed or this process ends, even by a crash.</summary>
public sealed class ServerProcess : IDisposable
{
    private const string GREETING = "listening on ";
    private static readonly TimeSpan TIME_TO_SAVE = TimeSpan.FromSeconds(30);

    private readonly Process process;

    public ServerProcess(params string[] arguments)
    {
        string folder = typeof(ServerProcess).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(fact => fact.Key == "ServerFolder").Value!;
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        // Port 0 lets the system choose a free port, which is why the address has to be read from
        // the greeting.
        process = Process.Start(new ProcessStartInfo(dotnet, [Path.Combine(folder, "Server.dll"), "--attached", "--port", "0", .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        // ReadLine gives null if the process ends without a word, which counts as a failed start
        // like any other first line.
        Address = process.StandardOutput.ReadLine() is { } line && line.StartsWith(GREETING, StringComparison.Ordinal)
            ? line[GREETING.Length..]
            : throw new InvalidOperationException("The stand-in server didn't start.");
        process.StandardOutput.BaseStream.CopyToAsync(Console.OpenStandardError());   // a full pipe would stop it
    }

    public string Address { get; }

    public void Dispose()
    {
        process.StandardInput.Close();
        if (!process.WaitForExit(TIME_TO_SAVE))
            process.Kill();
        process.Dispose();
    }
}
