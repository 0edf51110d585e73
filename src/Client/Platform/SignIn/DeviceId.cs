using System.Security.Cryptography;

namespace EmberAndOath.Client;

/// <summary>
/// The random id by which the server knows a guest: 128 bits, created once. It gives access to the account, so it must never be
/// logged. It has a file of its own, which isn't deleted when the player signs out.
/// </summary>
public static class DeviceId
{
    public const string FILE = "deviceId";

    private const int DIGITS = 32;

    /// <summary>Null when the file can't be read or written, because a guest whose id isn't stored would lose the account.</summary>
    public static string? Get()
    {
        string path = Path.Combine(Folders.Persistent, FILE);
        try
        {
            return File.Exists(path) && File.ReadAllText(path).Trim() is { Length: > 0 } stored ? stored : Create(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The device id can't be kept", error);
            return null;
        }
    }

    private static string Create(string path)
    {
        string id = RandomNumberGenerator.GetHexString(DIGITS, lowercase: true);
        string unfinished = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.WriteThrough };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Folders.Persistent);
        using (var file = new StreamWriter(unfinished, options))
            file.Write(id);
        WholeFile.Replace(unfinished, path);
        return id;
    }
}
