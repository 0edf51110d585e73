namespace EmberAndOath.Client;

/// <summary>Puts a launcher on a territory. Its shots are actions of their own.</summary>
public sealed class RocketsActionViewController : BadgeViewController<RocketsAction>
{
    private static readonly SoundClip rocketsAudioClip = ActionStage.Sound("ROCKETS");

    protected override SoundClip AudioClip => rocketsAudioClip;
}
