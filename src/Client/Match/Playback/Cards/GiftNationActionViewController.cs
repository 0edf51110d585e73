using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gives a territory to a teammate. It is shown as a thrown card, although no player has such a card.</summary>
public sealed class GiftNationActionViewController : CardActionViewController<GiftNationAction>
{
    private const float PAUSE = 2;

    protected override (CardType Type, int Level) Thrown => (CardType.TRANSFER_TERRITORY, 1);

    protected override IEnumerator _Show()
    {
        Nation nation = Move.GetTarget(Game);
        Player receiver = Move.GetTargetPlayer(Game)!;
        Stage.Light(nation);
        Stage.Mark(nation, TerritoryMarkType.SELECTED);
        SoundController.Instance.PlayClip(SFX.MOVE_TROOP);
        yield return Stage.ViewOf(nation).AnimateConquest(Stage.Parameters, fromConquest: null, receiver, nation.Owner);

        ExecuteAction(Game);
        Stage.ShowTroops(nation);
        Stage.ViewOf(nation).UpdateConnections();
        Stage.Add(new WarFlag { Owner = receiver }, Stage.PlaceOf(nation));
        yield return Wait.Seconds(PAUSE);
    }
}
