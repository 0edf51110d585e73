namespace EmberAndOath.Client;

public enum VoiceAudioState { DISCONNECTED, CONNECTING, CONNECTED, DISCONNECTING }

/// <summary>The player's connection to one channel of the voice chat.</summary>
public interface IVoiceChannel
{
    VoiceId Id { get; }
    VoiceAudioState AudioState { get; }
    IReadOnlyDictionary<VoiceId, VoiceParticipant> Participants { get; }

    Signal AudioStateChanged { get; }
    Signal<VoiceParticipant> ParticipantAdded { get; }
    Signal<VoiceParticipant> ParticipantLeaving { get; }
    Signal<VoiceParticipant> SpeechChanged { get; }

    /// <summary>Connects for sound but not for text, and switches the microphone to this channel.</summary>
    /// <param name="failed">Gets the reason of a failure. After a success, <see cref="AudioState"/> changes.</param>
    void BeginConnect(string token, Action<string> failed);

    void Disconnect();
}
