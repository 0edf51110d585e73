namespace EmberAndOath.Client;

/// <summary>The voice chat service. It and its sessions call back on the main thread.</summary>
public interface IVoiceClient
{
    bool Initialized { get; }
    VoiceDevices AudioInputDevices { get; }
    VoiceDevices AudioOutputDevices { get; }

    /// <param name="ducksOtherSounds">Lowers the volume of all other sounds while somebody speaks.</param>
    void Initialize(bool ducksOtherSounds);

    void Uninitialize();

    IVoiceLogin GetLoginSession(VoiceId account);
}

/// <summary>Names an account or a channel within the service.</summary>
public readonly record struct VoiceId(string Issuer, string Name, string Domain);

/// <summary>All microphones, or all speakers.</summary>
public sealed class VoiceDevices
{
    public bool Muted { get; set; }
}
