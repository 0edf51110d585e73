namespace EmberAndOath.Client;

/// <summary>Somebody in a voice channel.</summary>
public sealed class VoiceParticipant
{
    public required VoiceId Account { get; init; }
    public required bool IsSelf { get; init; }
    public bool SpeechDetected { get; set; }

    /// <summary>Muted only on this device.</summary>
    public bool LocalMute { get; set; }
}
