using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The player's plane bombs a territory. A bunker absorbs the bomb; in this case the flak tower doesn't fire.</summary>
public sealed class AirRaidActionViewController : AirStrikeViewController<AirRaidAction>
{
    private const float AIM_SECONDS = 0.3f;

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
        yield return Wait.Seconds(AIM_SECONDS);
        yield return _Drop("Bomb", 140);
        Stage.Shake();
        impact.Explode(bombExplosionAudioClip);
        impact.ShowDamage();
        yield return impact.ShowLosses(Move.damage!.damage);
        yield return Wait.While(() => Plane.IsFlying);
        impact.Settle();
    }
}
