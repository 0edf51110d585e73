namespace EmberAndOath.Server;

/// <summary>The world's file. A new one is written beside it and then replaces it, so that a crash can't damage it.</summary>
public sealed class WorldFile(string path)
{
    /// <summary>Null when there is no file. One that can't be read is renamed.</summary>
    public World? Read()
    {
        if (!File.Exists(path))
            return null;
        try
        {
            World world = Json.Read<World>(File.ReadAllText(path));
            world.starts++;
            return world;
        }
        catch (JsonException)
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            Console.Error.WriteLine($"server: The world can't be read. It is kept as {path}.unreadable, and a new one begins.");
            return null;
        }
    }

    public void Write(World world)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllText(path + ".new", Json.Write(world));
        File.Move(path + ".new", path, overwrite: true);
    }
}
