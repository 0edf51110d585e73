namespace EmberAndOath.Client;

/// <summary>The permissions that the operating system gives the game.</summary>
public interface IPermissions
{
    const string RECORD_AUDIO = "android.permission.RECORD_AUDIO";

    bool IsGranted(string permission);

    /// <summary>Opens the system's dialog. The player has answered it when the game has the focus again.</summary>
    void Request(string permission);
}

/// <summary>For desktops, which ask the player by themselves when a device is first used.</summary>
public sealed class EverythingPermitted : IPermissions
{
    public bool IsGranted(string permission) => true;

    public void Request(string permission) { }
}
