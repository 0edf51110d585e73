namespace EmberAndOath.Client;

/// <summary>Asks which card of which player the card "Obstruction" is used on.</summary>
public sealed class CardsChooserViewController : ChooserViewController
{
    /// <summary>Raised with the chosen card and its owner, once the panel has closed.</summary>
    public Signal<Player, Card> OnPlayerCardSelected = new();

    private ObjectPool<CardChooserPlayerItem, Player> playerItemPool = null!;

    /// <summary>The level of the player's "Obstruction", which decides what cards can be chosen.</summary>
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
