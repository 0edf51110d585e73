namespace EmberAndOath.Client;

/// <summary>Asks which card of which player is to be obstructed.</summary>
public sealed class CardsChooserViewController : ChooserViewController
{
    /// <summary>Raised once it has closed.</summary>
    public Signal<Player, Card> OnPlayerCardSelected = new();

    private ObjectPool<CardChooserPlayerItem, Player> playerItemPool = null!;

    /// <summary>The level of the card that asks; it decides which cards are within reach.</summary>
    public int StealCardLevel { get; set; }

    protected override float Width => 2900;

    public bool CanTake(Card card) => Card.CanSteal(card.Type, StealCardLevel);

    public void PlayerCardSelected(Player player, Card card)
    {
        if (CanTake(card))
            Dismiss(() => OnPlayerCardSelected.Invoke(player, card));
        else
            AlertViewController.Instance.Tell(LocKey.NEED_HIGHER_LEVEL_TO_DISABLE_CARD);
    }

    protected override void Connect() => view.playerContainer.Pool(out playerItemPool, () => new CardChooserPlayerItem(this));

    protected override void ShowPlayers() => playerItemPool.Set(Players);
}
