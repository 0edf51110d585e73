/*
 * Plays a sound as the clip begins, or nothing without a sound or controller.
 */
namespace EmberAndOath.Client;

public sealed class PlayAudioClipAnim : ActionAnim
{
    public SoundClip? audioClip;

    protected override void BeginAnimation()
    {
        if (audioClip is not null)
            SoundController.Instance?.PlayClip(audioClip);
    }
}
