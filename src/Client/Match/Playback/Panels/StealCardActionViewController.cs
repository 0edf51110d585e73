/*
 * Plays a card that blocks a card of another player. The panel shows the blocked card in place of
 * the played one, and the action is applied as soon as the panel is open.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows which card of which player can't be played for a while.</summary>
public sealed class StealCardActionViewController : PanelViewController<StealCardAction>
{
    private const float SECONDS = 3;

    private static readonly SoundClip stealCardAudioClip = ActionStage.Sound("STEAL_CARD");

    protected override IEnumerator _AnimatePreview()
    {
        // The energy is compared after the warning's delay: with 2 left and a cost of 3 the
        // warning appears, with 3 left it doesn't.
        if (Game.IsPlayerLocal(Actor))
            yield return _Warn(LocKey.WARN_OBSTRUCTION, () => Actor.Energy < Card.Type.GetEnergyCost());
    }

    protected override IEnumerator _Show()
    {
        Player victim = Move.GetTarget(Game)!;
        var cardView = new CardView { Size = CardPanel.PICTURE, Touchable = false };
        // The card is looked up before ExecuteAction, which may change what the victim holds.
        cardView.ShowNameOnly(Move.GetCardToSteal(Game)!.Type);
        yield return null;

        Open(Localization.Say(LocKey.PLAYER_CARD_DISABLED, PlayerText.Quote(victim.Name)), victim, cardView);
        ActionStage.Play(stealCardAudioClip);
        ExecuteAction(Game);
        yield return Wait.Seconds(SECONDS);
        yield return Close();
    }
}
