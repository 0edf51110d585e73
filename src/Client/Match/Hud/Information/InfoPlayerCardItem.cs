/*
 * Shows one card of a player's hand as a pooled item on the scene object of its hexagon. Build
 * wires the click once; Initialize then swaps the card whenever the pool hands the item new
 * content, and a click opens the details of the card held at that moment.
 */
namespace EmberAndOath.Client;

/// <summary>A card in somebody's hand, with its level and the rounds until it can be played again.</summary>
public sealed class InfoPlayerCardItem : Component, IPoolObject<Card>
{
    public const float WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH;

    private const float HEIGHT = 154;

    private readonly HandCard cardImage = new() { Size = HEIGHT };
    private Card card = null!;

    public static InfoPlayerCardItem Build()
    {
        var item = new InfoPlayerCardItem();
        // Attached here and not in Initialize, because a reused item would otherwise collect one
        // more handler with each card.
        item.cardImage.onClick += item.ButtonClick_Info;
        item.cardImage.SceneObject.Add(item);
        return item;
    }

    public void Initialize(Card content)
    {
        card = content;
        cardImage.Type = card.Type;
        cardImage.Tag = Formats.Number(card.Level);
        cardImage.RoundsToWait = card.Cooldown;
    }

    public void ButtonClick_Info() => Screens.Get<InGameCardInfoViewController>().Show(card, Screens.Find<InfoViewController>()!);
}
