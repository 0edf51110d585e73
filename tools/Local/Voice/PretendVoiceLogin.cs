/*
 * Logs one account in to the voice service, with the server judging the token, and holds the
 * channel opened last. Listeners hear of each step through StateChanged.
 */
namespace EmberAndOath.Local;

public sealed class PretendVoiceLogin(VoiceId account) : IVoiceLogin
{
    public VoiceLoginState State { get; private set; }
    public Signal StateChanged { get; } = new();
    public PretendVoiceChannel? Channel { get; private set; }

    public void BeginLogin(string endpoint, string token, Action<string> failed)
    {
        Become(VoiceLoginState.LOGGING_IN);
        if ((bool)PretendVoice.Ask("admit", new { userId = account.Name, token })["admitted"]!)
            Become(VoiceLoginState.LOGGED_IN);
        else
            failed("the token was refused");
    }

    public void Logout()
    {
        // The channel goes first, so its listeners hear of the end before those of the login.
        Channel?.Disconnect();
        Become(VoiceLoginState.LOGGED_OUT);
    }

    public IVoiceChannel GetChannelSession(VoiceId channel) => Channel = new PretendVoiceChannel(channel, account);

    /// <summary>
    /// Logout can't reach the channel after this, so disconnect it before.
    /// </summary>
    public void DeleteChannelSession(VoiceId channel) => Channel = null;

    private void Become(VoiceLoginState state)
    {
        State = state;
        StateChanged.Invoke();
    }
}
