using System.Diagnostics;

namespace EmberAndOath.Art;

/// <summary>
/// Finds the atlases that both sides of a merge have changed. They must be made again from the merged recipes, because neither side's
/// has all pictures.
/// </summary>
public static class Conflicts
{
    private const string BUNDLES = "assets/Bundles";

    public static IEnumerable<string> FindAtlases() => Git("diff", "--name-only", "--diff-filter=U", "--", BUNDLES)
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(file => Path.GetFileNameWithoutExtension(file)).Distinct();

    public static void MarkResolved() => Git("add", "--", BUNDLES);

    private static string Git(params string[] arguments)
    {
        using Process git = Process.Start(new ProcessStartInfo("git", arguments) { WorkingDirectory = Repository.Folder, RedirectStandardOutput = true })!;
        string output = git.StandardOutput.ReadToEnd();
        git.WaitForExit();
        return git.ExitCode == 0 ? output : throw new InvalidOperationException($"git {arguments[0]} has failed");
    }
}
