using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The card draft of a match of two: from each offered pair, the player keeps one card and the opponent gets the other. Afterwards it
/// shows how the cards of both players are dealt.
/// </summary>
public sealed class CardDraftViewController() : UIModalViewController<CardDraftView>(CardDraftLayout.Build)
{
    private const float PAUSE = 1;

    public required GameViewController gameViewController;

    private List<CardType> selectedCards = [];

    private Game Game => gameViewController.Game;

    /// <summary>The player whose hand is at the left: the local one, or the first one for spectators.</summary>
    public Player GetLocalPlayer() => Game.GetLocalPlayer() ?? Game.Players[0];

    public override void Open()
    {
        base.Open();
        Player local = GetLocalPlayer();
        List<List<CardType>> tuples = Game.CardDraftTuples[local.UserId];
        selectedCards = [.. tuples.Select(_ => CardType.NONE)];
        view.localHand.Show(local);
        view.opponentHand.Show(GetOther(local));
        view.ShowTuples(tuples);
        view.dismissButton.Active = false;
        EnableSelection();
    }

    public void EnableSelection()
    {
        view.titleLabel.Text = Localization.Say(LocKey.CHOOSE_YOUR_CARDS);
        view.timer.Active = gameViewController.Mode.HasTimer;
        view.SetButtonsEnabled(true);
        view.cancelButton.Active = false;
        view.ShowSeal(!selectedCards.Contains(CardType.NONE));
    }

    public void SelectCard(int tupleIndex, CardType cardType)
    {
        selectedCards[tupleIndex] = cardType;
        view.Tuples[tupleIndex].SetSelectedCard(cardType, GetLocalPlayer(), GetOther(GetLocalPlayer()));
        SoundController.Instance.PlayClip(SFX.CARD_DECK_ADD);
        view.ShowSeal(!selectedCards.Contains(CardType.NONE));
    }

    public void ButtonClick_EndTurn()
    {
        if (Game.GetLocalPlayer() is not { } player || !gameViewController.CanMakeActions(player))
            return;

        gameViewController.PlayAction(new SelectCardsAction(player.UserId, [.. selectedCards]));
        gameViewController.PlayAction(new EndTurnAction(player.UserId, false));
        AwaitOthers();
    }

    /// <summary>Waits for the other player, once the local player has ended his turn or his time was up.</summary>
    public void AwaitOthers()
    {
        view.titleLabel.Text = Localization.Say(LocKey.WAITING_FOR_PLAYERS);
        view.SetButtonsEnabled(false);
        view.ShowSeal(false);
        view.cancelButton.Active = Game.GetLocalPlayer() is { } player && gameViewController.CanCancelActions(player);
    }

    public void ButtonClick_CancelAction() => gameViewController.Mode.WithdrawTurn();

    /// <summary>Shows the player's new cards in place of the offers, with a button that closes the draft.</summary>
    public void ShowDismiss()
    {
        view.titleLabel.Text = Localization.Say(LocKey.CARD_DECK_BATTLE);
        view.ShowTuples([.. GetLocalPlayer().Cards.Select(card => card.Type).Chunk(2).Select(pair => pair.ToList())]);
        view.SetButtonsEnabled(false);
        view.dismissButton.Active = true;
    }

    public void ButtonClick_Close() => Close(null);

    /// <summary>Closes the draft at once, even while cards are dealt.</summary>
    public void Abort()
    {
        StopAllRoutines();
        Close(null);
    }

    /// <summary>The draft can't be skipped.</summary>
    public override void HandleNavigationBack() { }

    /// <summary>Moves the cards that a player has picked to his hand, then the others of his offers to the opponent's.</summary>
    public Routine AnimateCards(Player player, List<CardType> cardTypes) => StartRoutine(Deal(player, cardTypes));

    protected override void Connect()
    {
        view.OnSelect += SelectCard;
        view.endTurnButton.onClick += ButtonClick_EndTurn;
        view.cancelButton.onClick += ButtonClick_CancelAction;
        view.dismissButton.onClick += ButtonClick_Close;
    }

    protected override void Update()
    {
        if (IsOpen() && view.timer.Active)
            view.ShowSeconds((int)MathF.Ceiling(gameViewController.Mode.OnlineTimer));
    }

    private Player GetOther(Player player) => Game.Players.Find(other => other.UserId != player.UserId)!;

    private IEnumerator Deal(Player player, List<CardType> picks)
    {
        List<List<CardType>> tuples = Game.CardDraftTuples[player.UserId];
        List<CardType> left = [.. picks.Zip(tuples, (pick, tuple) => tuple[(tuple.IndexOf(pick) + 1) % tuple.Count])];
        view.titleLabel.Text = player.LabelName;
        view.timer.Active = false;
        view.cancelButton.Active = false;
        view.ShowSeal(false);
        view.ShowTuples(tuples);
        view.SetButtonsEnabled(false);
        yield return Wait.Seconds(PAUSE);
        yield return MoveToHand(player, picks);
        yield return Wait.Seconds(PAUSE);
        yield return MoveToHand(GetOther(player), left);
    }

    // The player's new cards are added to the match only afterwards. So the number that he has is that of the slots filled before.
    private IEnumerator MoveToHand(Player player, List<CardType> cards)
    {
        CardDraftHand hand = player == GetLocalPlayer() ? view.localHand : view.opponentHand;
        List<CardDraftTupleItem> tuples = view.Tuples;
        int offset = player.Cards.Count;
        int count = Math.Min(cards.Count, Card.DECK_SLOTS - offset);
        SoundController.Instance.PlayClip(SFX.THROW_CARD);
        for (int i = 0; i < count; i++)
            tuples[i].MoveCardTo(cards[i], hand.GetSlot(offset + i));
        yield return Wait.While(() => tuples.Exists(tuple => tuple.Animating));

        SoundController.Instance.PlayClip(SFX.CARD_DECK_ADD);
        for (int i = 0; i < count; i++)
        {
            tuples[i].HideCard(cards[i]);
            hand.ShowCard(offset + i, cards[i]);
        }
    }
}
