namespace EmberAndOath.Client;

/// <summary>What the operating system lets the game do.</summary>
public interface IPermissions
{
    const string RECORD_AUDIO = "android.permission.RECORD_AUDIO";

    bool IsGranted(string permission);

    /// <summary>Opens the system's own question. It has been answered when the game has the focus again.</summary>
    void Request(string permission);
}

/// <summary>A desktop asks by itself, when a device is first used.</summary>
public sealed class EverythingPermitted : IPermissions
{
    public bool IsGranted(string permission) => true;

    public void Request(string permission) { }
}
