/*
 * Plays the placing of a headquarters in one of two ways. If the territory is hidden from the
 * viewer, the action is applied at once, with no camera movement, badge or sound that could give
 * the place away. Otherwise the camera moves there, a badge waits in the middle and flies to the
 * territory, and the action is applied when it lands.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Places a player's headquarters. If the viewer can see the territory, a badge flies there.</summary>
public sealed class SetCommandCenterActionViewController : ActionViewController
{
    private const float READING_SECONDS = 1, FLIGHT_SECONDS = 1, PAUSE = 0.5f, FINAL_SCALE = 0.16f;

    private int NationId => ((SetCommandCenterAction)Action).nationId;

    public override bool IsVisible(Game game, Player? playerPov) => game.Map.GetNationWithId(NationId).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters) =>
        runParameters.mapViewController.GetNationViewController(NationId)!.UpdateIcons();

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Nation nation = runParameters.game.Map.GetNationWithId(NationId);
        if (!nation.IsVisible(null))
        {
            ExecuteAction(runParameters.game);
            yield break;
        }

        yield return _MoveCamera(runParameters, nation);
        NationViewController view = Stage.ViewOf(nation);
        Player player = Action.GetActionOrigin(Game)!;
        var container = new FlyingBadge { Owner = player, Picture = Artwork.MapPiece("Prop_Headquarters"), Troops = nation.Troops };
        Stage.Add(container, Stage.Middle);
        yield return Wait.Seconds(READING_SECONDS);
        // Hands over the method instead of a position, so that the target can be read anew during
        // the flight.
        yield return container._Animate(view.GetTroopPosition, FLIGHT_SECONDS, FINAL_SCALE);

        ExecuteAction(Game);
        SoundController.Instance.PlayClip(Game.IsPlayerLocal(player) ? SFX.COMMAND_CENTER : SFX.PLACE_TROOP);
        Stage.Leave(new Arrival { Owner = player }, view.GetTroopPosition());
        // Comes after ExecuteAction, so that the icons are refreshed from the new state.
        view.UpdateIcons();
        yield return Wait.Seconds(PAUSE);
    }
}
