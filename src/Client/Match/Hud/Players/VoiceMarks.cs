namespace EmberAndOath.Client;

/// <summary>Shows on a portrait that its player is speaking or muted in the voice chat.</summary>
public sealed class VoiceMarks : Widget
{
    private const float REFRESH_SECONDS = 0.1f;

    public readonly Seal speakingGo = BuildMark(SealKind.CONFIRM, "Sound"), mutedGo = BuildMark(SealKind.SWORN, "SoundOff");

    public VoiceMarks() => Children = [speakingGo, mutedGo];

    public long UserId { get; set; }

    /// <summary>Null unless the player is in the same voice channel.</summary>
    public VoiceParticipant? Participant =>
        VoiceChatManager.HasInstance && VoiceChatManager.Instance.IsLoggedIn ? VoiceChatManager.Instance.GetParticipant(UserId) : null;

    protected override void OnEnable() => StartRoutine(Routines.Every(REFRESH_SECONDS, Refresh));

    private static Seal BuildMark(SealKind kind, string symbol) =>
        new() { Kind = kind, Symbol = symbol, Radius = 42, Touchable = false, Active = false, Place = Place.At(Spot.CENTRE) };

    private void Refresh()
    {
        VoiceParticipant? participant = Participant;
        speakingGo.Active = participant is { SpeechDetected: true };
        mutedGo.Active = participant is not null
            && (UserId == InformationController.LocalUserId ? VoiceChatManager.Instance.AudioInputDevices!.Muted : participant.LocalMute);
    }
}
