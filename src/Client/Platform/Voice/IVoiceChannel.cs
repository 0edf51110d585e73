namespace EmberAndOath.Client;

public enum VoiceAudioState { DISCONNECTED, CONNECTING, CONNECTED, DISCONNECTING }

/// <summary>The player's place in one channel of the voice service.</summary>
public interface IVoiceChannel
{
    VoiceId Id { get; }
    VoiceAudioState AudioState { get; }
    IReadOnlyDictionary<VoiceId, VoiceParticipant> Participants { get; }

    Signal AudioStateChanged { get; }
    Signal<VoiceParticipant> ParticipantAdded { get; }
    Signal<VoiceParticipant> ParticipantLeaving { get; }
    Signal<VoiceParticipant> SpeechChanged { get; }

    /// <summary>With sound and without text; the microphone is switched to this channel.</summary>
    /// <param name="failed">Told why, if it doesn't come about. Success shows in <see cref="AudioState"/>.</param>
    void BeginConnect(string token, Action<string> failed);

    void Disconnect();
}
