/*
 * Shows a card with its level and progress if the player has it, and with its name only if the
 * info is null.
 */
namespace EmberAndOath.Client;

public sealed class CardPickerItem : PickerItem<CardType>, IPoolObject<(CardType Type, CardInfo? Info)>
{
    /// <summary>
    /// Replaces the smaller standard tile size, to fit a card picture of size 490.
    /// </summary>
    public const float CARD_TILE_WIDTH = 460, CARD_TILE_HEIGHT = 790;

    private readonly CardView cardView = new() { Size = 490, Touchable = false, Place = PICTURE };

    public CardPickerItem() => AddChild(cardView);

    public void Initialize((CardType Type, CardInfo? Info) card)
    {
        Choice = card.Type;
        if (card.Info is { } info)
            cardView.ShowWithLevelAndProgress(card.Type, info.level, info.quantity);
        else
            cardView.ShowNameOnly(card.Type);
    }
}
