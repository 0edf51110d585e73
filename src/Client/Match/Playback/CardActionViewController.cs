using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The course of every card: it is thrown, the camera goes where it is played, and it has its show. One that the viewer can't
/// see is applied at once; one that is no longer possible is shown crossed out.
/// </summary>
public abstract class CardActionViewController<TAction> : ActionViewController where TAction : PlayerAction
{
    private const float CANCELED_SECONDS = 3;

    protected TAction Move => (TAction)Action;

    protected Player Actor => Action.GetActionOrigin(Game)!;

    protected Card Card => ((CardAction)Action).GetCard(Game)!;

    /// <summary>The territories that it names.</summary>
    protected List<Nation> Places => Game.Map.GetNations(Action.GetNationIds());

    /// <summary>The card keeps clear of it; without one it comes on the right.</summary>
    protected virtual Nation? CardKeepsClearOf => Places.LastOrDefault();

    protected virtual (CardType Type, int Level) Thrown => (Card.Type, Card.Level);

    /// <summary>Whether the viewer gets to see it played.</summary>
    protected virtual bool IsShown => IsVisible(Game, null);

    /// <summary>What concerns no land is known to all; the rest to whoever sees some of it.</summary>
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

    /// <summary>What the map shows of the plan.</summary>
    protected virtual IEnumerator _AnimatePreview()
    {
        UpdateIcons(Places);
        yield break;
    }

    protected virtual IEnumerator _Approach() => _MoveCamera(Stage.Parameters, [.. Places]);

    /// <summary>Applies the action, at the moment that suits the show.</summary>
    protected abstract IEnumerator _Show();

    protected bool ThrowsRightOf(Nation nation) => ThrowCardOnRightSide(Stage.Parameters.cameraController.Camera, Stage.PlaceOf(nation));

    protected void UpdateIcons(IEnumerable<Nation> nations)
    {
        foreach (Nation nation in nations)
            Stage.ViewOf(nation).UpdateIcons();
    }

    // An action from outside may name what the match doesn't have; then there is no card to show.
    private bool IsKnown() => Action.GetActionOrigin(Game) != null && Action.GetNationIds().TrueForAll(id => Game.Map.FindNation(id) != null)
        && (Action is not CardAction played || played.GetCard(Game) != null);
}
