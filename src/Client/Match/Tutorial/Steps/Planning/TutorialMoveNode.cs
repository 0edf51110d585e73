using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Leads the player's troops to a neighbour, whoever holds it. A move that can't be made is left out.</summary>
public class TutorialMoveNode : TutorialNode
{
    public int moveFrom, moveTo, troops = TutorialAttackNode.OPEN;

    protected override IEnumerator Run()
    {
        Nation from = Match.Game.Map.GetNationWithId(moveFrom), to = Match.Game.Map.GetNationWithId(moveTo);
        if (from.Owner != Player || !from.IsConnectedTo(to) || !CanEnter(to))
            yield break;

        // One tool serves attacks and moves. Its balloons speak of an attack, so the hand alone shows the way.
        var order = new TutorialAttackNode { attackFrom = moveFrom, attackTo = moveTo, troops = troops, showTooltip = false };
        yield return order.Perform(Tutorial);
    }

    protected virtual bool CanEnter(Nation nation) => Player.CanTransferTroopsTo(nation) || Player.CanAttackNationFromGround(nation);
}
