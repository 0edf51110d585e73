using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays an attack on another territory, or a transfer of troops to it.</summary>
public sealed class AttackOrTransferActionViewController : ActionViewController
{
    private AttackOrTransferAnimation? attackOrTransferAnimation;

    private AttackOrTransferAction Move => (AttackOrTransferAction)Action;

    // Created when it is first needed, because fog hides most moves.
    private AttackOrTransferAnimation Animation => attackOrTransferAnimation ??= SceneObject.Add(new AttackOrTransferAnimation());

    public override bool IsVisible(Game game, Player? playerPov) =>
        Move.GetFromNation(game).IsVisible(playerPov) || Move.GetToNation(game).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters)
    {
        Game game = runParameters.game;
        Animation.Preview(runParameters, Move.GetActionOrigin(game), Move.GetFromNation(game), Move.GetToNation(game), Move.troops);
    }

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Game game = runParameters.game;
        Nation from = Move.GetFromNation(game), to = Move.GetToNation(game);
        if (!from.IsVisible(null) && !to.IsVisible(null))
            yield break;

        var stakes = new Stakes(game, to, Move.GetActionOrigin(game));
        yield return _MoveCamera(runParameters, from, to);
        ExecuteAction(game);
        if (Move.AttackOutcome is { } attack)
            yield return Animation._AnimateAttack(runParameters, attack);
        else if (Move.TransferOutcome is { } transfer)
            yield return Animation._AnimateTransfer(runParameters, transfer);

        stakes.TellOfKey();
        if (Move.AttackOutcome is { conquest: true })
            stakes.TellOfConquest();
    }

    protected override IEnumerator _AnimateCanceled(RunParameters runParameters)
    {
        Nation from = Move.GetFromNation(runParameters.game), to = Move.GetToNation(runParameters.game);
        if ((from.IsVisible(null) || to.IsVisible(null)) && from.OwnerId == Move.UserId)
            yield return Animation._AnimateCanceled(runParameters, from, to, Move.GetClampedTroops(runParameters.game));
    }
}
