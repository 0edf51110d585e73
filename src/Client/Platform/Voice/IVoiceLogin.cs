namespace EmberAndOath.Client;

public enum VoiceLoginState { LOGGED_OUT, LOGGING_IN, LOGGED_IN, LOGGING_OUT }

/// <summary>One account's stay in the voice service.</summary>
public interface IVoiceLogin
{
    VoiceLoginState State { get; }
    Signal StateChanged { get; }

    /// <param name="failed">Told why, if it doesn't come about. Success shows in <see cref="State"/>.</param>
    void BeginLogin(string endpoint, string token, Action<string> failed);

    void Logout();

    /// <summary>A channel in which everybody is heard alike, wherever they are.</summary>
    IVoiceChannel GetChannelSession(VoiceId channel);

    void DeleteChannelSession(VoiceId channel);
}
