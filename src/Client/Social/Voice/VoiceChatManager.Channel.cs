/*
 * Takes the voice connection from a channel's name to a running session and back. JoinChannel asks
 * for a token, BeginConnect opens the session with it, and from then on the session's own events
 * drive the signals that VoiceCall and VoiceChatController listen to. Login must have succeeded
 * first. Each way out goes through DropChannel or ends the listening, so that a channel that was
 * left can't report on a later one.
 */
using System.Globalization;

namespace EmberAndOath.Client;

// Joins and leaves a channel, and follows its participants.
public sealed partial class VoiceChatManager
{
    /// <summary>
    /// Holds the listeners on the current session. It is ended and filled again for each channel.
    /// </summary>
    private readonly Lifetime whileListeningToChannel = new();
    private IVoiceChannel? channelSession;

    // Identifies the latest request for a token, so that answers to earlier ones are ignored.
    private object? joinAttempt;

    /// <summary>The channel that was last asked for; null after it was left.</summary>
    public string? ChannelId { get; private set; }

    public bool IsFetchingChannelAccessToken => joinAttempt is not null;
    public bool IsConnectingToChannel => Initialized && channelSession is { AudioState: VoiceAudioState.CONNECTING };
    public bool IsConnectedToChannel => channelSession is { AudioState: VoiceAudioState.CONNECTED };

    public void JoinChannel(string channelName)
    {
        if (!IsLoggedIn)
        {
            FailJoin("cannot join a channel when not logged in");
            return;
        }

        // Comes before ChannelId is set, since leaving sets it to null. It also raises
        // OnLeaveChannel or OnAttemptDropped right here, if there was something to leave.
        LeaveChannel();
        Note($"join channel {channelName}");
        ChannelId = channelName;
        var attempt = new object();
        joinAttempt = attempt;
        VoiceChatService.GetJoinChannelAccessToken(channelName, (result, token) =>
        {
            // If the player has left or asked for another channel meanwhile, joinAttempt is null
            // or a different object, and this answer is dropped.
            if (attempt != joinAttempt)
                return;

            joinAttempt = null;
            if (result == VoiceChatServiceResult.SUCCESS)
                BeginConnect(channelName, token!);
            else
                FailJoin($"failed to get access token to join channel {channelName}");
        });
    }

    public void LeaveChannel()
    {
        // Both are read before DropChannel, which clears them.
        IVoiceChannel? session = channelSession;
        bool wasJoining = IsFetchingChannelAccessToken;
        DropChannel();
        ChannelId = null;
        if (session is not null)
        {
            Note($"leave channel {session.Id.Name}");
            // The listeners are already gone, so the disconnection isn't reported a second time
            // through OnAudioStateChanged.
            session.Disconnect();
            OnLeaveChannel.Invoke(session.Id.Name);
        }
        else if (wasJoining)
        {
            // There was no session yet, only a request for a token, so listeners hear of a dropped
            // attempt rather than of a channel.
            OnAttemptDropped.Invoke();
        }
    }

    /// <summary>Whether somebody else is in the channel.</summary>
    public bool HasCompany => IsConnectedToChannel && channelSession!.Participants.Values.Any(participant => !participant.IsSelf);

    /// <summary>
    /// Null if that player isn't in the channel or there is no connection. VoiceCall then sends the
    /// friend a request.
    /// </summary>
    public VoiceParticipant? GetParticipant(long userId) =>
        IsConnectedToChannel ? channelSession!.Participants.GetValueOrDefault(AccountOf(userId)) : null;

    private void BeginConnect(string channelName, string token) => Attempt(FailJoin, () =>
    {
        IVoiceChannel session = loginSession!.GetChannelSession(new VoiceId(issuer, channelName, domain));
        channelSession = session;
        whileListeningToChannel.Listen(session.AudioStateChanged, OnAudioStateChanged);
        whileListeningToChannel.Listen(session.ParticipantAdded, OnParticipantAdded);
        whileListeningToChannel.Listen(session.ParticipantLeaving, OnParticipantLeaving);
        whileListeningToChannel.Listen(session.SpeechChanged, OnSpeechChanged);
        // A late failure of a session that has been replaced or left is ignored, or it would drop
        // the current one.
        session.BeginConnect(token, reason =>
        {
            if (session == channelSession)
                FailJoin($"failed to join channel {channelName}: {reason}");
        });
    });

    /// <summary>
    /// Relies on channelSession being set, which holds because DropChannel ends the listening
    /// before it clears the field.
    /// </summary>
    private void OnAudioStateChanged()
    {
        string name = channelSession!.Id.Name;
        VoiceAudioState state = channelSession.AudioState;
        Note("detecting channel change");
        Note($"audio {state.ToString().ToLowerInvariant()} in {name}");
        if (state == VoiceAudioState.CONNECTED)
        {
            OnJoinChannelSuccess.Invoke();
        }
        else if (state == VoiceAudioState.DISCONNECTED)
        {
            // The session stays in channelSession after a lost connection. The next LeaveChannel
            // therefore still finds it, disconnects it and raises OnLeaveChannel once more.
            whileListeningToChannel.End();
            OnLeaveChannel.Invoke(name);
        }
    }

    private void OnParticipantAdded(VoiceParticipant participant)
    {
        Note($"participant {participant.Account.Name} added");
        OnCompanyChanged.Invoke();
    }

    private void OnParticipantLeaving(VoiceParticipant participant)
    {
        Note($"participant {participant.Account.Name} removed");
        // HasCompany counts participants still in the list, so the signal for another player's
        // leaving waits for the next frame.
        if (!participant.IsSelf)
        {
            StartRoutine(Routines.NextFrame(OnCompanyChanged.Invoke));   // he still counts now
            return;
        }

        // The player himself is leaving: the login session gives up the channel, and nothing more
        // is heard from it.
        loginSession!.DeleteChannelSession(channelSession!.Id);
        whileListeningToChannel.End();
    }

    private void OnSpeechChanged(VoiceParticipant participant)
    {
        // Account names that aren't plain numbers can't be matched to a user id, and their speech
        // is not passed on.
        if (long.TryParse(participant.Account.Name, CultureInfo.InvariantCulture, out long speaker))
            OnSpeech.Invoke(speaker, participant.SpeechDetected);
    }

    /// <summary>
    /// Drops the channel before telling the listeners, so that they already see the state without
    /// it. ChannelId keeps the name that was asked for.
    /// </summary>
    private void FailJoin(string reason)
    {
        Log.Error($"VoiceChatManager: {reason}");
        DropChannel();
        OnJoinChannelError.Invoke(VoiceChatError.CONNECTION_ERROR);
    }

    /// <summary>
    /// Clears the state without disconnecting or raising a signal; that is left to the caller.
    /// Clearing joinAttempt also makes a pending token answer void.
    /// </summary>
    private void DropChannel()
    {
        whileListeningToChannel.End();
        channelSession = null;
        joinAttempt = null;
    }
}
