using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Places new troops on a territory. A round has many of these actions, so the animation is short.</summary>
public abstract class PlacementActionViewController : ActionViewController
{
    private const float HIDDEN_SECONDS = 0.2f;

    protected PlacementAction Placement => (PlacementAction)Action;

    /// <summary>How many troops to show as placed, and how many of them weren't available any more.</summary>
    protected abstract (int Troops, int Deducted) Gain { get; }

    public override bool IsVisible(Game game, Player? playerPov) => Placement.GetTarget(game).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters)
    {
        if (runParameters.game.IsPlayerLocal(Action.GetActionOrigin(runParameters.game)))
            SoundController.Instance.PlayClip(SFX.PLACE_TROOP);
        ShowTroops(runParameters);
    }

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Game game = runParameters.game;
        Nation target = Placement.GetTarget(game);
        bool isVisible = target.IsVisible(null);
        if (isVisible)
            yield return _MoveCamera(runParameters, target);

        SoundController.Instance.PlayClip(SFX.PLACE_TROOP);
        ExecuteAction(game);
        NationViewController view = ShowTroops(runParameters);
        if (!isVisible)
        {
            yield return Wait.Seconds(HIDDEN_SECONDS);
            yield break;
        }

        TroopChange troopChange = TroopChange.Build();
        SceneObject.AddChild(troopChange.SceneObject);
        yield return troopChange._AnimateTroopChange(view.GetTroopPosition(), Gain.Troops, Gain.Deducted, Action.GetActionOrigin(game),
            autoDestroy: false);
    }

    private NationViewController ShowTroops(RunParameters runParameters)
    {
        NationViewController view = runParameters.mapViewController.GetNationViewController(Placement.targetNationId)!;
        view.UpdateTroops();
        return view;
    }
}

public sealed class PlaceTroopActionViewController : PlacementActionViewController
{
    protected override (int Troops, int Deducted) Gain => (Placement.troops, Placement.troops - Placement.PlacedTroops);
}

public sealed class PlaceMilitiaTroopActionViewController : PlacementActionViewController
{
    protected override (int Troops, int Deducted) Gain => (Placement.PlacedTroops, 0);
}
