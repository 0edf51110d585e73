using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Waits until all these territories are attacked, from wherever the player likes.</summary>
public sealed class MultipleAttacksNode : TutorialNode
{
    public List<int> attacksTo = [];

    public override bool LeavesPlayerFree => true;

    protected override IEnumerator Run()
    {
        yield return Wait.Until(() => !attacksTo.Except(Planned.OfType<AttackOrTransferAction>().Select(attack => attack.toNationId)).Any());
    }
}
