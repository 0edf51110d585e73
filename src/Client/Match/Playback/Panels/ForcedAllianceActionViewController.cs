/*
 * Plays a card that allies two players, with a warning in the preview if the local player has
 * planned a move into the new ally's land. The action is applied before the panel opens. The panel
 * is told to close after two seconds, but its closing animation isn't waited for.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows between which players an alliance is forced.</summary>
public sealed class ForcedAllianceActionViewController : PanelViewController<ForcedAllianceAction>
{
    public const float SHOW_TIME = 2;

    private static readonly SoundClip forcedAllianceAudioClip = ActionStage.Sound("FORCED_ALLIANCE");

    private Player Ally => Move.GetTarget(Game)!;

    protected override IEnumerator _AnimatePreview()
    {
        if (Game.IsPlayerLocal(Actor) && PlansToAttackAlly())
            yield return _Warn(LocKey.WARN_FORCED_ALLIANCE, () => true);
        // After a warning this runs a second later, because the warning's delay is waited for
        // first.
        UpdateIcons(Game.Map.GetNations(Ally.NationsOwnedIds));
    }

    protected override IEnumerator _Show()
    {
        ExecuteAction(Game);
        Open("", Ally);
        ActionStage.Play(forcedAllianceAudioClip);
        yield return Wait.Seconds(SHOW_TIME);
        Close();
    }

    private bool PlansToAttackAlly() => gameViewController != null && gameViewController.GetTurnActionsForPlayer(Actor.UserId)
        .Exists(action => action is AttackOrTransferAction move && move.GetToNation(Game).Owner == Ally);
}
