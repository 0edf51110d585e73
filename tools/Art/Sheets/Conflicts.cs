using System.Diagnostics;

namespace EmberAndOath.Art;

/// <summary>The atlases that both sides of a merge have changed. Neither side's is right: only the merged recipes know all pictures.</summary>
public static class Conflicts
{
    private const string BUNDLES = "assets/Bundles";

    public static IEnumerable<string> FindAtlases() => Git("diff", "--name-only", "--diff-filter=U", "--", BUNDLES)
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(file => Path.GetFileNameWithoutExtension(file)).Distinct();

    public static void MarkResolved() => Git("add", "--", BUNDLES);

    private static string Git(params string[] arguments)
    {
        using Process git = Process.Start(new ProcessStartInfo("git", arguments) { WorkingDirectory = Folders.Root, RedirectStandardOutput = true })!;
        string output = git.StandardOutput.ReadToEnd();
        git.WaitForExit();
        return git.ExitCode == 0 ? output : throw new InvalidOperationException($"git {arguments[0]} has failed");
    }
}
