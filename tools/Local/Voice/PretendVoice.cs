using Newtonsoft.Json.Linq;

namespace EmberAndOath.Local;

/// <summary>A voice service with logins, channels and participants, and without sound. The stand-in server knows who is in which channel.</summary>
public sealed class PretendVoice : IPretendService, IVoiceClient
{
    public bool Initialized { get; private set; }
    public VoiceDevices AudioInputDevices { get; } = new();
    public VoiceDevices AudioOutputDevices { get; } = new();

    /// <summary>The latest login, so that a test can end it as the service would.</summary>
    public PretendVoiceLogin? Login { get; private set; }

    public void Install() => PlatformServices.Voice = this;

    public void Initialize(bool ducksOtherSounds) => Initialized = true;

    public void Uninitialize()
    {
        Login?.Logout();
        Initialized = false;
    }

    public IVoiceLogin GetLoginSession(VoiceId account) => Login = new PretendVoiceLogin(account);

    internal static JObject Ask(string command, object members)
    {
        using var server = new ServerControl(Pretend.ServerAddress);
        return server.Ask($"voice/{command}", members);
    }
}
