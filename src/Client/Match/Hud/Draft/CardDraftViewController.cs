using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The draft of two players: one card of every pair stays, the other goes to the opponent. Afterwards it shows both dealings.</summary>
public sealed class CardDraftViewController() : UIModalViewController<CardDraftView>(CardDraftLayout.Build)
{
    private const float PAUSE = 1;

    public required GameViewController gameViewController;

    private List<CardType> selectedCards = [];

    private Game Game => gameViewController.Game;

    /// <summary>Who stands at the left; the first player for somebody who only watches.</summary>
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
        view.timer.Active = gameViewController.HasTimer;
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

    /// <summary>The picks are sealed, by the player or because his time was up.</summary>
    public void AwaitOthers()
    {
        view.titleLabel.Text = Localization.Say(LocKey.WAITING_FOR_PLAYERS);
        view.SetButtonsEnabled(false);
        view.ShowSeal(false);
        view.cancelButton.Active = Game.GetLocalPlayer() is { } player && gameViewController.CanCancelActions(player);
    }

    public void ButtonClick_CancelAction() => gameViewController.CancelRoundActions();

    /// <summary>The offers make way for the player's new cards, large enough to be read.</summary>
    public void ShowDismiss()
    {
        view.titleLabel.Text = Localization.Say(LocKey.CARD_DECK_BATTLE);
        view.ShowTuples([.. GetLocalPlayer().Cards.Select(card => card.Type).Chunk(2).Select(pair => pair.ToList())]);
        view.SetButtonsEnabled(false);
        view.dismissButton.Active = true;
    }

    public void ButtonClick_Close() => Close(null);

    /// <summary>Closes in the middle of whatever it shows.</summary>
    public void Abort()
    {
        StopAllRoutines();
        Close(null);
    }

    /// <summary>There is no way round the draft.</summary>
    public override void HandleNavigationBack() { }

    /// <summary>Deals one player's offers: first his picks to him, then what they leave to the other.</summary>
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
            view.ShowSeconds((int)MathF.Ceiling(gameViewController.OnlineTimer));
    }

    private Player GetOther(Player player) => Game.Players.Find(other => other.UserId != player.UserId)!;

    private IEnumerator Deal(Player player, List<CardType> picks)
    {
        List<List<CardType>> tuples = Game.CardDraftTuples[player.UserId];
        List<CardType> left = [.. picks.Zip(tuples, (pick, tuple) => tuple[(tuple.IndexOf(pick) + 1) % tuple.Count])];
        view.titleLabel.Text = player.LabelName;
        view.timer.Active = view.cancelButton.Active = false;
        view.ShowSeal(false);
        view.ShowTuples(tuples);
        view.SetButtonsEnabled(false);
        yield return Wait.Seconds(PAUSE);
        yield return MoveToHand(player, picks);
        yield return Wait.Seconds(PAUSE);
        yield return MoveToHand(GetOther(player), left);
    }

    // The action is applied only afterwards, so the cards that he holds are those of earlier dealings.
    private IEnumerator MoveToHand(Player player, List<CardType> cards)
    {
        CardDraftHand hand = player == GetLocalPlayer() ? view.localHand : view.opponentHand;
        List<CardDraftTupleItem> tuples = view.Tuples;
        int offset = player.Cards.Count, count = Math.Min(cards.Count, Card.DECK_SLOTS - offset);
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
