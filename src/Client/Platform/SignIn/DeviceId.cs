using System.Security.Cryptography;

namespace EmberAndOath.Client;

/// <summary>
/// What a guest is known by: 128 bits, drawn once. Whoever has them has the account, so they say nothing of the machine and never go
/// into the log. They lie in a file of their own, which signing out leaves alone.
/// </summary>
public static class DeviceId
{
    public const string FILE = "deviceId";

    private const int DIGITS = 32;

    /// <summary>None when the file can't be read or written: with an id that isn't kept, a guest would lose everything.</summary>
    public static string? Get()
    {
        string path = Path.Combine(Folders.Persistent, FILE);
        try
        {
            return File.Exists(path) && File.ReadAllText(path).Trim() is { Length: > 0 } kept ? kept : Draw(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The device id can't be kept", error);
            return null;
        }
    }

    private static string Draw(string path)
    {
        string id = RandomNumberGenerator.GetHexString(DIGITS, lowercase: true), unfinished = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.WriteThrough };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Folders.Persistent);
        using (var file = new StreamWriter(unfinished, options))
            file.Write(id);
        File.Move(unfinished, path, overwrite: true);
        return id;
    }
}
