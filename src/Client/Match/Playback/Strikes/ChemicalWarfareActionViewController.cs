/*
 * Supplies the gas attack's part of the air strike: Prepare records the target before the action
 * is applied, and _Strike, which is skipped if the plane is shot down, drops the bomb and lets a
 * cloud take the place of the explosion.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The player's plane drops gas on a territory.</summary>
public sealed class ChemicalWarfareActionViewController : AirStrikeViewController<ChemicalWarfareAction>
{
    private const float CLOUD_SECONDS = 1.5f;

    private static readonly SoundClip chemicalWarfareAudioClip = ActionStage.Sound("CHEMICAL_WARFARE");

    private Impact impact = null!;

    protected override bool IsShotDown => Move.Failed;

    protected override void Prepare()
    {
        impact = new Impact(Stage, Target, Actor);
        Stage.Light(Target);
    }

    protected override IEnumerator _Strike()
    {
        // Set before _Bomb, which reads it for the damage and the losses.
        impact.Outcome = Move.Outcome;
        yield return _Bomb("GasBomb", impact, burst: () =>
        {
            ActionStage.Play(chemicalWarfareAudioClip);
            Stage.Leave(new GasCloud(), impact.Place);
        });
        yield return Wait.Seconds(CLOUD_SECONDS);
        yield return Wait.While(() => Plane.IsFlying);
        impact.Settle();
    }
}
