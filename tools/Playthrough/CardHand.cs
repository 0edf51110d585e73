/*
 * Carries out card, rocket and gift actions on the screen. Play clicks the card and then aims it,
 * while Change opens an action that is already planned and only aims it again. The stage presses
 * buttons and waits, and the hand taps territories and turns the wheel. Match and deck are looked
 * up at each use, so a new match is found without a new object.
 */
using System.Numerics;

namespace EmberAndOath.Playthrough;

/// <summary>Plays cards by clicks. Of the given actions, only the card and the targets matter.</summary>
public sealed class CardHand(Hands stage, MatchHand hand)
{
    private GameViewController Match => hand.Match;

    private ICardDeckView Deck => Match.CardDeckView;

    public void Play(PlayerAction wanted)
    {
        // Has to come first, because Aim works with the tool that this click opens.
        Pick(wanted);
        Aim(wanted);
    }

    /// <summary>Reads a card's page until its demonstration plays. Afterwards, the map must stay where it was.</summary>
    /// <param name="look">Called while the page is open.</param>
    public void LookUp(CardType card, Action? look = null)
    {
        CameraController camera = Match.cameraController;
        // A Vector3 is a value, so this stays the old position when the camera moves.
        Vector3 before = camera.CameraPosition;
        stage.Press(Deck.GetCardDeckItemFor(card)!.infoButton);
        stage.StepUntil(() => Scenes.FindFirst<MapPreview>() is { actionContainer.ChildCount: > 0 });
        look?.Invoke();
        stage.Press(Key.ESCAPE);
        stage.SeeNo<CardInfoView>();
        camera.MakeRoom();   // as after each change of a panel
        // The map may still be sliding, so its position is only compared after a second. A
        // difference of up to 1 is accepted.
        stage.StepSeconds(1);
        if (Vector3.Distance(before, camera.CameraPosition) > 1)
            throw new InvalidOperationException($"The page of {card} has moved the map from {before} to {camera.CameraPosition}");
    }

    /// <summary>Clicks on the action's card or button in the hand.</summary>
    public void Pick(PlayerAction wanted) => stage.Press(wanted switch
    {
        RocketAttackAction when Deck is OldCardDeckView older => older.rocketsButton,
        GiftNationAction when Deck is OldCardDeckView older => older.transferButton,
        RocketAttackAction => stage.See<ActionItem>(item => item.fireRocketItem.Active).fireRocketItem,
        GiftNationAction => stage.See<ActionItem>(item => item.transferItem.Active).transferItem,
        _ => Deck.GetCardDeckItemFor(((CardAction)wanted).GetCard(hand.Game)!.Type)!.UseCardButton,
    });

    /// <summary>Goes through the steps of the tool in hand.</summary>
    public void Aim(PlayerAction wanted)
    {
        // Each kind of action needs its own clicks, in the order in which its tool asks for them.
        // An action that fits no case needs no target and goes straight to the wait below.
        switch (wanted)
        {
            case TerritoryCardAction card:
                Tap(card.targetNationId);
                break;
            case RouteCardAction route:
                // The order counts: first where the route starts, then where it ends.
                Tap(route.fromNationId, route.toNationId);
                if (route is AirTransportAction airlift)
                    hand.Choose(airlift.troops);
                break;
            case StealCardAction obstruction:
                stage.Press(stage.See<CardChooserPlayerCardItem>(item => item.Card.Id == obstruction.cardToStealId).cardImage);
                break;
            case PlayerCardAction card:
                Choose(card.targetPlayerId);
                break;
            case GiftNationAction gift:
                Tap(gift.targetNationId);
                // The players are not offered after each gift. Without this check, Choose would
                // look for a list that isn't there.
                if (Match.IsPresentingModal())
                    Choose(gift.targetPlayerId);
                break;
            case RocketAttackAction shot:
                // The launcher is only tapped while the tool asks for one. Otherwise this tap
                // would already be taken for the target.
                if (Eyes.Shows(Localization.Say(LocKey.SELECT_ROCKET_LAUNCHER), stage.See<RocketAttackToolView>()))
                    Tap(shot.nationId);
                Tap(shot.targetId);
                Seal<RocketAttackToolView>();
                break;
            case SkeletonArmyAction army:
                // The wanted territories come first, and own ones fill up what is missing. Union
                // drops duplicates: 4, 4, 7 with own 7, 9, 12 gives 4, 7, 9, 12, of which Take
                // keeps as many as the card needs.
                Tap([.. army.nationIds.Union(hand.Player.NationsOwnedIds).Take(Card.SKELETON_ARMY_NATIONS)]);
                Seal<SkeletonArmyToolView>();
                break;
            case MoraleBoostAction:
                // There is nothing to aim at, only the choice to confirm.
                Seal<MoraleBoostToolView>();
                break;
        }

        // The tool in hand is only looked at once no dialog is open, because a choice just made
        // there may still be closing.
        stage.StepUntil(() => !Match.IsPresentingModal());
        if (Match.ActiveTool is CardTool)
            Match.CancelCardUsage();   // a computer player may plan what the tools don't allow
    }

