using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>
/// This program as it would be published. Measurements use it because players have such a build, too, with code that was compiled ahead of time.
/// </summary>
internal static class PublishedBuild
{
    private const string PROGRAM = "Playthrough";

    private static readonly string PROJECT = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../.."));
    private static readonly string FOLDER = Path.Combine(PROJECT, "bin/published");

    public static void Make()
    {
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        using Process publishing = Process.Start(new ProcessStartInfo(dotnet,
        [
            "publish", Path.Combine(PROJECT, $"{PROGRAM}.csproj"), "--self-contained", "--use-current-runtime", "-p:PublishReadyToRun=true",
            "--output", FOLDER,
        ])
        {
            RedirectStandardOutput = true,
        })!;
        string output = publishing.StandardOutput.ReadToEnd();
        publishing.WaitForExit();
        if (publishing.ExitCode != 0)
            throw new InvalidOperationException($"The game can't be published:\n{output}");
    }

    public static ProcessStartInfo Start(IEnumerable<string> arguments) => new(Path.Combine(FOLDER, PROGRAM), arguments)
    {
        RedirectStandardOutput = true,
    };
}
