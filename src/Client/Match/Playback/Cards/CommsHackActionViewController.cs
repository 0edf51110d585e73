using System.Collections;

namespace EmberAndOath.Client;

/// <summary>False orders make hostile troops attack or move, still on behalf of their owner.</summary>
public sealed class CommsHackActionViewController : CardActionViewController<CommsHackAction>
{
    private static readonly SoundClip commsHackAudioClip = ActionStage.Sound("COMMS_HACK");

    protected override Nation CardKeepsClearOf => From;

    private Nation From => Move.GetFromNation(Game);

    private Nation To => Move.GetToNation(Game);

    protected override IEnumerator _AnimatePreview()
    {
        UpdateIcons([From]);
        yield return Stage.ShowWay(From, To, offensive: true);
    }

    protected override IEnumerator _Show()
    {
        var stakes = new Stakes(Game, To, From.Owner);
        ExecuteAction(Game);
        ActionStage.Play(commsHackAudioClip);
        Stage.Light(From, To);
        Stage.Add(new RadioTower { Owner = Actor }, Stage.PlaceOf(From));
        yield return Stage.ViewOf(From).AnimateHacked();

        AttackOrTransferAnimation attackOrTransferAnimation = Stage.Add(new AttackOrTransferAnimation());
        if (Move.AttackOutcome is { } attack)
            yield return attackOrTransferAnimation._AnimateAttack(Stage.Parameters, attack);
        else if (Move.TransferOutcome is { } transfer)
            yield return attackOrTransferAnimation._AnimateTransfer(Stage.Parameters, transfer);
        else
            yield return attackOrTransferAnimation._AnimateCanceled(Stage.Parameters, From, To, Move.GetTroops(Game));

        if (Move.AttackOutcome is { conquest: true })
            stakes.TellOfConquest();
    }
}
