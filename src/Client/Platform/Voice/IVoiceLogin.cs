namespace EmberAndOath.Client;

public enum VoiceLoginState { LOGGED_OUT, LOGGING_IN, LOGGED_IN, LOGGING_OUT }

/// <summary>The login of one account at the voice chat service.</summary>
public interface IVoiceLogin
{
    VoiceLoginState State { get; }
    Signal StateChanged { get; }

    /// <param name="failed">Gets the reason of a failure. After a success, <see cref="State"/> changes.</param>
    void BeginLogin(string endpoint, string token, Action<string> failed);

    void Logout();

    /// <summary>Gives a channel in which everybody is equally loud, as participants have no positions.</summary>
    IVoiceChannel GetChannelSession(VoiceId channel);

    void DeleteChannelSession(VoiceId channel);
}