    /// <summary>Opens a planned action from the list, and aims it anew.</summary>
    public void Change(PlayerAction planned, PlayerAction wanted)
    {
        // Edit brings the tool back, so no card is picked here. The list must be gone before the
        // map is tapped.
        PressInList(planned, "Edit");
        stage.SeeNo<TurnActionListViewController>();
        Aim(wanted);
    }

    public void TakeBack(PlayerAction planned)
    {
        PressInList(planned, "Delete");
        // Deleting leaves the list open, so it is closed here, and the next click meets the match
        // again.
        stage.Press(Match.turnActionListViewController.closeButton);
        stage.SeeNo<TurnActionListViewController>();
    }

    /// <summary>Picks one card of each offer, and seals the choice.</summary>
    public void Draft(List<CardType> picks)
    {
        CardDraftView draft = stage.See<CardDraftView>();
        // Offers and picks are matched by position, so the picks must be in the order of the
        // offers, and each must be among the cards of its offer. With fewer picks than offers, the
        // rest stay without one.
        foreach ((CardDraftTupleItem offer, CardType pick) in draft.Tuples.Zip(picks))
            stage.Press(offer.Cards.Find(card => card.CardType == pick)!.cardView);
        stage.Press(draft.endTurnButton);
    }

    /// <summary>
    /// Taps one after another in the given order. Each tap finds its territory on the screen anew,
    /// because the one before may have moved the map.
    /// </summary>
    private void Tap(params int[] nationIds) => Array.ForEach(nationIds, id => hand.Tap(hand.Game.Map.GetNationWithId(id)));

    private void Choose(long userId) => stage.Press(stage.See<PlayerChooserItem>(item => item.Player.UserId == userId).button);

    /// <summary>
    /// The view type says whose confirm button is meant, so the tool has to be open already.
    /// </summary>
    private void Seal<TView>() where TView : GenericToolView => stage.Press(stage.See<TView>().confirmButton);

    /// <summary>
    /// Opens the list of planned actions, selects the line of this action and presses one of its
    /// buttons. The pauses let the list and the selected line settle before the next click.
    /// </summary>
    private void PressInList(PlayerAction planned, string symbol)
    {
        stage.Press(Match.actionsButton.SceneObject.Get<ToolButton>()!);
        PlayerActionListItem line = stage.See<PlayerActionListItem>(item => item.PlayerAction == planned);
        stage.StepSeconds(0.5);
        stage.Press(line.SceneObject.GetBelow<ListRow>()!);
        stage.StepSeconds(0.5);
        // The buttons are only searched for after the line was pressed, and told apart by their
        // symbol.
        stage.Press(line.SceneObject.GetAllBelow<EmberButton>().Find(button => button.Symbol == symbol)!);
    }
}
