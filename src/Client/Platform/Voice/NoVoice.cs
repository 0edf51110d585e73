/*
 * Stands in for a voice service by being client and login session in one object. Initialize only
 * sets a flag, and a login fails inside the call itself, so the state stays LOGGED_OUT and
 * StateChanged is never raised from here.
 */
namespace EmberAndOath.Client;

/// <summary>Refuses every login, so that the game tells the player that the voice chat isn't available.</summary>
public sealed class NoVoice : IVoiceClient, IVoiceLogin
{
    public bool Initialized { get; private set; }
    public VoiceDevices AudioInputDevices { get; } = new();
    public VoiceDevices AudioOutputDevices { get; } = new();
    public VoiceLoginState State => VoiceLoginState.LOGGED_OUT;
    public Signal StateChanged { get; } = new();

    public void Initialize(bool ducksOtherSounds) => Initialized = true;

    public void Uninitialize() => Initialized = false;

    public IVoiceLogin GetLoginSession(VoiceId account) => this;

    /// <summary>
    /// The callback runs before this method returns, so a caller must have its own state ready
    /// first.
    /// </summary>
    public void BeginLogin(string endpoint, string token, Action<string> failed) => failed("there is no voice service");

    public void Logout() { }

    /// <summary>
    /// Can't be reached by waiting for LOGGED_IN, which this class never reports.
    /// </summary>
    public IVoiceChannel GetChannelSession(VoiceId channel) => throw new InvalidOperationException("Nobody is logged in.");

    public void DeleteChannelSession(VoiceId channel) { }
}
