/*
 * Draws one slot of a deck and turns its buttons into calls on that deck. Initialize takes the
 * card and sets what follows from its type, then UpdateUI sets what follows from the game and the
 * plan, so UpdateUI alone is enough when only those change. While a card is in use, the deck marks
 * its slot through ShowCancelCardButton and HideCancelCardButton. The same class serves both
 * layouts and asks IsOlder where they differ.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A slot of the deck with a card: its cost, whether the player can pay it, and how many rounds it still rests.</summary>
public sealed class CardDeckItem : Widget, IPoolObject<Card?>
{
    private const float HINT_SECONDS = 1.5f, INFO = 32;

    public readonly HandCard cardView;
    public readonly RoundButton infoButton = new() { Symbol = "Info", Radius = INFO };

    private readonly RoundButton cancelButton = new() { Symbol = "Close", Place = Place.At(Spot.CENTRE), Active = false };
    /// <summary>
    /// Created only for the older layout and null in the other, hence the null checks wherever it
    /// is used.
    /// </summary>
    private readonly CardSlot? emptyGo;
    private readonly GameViewController gameViewController;
    private readonly ICardDeckView deck;

    public CardDeckItem(GameViewController gameViewController, ICardDeckView deck)
    {
        (this.gameViewController, this.deck) = (gameViewController, deck);
        Touchable = false;
        cardView = new HandCard(IsOlder) { Size = HexDeckLayout.CARD, Place = Place.At(Spot.CENTRE) };
        infoButton.Place = IsOlder ? Place.At(Spot.TOP_RIGHT, 6, 6) : Place.At(Spot.TOP_RIGHT, 42, -8);
        if (IsOlder)
            emptyGo = AddChild(new CardSlot(cardView.Width / cardView.Height) { Touchable = false, Place = Place.At(Spot.CENTRE) });
        Children = [cardView, infoButton, cancelButton];
        cardView.onClick += ButtonClick_Use;
        infoButton.onClick += ButtonClick_Info;
        cancelButton.onClick += ButtonClick_Cancel;
    }

    /// <summary>Null if the slot is empty.</summary>
    public Card? Card { get; private set; }

    public Button UseCardButton => cardView;

    /// <summary>How far above the card its hints stand, so that they don't cover other cards.</summary>
    public float HintRise { private get; init; }

    /// <summary>The height of the card or of the empty slot.</summary>
    public float CardSize
    {
        set
        {
            cardView.Size = value;
            emptyGo?.Size = value;
        }
    }

    /// <summary>
    /// Reads deck, so the constructor has to assign that field before it builds anything that
    /// depends on the layout.
    /// </summary>
    private bool IsOlder => deck is OldCardDeckView;

    public void Initialize(Card? card)
    {
        Card = card;
        cardView.Active = card is not null;
        infoButton.Active = card is not null;
        emptyGo?.Active = card is null;
        // The hidden card view keeps its old type, cost and tag; the next card overwrites them.
        if (card is null)
            return;

        bool isPassive = card.Type.IsPassive();
        cardView.Type = card.Type;
        // UseCard refuses passive cards, so their cost is left out, except in the older layout,
        // which shows it for them too.
        cardView.Cost = isPassive && !IsOlder ? null : card.Type.GetEnergyCost();
        cardView.Tag = isPassive ? Localization.Say(LocKey.CARD_PASSIVE) : "";
        UpdateUI();
    }

    public void UpdateUI()
    {
        Game game = gameViewController.Game;
        // The slot doesn't store whose card it shows, so the owner is looked up. If there is none,
        // the view keeps its last state.
        if (Card is null || game.GetCardOwner(Card) is not { } owner)
            return;

        List<PlayerAction> planned = gameViewController.GetTurnActionsForPlayer(owner.UserId);
        cardView.RoundsToWait = CardUtils.GetCooldown(game, planned, Card.Id);
        // In the first round ATTACK_BONUS looks too dear even with enough energy. This affects
        // only the look; whether it can be played is decided by WhyNot in CardDeck.
        bool isInVain = Card.Type == CardType.ATTACK_BONUS && game.AttackRoundNumber == Game.FIRST_ROUND;   // the first income is fixed
        cardView.IsTooDear = isInVain || !PlanCheck.CanPay(game, planned, owner.UserId, Card.Type);
    }

    public void ButtonClick_Use() => WithCard(deck.UseCard);

    public void ButtonClick_Info() => WithCard(deck.ViewCard);

    public void ButtonClick_Cancel() => WithCard(deck.CancelCardUsage);

    public void ShowCancelCardButton() => SetInUse(true);

    public void HideCancelCardButton() => SetInUse(false);

    public void ShowHint(string hint) => UIBalloonHelpViewController.Instance.Display(
        hint, Rect, TooltipSide.TOP, new Vector2(0, HintRise), HINT_SECONDS, maxWidth: 0, dismissWithTap: true, onClose: null);

    private void SetInUse(bool isInUse)
    {
        cardView.IsPicked = isInUse;
        cancelButton.Active = isInUse;
        // Without an active tool the comparison is null == true, which is false, so the button is
        // disabled. The tool has to be active before ShowCancelCardButton is called, or the button
        // shows but can't be pressed.
        cancelButton.Interactable = gameViewController.ActiveTool?.CanCancel() == true;
    }

    /// <summary>
    /// The buttons are hidden on an empty slot, but the ButtonClick methods are public and may be
    /// called without a card; then nothing happens.
    /// </summary>
    private void WithCard(Action<Card> use)
    {
        if (Card is not null)
            use(Card);
    }
}
