namespace EmberAndOath;

/// <summary>Finds the folder of the repository, for the tools that write into assets.</summary>
internal static class Repository
{
    public static readonly string Folder = Find();

    private static string Find()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "EmberAndOath.slnx")))
                return folder.FullName;
        }

        throw new DirectoryNotFoundException("This tool runs inside the repository only.");
    }
}
