using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Plays a card: the card is thrown onto the screen, the camera moves to its territories, and its effect is shown. A card that the viewer
/// can't see is applied at once. A card that isn't possible any more is shown crossed out.
/// </summary>
public abstract class CardActionViewController<TAction> : ActionViewController where TAction : PlayerAction
{
    private const float CANCELED_SECONDS = 3;

    protected TAction Move => (TAction)Action;

    protected Player Actor => Action.GetActionOrigin(Game)!;

    protected Card Card => ((CardAction)Action).GetCard(Game)!;

    /// <summary>The territories to which the action refers.</summary>
    protected List<Nation> Places => Game.Map.GetNations(Action.GetNationIds());

    /// <summary>The thrown card appears on the side of the screen where it doesn't cover this territory. Null for the right side.</summary>
    protected virtual Nation? CardKeepsClearOf => Places.LastOrDefault();

    protected virtual (CardType Type, int Level) Thrown => (Card.Type, Card.Level);

    /// <summary>Whether the viewer sees the card being played.</summary>
    protected virtual bool IsShown => IsVisible(Game, null);

    /// <summary>True if the player can see one of the territories, or if the action refers to none.</summary>
    public override bool IsVisible(Game game, Player? playerPov) =>
        Action.GetNationIds() is not { Count: > 0 } nationIds || game.Map.GetNations(nationIds).Exists(nation => nation.IsVisible(playerPov));

    public sealed override void Preview(RunParameters runParameters)
    {
        Enter(runParameters);
        if (Action is CardAction && Game.IsPlayerLocal(Actor))
            runParameters.cardAddedToActions?.Invoke();
        StartRoutine(_AnimatePreview());
    }

    protected sealed override IEnumerator _Animate(RunParameters runParameters)
    {
        if (!IsShown)
            yield break;

        runParameters.throwCard?.Invoke(Thrown.Type, Thrown.Level, CardKeepsClearOf is not { } place || ThrowsRightOf(place));
        yield return _Approach();
        yield return _Show();
    }

    protected sealed override IEnumerator _AnimateCanceled(RunParameters runParameters)
    {
        if (!IsKnown() || !IsShown)
            yield break;

        runParameters.throwCardCanceled?.Invoke(Thrown.Type, Thrown.Level);
        yield return Wait.Seconds(CANCELED_SECONDS);
    }

    /// <summary>Shows the planned card on the map; by default as icons on its territories.</summary>
    protected virtual IEnumerator _AnimatePreview()
    {
        UpdateIcons(Places);
        yield break;
    }

    protected virtual IEnumerator _Approach() => _MoveCamera(Stage.Parameters, [.. Places]);

    /// <summary>Shows the effect of the card, and applies the action at the right moment.</summary>
    protected abstract IEnumerator _Show();

    protected bool ThrowsRightOf(Nation nation) => ThrowCardOnRightSide(Stage.Parameters.cameraController.Camera, Stage.PlaceOf(nation));

    protected void UpdateIcons(IEnumerable<Nation> nations)
    {
        foreach (Nation nation in nations)
            Stage.ViewOf(nation).UpdateIcons();
    }

    // An invalid action that was received may refer to a player, a territory or a card that doesn't exist.
    private bool IsKnown() => Action.GetActionOrigin(Game) != null && Action.GetNationIds().TrueForAll(id => Game.Map.FindNation(id) != null)
        && (Action is not CardAction played || played.GetCard(Game) != null);
}
