using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The player's plane bombs a territory. A bunker absorbs the bomb; in this case the flak tower doesn't fire.</summary>
public sealed class AirRaidActionViewController : AirStrikeViewController<AirRaidAction>
{
    private static readonly SoundClip bombExplosionAudioClip = ActionStage.Sound("BOMB_EXPLOSION");

    private Impact impact = null!;

    protected override bool IsShotDown => Move.FailReason == FailReason.FLAK_TOWER;

    protected override bool MeetsFlak => Move.FailReason != FailReason.BUNKER;

    protected override void Prepare()
    {
        impact = new Impact(Stage, Target, Actor);
        Stage.Light(Target);
    }

    protected override IEnumerator _Strike()
    {
        impact.Outcome = Move.Outcome;
        yield return _Bomb("Bomb", impact, burst: () => impact.Explode(bombExplosionAudioClip));
        yield return Wait.While(() => Plane.IsFlying);
        impact.Settle();
    }
}
