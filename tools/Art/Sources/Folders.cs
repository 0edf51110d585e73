namespace EmberAndOath.Art;

public static class Folders
{
    public static readonly string Root = FindRoot();
    public static readonly string Tool = Path.Combine(Root, "tools", "Art");
    public static readonly string Assets = Path.Combine(Root, "assets");

    private static string FindRoot()
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);
        while (folder != null && !File.Exists(Path.Combine(folder.FullName, "EmberAndOath.slnx")))
            folder = folder.Parent;
        return folder?.FullName ?? throw new DirectoryNotFoundException("This tool runs inside the repository only.");
    }
}
