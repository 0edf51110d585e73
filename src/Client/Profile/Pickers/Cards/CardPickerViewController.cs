/*
 * Lets the player pick one of the cards passed to Show. Open fills the grid, and a tap closes the
 * picker before OnSelectCard is raised, so a listener can open another modal.
 */
namespace EmberAndOath.Client;

public sealed class CardPickerViewController() : PickerViewController<PickerView<CardPickerItem, (CardType Type, CardInfo? Info)>>(
    view => PickerLayout.Build(view, LocKey.SELECT_CARD, Tiles, columns: 6))
{
    public Signal<CardType> OnSelectCard = new();

    private List<(CardType, CardInfo?)> cards = [];

    private static Grid Tiles => ScrollList.Tiles(CardPickerItem.CARD_TILE_WIDTH, CardPickerItem.CARD_TILE_HEIGHT, CardPickerItem.TILE_GAP);

    /// <param name="cards">The cards to choose from, each with its level and copies if the player has it.</param>
    public void Show(IEnumerable<(CardType, CardInfo?)> cards, UIViewController parent)
    {
        // Stored before the picker is presented, because Open reads this list.
        this.cards = [.. cards];
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.ShowItems(cards);
    }

    protected override void Connect() => view.items.OnNewItem += item => item.OnSelect += card => Close(() => OnSelectCard.Invoke(card));
}
