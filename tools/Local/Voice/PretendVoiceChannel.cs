/*
 * Follows one voice channel by asking the server who is in it. BeginConnect has the token checked,
 * looks around once and starts a routine that looks again every half second while the channel is
 * connected. LookAround compares the answer with the known participants and signals the
 * differences.
 */
using System.Collections;

namespace EmberAndOath.Local;

public sealed class PretendVoiceChannel(VoiceId id, VoiceId account) : IVoiceChannel
{
    private const float LOOK_SECONDS = 0.5f;

    private readonly Dictionary<VoiceId, VoiceParticipant> participants = [];

    public VoiceId Id => id;
    public VoiceAudioState AudioState { get; private set; }
    public IReadOnlyDictionary<VoiceId, VoiceParticipant> Participants => participants;

    public Signal AudioStateChanged { get; } = new();
    public Signal<VoiceParticipant> ParticipantAdded { get; } = new();
    public Signal<VoiceParticipant> ParticipantLeaving { get; } = new();
    public Signal<VoiceParticipant> SpeechChanged { get; } = new();

    public void BeginConnect(string token, Action<string> failed)
    {
        Become(VoiceAudioState.CONNECTING);
        if (!(bool)PretendVoice.Ask("admit", new { userId = account.Name, token, channel = id.Name })["admitted"]!)
        {
            failed("the token was refused");
            return;
        }

        LookAround();
        Become(VoiceAudioState.CONNECTED);
        VoiceChatManager.Instance.StartRoutine(KeepLooking());
    }

    /// <summary>
    /// Does nothing if already disconnected, so repeated calls don't reach the server. Participants
    /// are cleared without ParticipantLeaving; listeners hear just the change of state.
    /// </summary>
    public void Disconnect()
    {
        if (AudioState == VoiceAudioState.DISCONNECTED)
            return;

        PretendVoice.Ask("leave", new { userId = account.Name });
        participants.Clear();
        Become(VoiceAudioState.DISCONNECTED);
    }

    /// <summary>Marks a participant as speaking. Only tests do so, because there is no sound.</summary>
    public void Speak(long userId, bool isSpeaking)
    {
        // Participants are found by the own account with another name, so user 7 is looked up as
        // "7". Someone who isn't in the channel causes an exception.
        VoiceParticipant speaker = participants[account with { Name = $"{userId}" }];
        speaker.SpeechDetected = isSpeaking;
        SpeechChanged.Invoke(speaker);
    }

    private IEnumerator KeepLooking()
    {
        while (true)
        {
            yield return Wait.Seconds(LOOK_SECONDS);
            // Checked after the wait, because the channel may have been left meanwhile. This is
            // what ends the routine.
            if (AudioState != VoiceAudioState.CONNECTED)
                yield break;

            LookAround();
        }
    }

    private void LookAround()
    {
        // Copying the own account keeps its other members equal, so that the own entry can be
        // found by comparison.
        List<VoiceId> present =
            [.. PretendVoice.Ask("participants", new { channel = id.Name })["userIds"]!.Select(userId => account with { Name = $"{userId}" })];
        if (!present.Contains(account))
        {
            Disconnect();   // the link to the server was lost meanwhile
            return;
        }

        // With 1 and 2 known and 1 and 3 present, 2 leaves here and 3 is added below. The list is
        // complete before the loop changes the dictionary.
        foreach (VoiceId gone in participants.Keys.Except(present).ToList())
        {
            // Signalled before the removal, so listeners still find the participant in
            // Participants.
            ParticipantLeaving.Invoke(participants[gone]);
            participants.Remove(gone);
        }

        foreach (VoiceId come in present.Except(participants.Keys).ToList())
        {
            participants[come] = new VoiceParticipant { Account = come, IsSelf = come == account };
            ParticipantAdded.Invoke(participants[come]);
        }
    }

    private void Become(VoiceAudioState state)
    {
        AudioState = state;
        AudioStateChanged.Invoke();
    }
}
