/*
 * Shows one card with its level as a tag. The size is fixed, so the cards line up in a player's
 * row, and the card ignores touches.
 */
namespace EmberAndOath.Client;

public sealed class MatchHistoryPlayerCardItem : Widget, IPoolObject<(CardType Type, int Level)>
{
    private readonly HandCard card = new() { Size = 108, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -6) };

    public MatchHistoryPlayerCardItem()
    {
        Width = 140;
        Height = 128;
        AddChild(card);
    }

    public void Initialize((CardType Type, int Level) content)
    {
        card.Type = content.Type;
        card.Tag = Formats.Number(content.Level);
    }
}
