/*
 * Shows one player with an inner pool of his cards, and is itself an item of the pool that
 * CardsChooserViewController fills. A click goes from the card item to CardSelected, which adds
 * the owner, and on to the controller, which accepts or refuses it.
 */
namespace EmberAndOath.Client;

/// <summary>A player's row with his cards. Those that can be chosen stand first.</summary>
public sealed class CardChooserPlayerItem : Widget, IPoolObject<Player>
{
    private const float CARDS = 800;

    private readonly PlayerRow row = new() { Place = Place.Fill() };
    private readonly CardsChooserViewController chooser;
    private readonly ObjectPool<CardChooserPlayerCardItem, Card> cardPool;
    private Player player = null!;

    public CardChooserPlayerItem(CardsChooserViewController chooser)
    {
        this.chooser = chooser;
        Height = PlayerRow.HEIGHT;
        var cardContainer = new Row { Spacing = 22, Place = Place.Fill(CARDS, 0, 0, 20) };
        Children = [row, cardContainer.Pool(out cardPool, () => CardChooserPlayerCardItem.Build(chooser, CardSelected))];
    }

    public void Initialize(Player content)
    {
        player = content;
        row.Show(player);
        // Descending order puts true before false, and the sort is stable, so cards keep their
        // hand order within both groups.
        cardPool.Set(player.Cards.Where(card => card.Type != CardType.TRANSFER_TERRITORY).OrderByDescending(chooser.CanTake));
    }

    private void CardSelected(Card card) => chooser.PlayerCardSelected(player, card);
}
