using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows where a player has his headquarters, to everybody who can see the place: their badge flies there.</summary>
public sealed class SetCommandCenterActionViewController : ActionViewController
{
    private const float READING_SECONDS = 1, FLIGHT_SECONDS = 1, PAUSE = 0.5f, LARGE = 3.2f;

    private int NationId => ((SetCommandCenterAction)Action).nationId;

    public override bool IsVisible(Game game, Player playerPov) => game.Map.GetNationWithId(NationId).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters) => runParameters.mapViewController.UpdateAll();

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Nation nation = runParameters.game.Map.GetNationWithId(NationId);
        if (!nation.IsVisible(null))
        {
            ExecuteAction(runParameters.game);
            yield break;
        }

        yield return _MoveCamera(runParameters, nation);
        NationViewController view = runParameters.mapViewController.GetNationViewController(NationId)!;
        SceneObject badge = AddBadge(Action.GetActionOrigin(runParameters.game));
        Vector3 from = runParameters.cameraController.Camera.ScreenToPlane(new Vector2(Screen.Width, Screen.Height) / 2);
        badge.Transform.Position = from;
        yield return Wait.Seconds(READING_SECONDS);
        yield return Routines.Over(FLIGHT_SECONDS, share =>
        {
            float way = share * share * (3 - 2 * share);
            badge.Transform.Position = Vector3.Lerp(from, view.GetTroopPosition(), way);
            badge.Children[0].Transform.LocalScale = new Vector3(float.Lerp(LARGE, 1, way));
        });

        ExecuteAction(runParameters.game);
        SoundController.Instance.PlayClip(runParameters.game.IsPlayerLocal(Action.GetActionOrigin(runParameters.game)) ? SFX.COMMAND_CENTER : SFX.PLACE_TROOP);
        badge.Active = false;
        view.UpdateIcons();
        yield return Wait.Seconds(PAUSE);
    }

    private SceneObject AddBadge(Player? player)
    {
        var icon = new NationEventIcon { Place = Place.Centre(NationEventIcon.SIZE, NationEventIcon.SIZE) };
        icon.Initialize((NationEventIconType.COMMAND_CENTER, player));
        SceneObject badge = SceneObject.AddChild(new SceneObject("Badge", new ScreenSized()));
        badge.AddChild(new Canvas("Icon", MapOrder.NUMBERS) { IsInMap = true, Children = [icon] }).Transform.LocalScale = new Vector3(LARGE);
        return badge;
    }
}
