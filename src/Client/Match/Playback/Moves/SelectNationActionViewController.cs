/*
 * Plays the choice of a starting territory: the preview marks the chosen one, and the animation
 * applies the action and then shows the conquest where the viewer can see it. Executing the action
 * may change its nationId, so the id from before is compared with the one after. An id of 0 stands
 * for no territory and must not be looked up on the map.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gives a player his starting territory. If the chosen one is taken already, he gets another one.</summary>
public sealed class SelectNationActionViewController : ActionViewController
{
    private const float PAUSE = 0.5f, NOTICE_SECONDS = 3;

    private NationViewController? chosen;

    private SelectNationAction Choice => (SelectNationAction)Action;

    public override bool IsVisible(Game game, Player? playerPov) =>
        Choice.nationId != 0 && game.Map.GetNationWithId(Choice.nationId).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters)
    {
        chosen = runParameters.mapViewController.GetNationViewController(Choice.nationId);
        bool isLocal = runParameters.game.IsPlayerLocal(Action.GetActionOrigin(runParameters.game));
        chosen!.Mark = isLocal ? TerritoryMarkType.SELECTED : TerritoryMarkType.ENTERABLE;
    }

    /// <summary>
    /// Takes back the mark from Preview, which otherwise would stay on the map. Without a preview
    /// there is nothing to take back.
    /// </summary>
    protected override void OnDestroy()
    {
        if (chosen != null)
            chosen.Mark = TerritoryMarkType.NONE;
    }

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        // Must be read before ExecuteAction. If 5 was wanted and the action now says 7, a local
        // player gets the notice.
        int wanted = Choice.nationId;
        ExecuteAction(runParameters.game);
        if (Choice.nationId == 0)
            yield break;   // there was no land left

        if (Choice.nationId != wanted && runParameters.game.IsPlayerLocal(Action.GetActionOrigin(runParameters.game)))
            gameViewController?.gameToastViewController.Show(LocKey.TERRITORY_ALREADY_CHOSEN, NOTICE_SECONDS);
        SoundController.Instance.PlayClip(SFX.PLACE_TROOP);
        if (runParameters.game.Map.GetNationWithId(Choice.nationId).IsVisible(null))
        {
            // Looked up by the present id, as the territory marked in the preview may be a
            // different one.
            NationViewController view = runParameters.mapViewController.GetNationViewController(Choice.nationId)!;
            view.UpdateTroops();
            yield return view.AnimateConquest(runParameters, fromConquest: null, Action.GetActionOrigin(runParameters.game),
                previousOwner: null);
            view.UpdateConnections();
        }

        yield return Wait.Seconds(PAUSE);
    }
}
