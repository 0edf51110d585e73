namespace EmberAndOath.Client;

/// <summary>Shows how many more troops a player gets in this round.</summary>
public sealed class MoraleBoostActionViewController : GainViewController<MoraleBoostAction>
{
    private static readonly SoundClip moraleBoostAudioClip = ActionStage.Sound("MORALE_BOOST");

    protected override SoundClip AudioClip => moraleBoostAudioClip;

    protected override string Amount => Say(LocKey.START_TURN_TROOPS, MoraleBoostAction.GetTroops(Game, Actor.UserId, Card.Id), "+");
}
