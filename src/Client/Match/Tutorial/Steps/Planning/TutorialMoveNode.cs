using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Lets the player send troops to a neighbouring territory, whoever owns it. If that isn't possible, the step is skipped.</summary>
public class TutorialMoveNode : TutorialNode
{
    public int moveFrom, moveTo, troops = TutorialAttackNode.OPEN;

    protected override IEnumerator Run()
    {
        Nation from = Match.Game.Map.GetNationWithId(moveFrom), to = Match.Game.Map.GetNationWithId(moveTo);
        if (from.Owner != Player || !from.IsConnectedTo(to) || !CanEnter(to))
            yield break;

        // Moves use the tool for attacks. Its balloons speak of an attack, so they are switched off, and only the hand guides the player.
        var order = new TutorialAttackNode { attackFrom = moveFrom, attackTo = moveTo, troops = troops, showTooltip = false };
        yield return order.Perform(Tutorial);
    }

    protected virtual bool CanEnter(Nation nation) => Player.CanTransferTroopsTo(nation) || Player.CanAttackNationFromGround(nation);
}
