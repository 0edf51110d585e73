/*
 * Lays out one player's panel in the draft and fills it from a Player. The constructor creates all
 * slots and card views once; Show and ShowCard afterwards only change their content, and GetSlot
 * gives the rectangle of a single card.
 */
namespace EmberAndOath.Client;

/// <summary>One player's side of the draft: his portrait and name, and eight slots for his cards.</summary>
public sealed class CardDraftHand : Panel
{
    private const float WIDTH = 900, HEIGHT = 1120, CARD = 246, ACROSS = 204, DOWN = 306, TOP = 430;
    private const int COLUMNS = 4;

    private readonly AvatarHexagon avatarView = new() { Size = 330, Place = Place.At(Spot.TOP, 0, -155) };
    private readonly ColorStrip colorView = new() { Place = Place.At(Spot.TOP, 0, 208, 300, 34) };
    private readonly Caption nameLabel = new() { Format = TextStyle.MODAL_TITLE.Centred with { Ellipsis = true }, Place = Place.Top(120, MARGIN, 256, MARGIN) };
    private readonly CardView[] cards = new CardView[Card.DECK_SLOTS];

    public CardDraftHand()
    {
        (Width, Height) = (WIDTH, HEIGHT);
        Children = [avatarView, colorView, nameLabel];
        for (int i = 0; i < cards.Length; i++)
        {
            // Dividing by 2f centres the four columns at -306, -102, 102 and 306. The row needs
            // the whole-number division: indices 0 to 3 stand at 430, 4 to 7 at 736.
            Place place = Place.At(Spot.TOP, (i % COLUMNS - (COLUMNS - 1) / 2f) * ACROSS, TOP + i / COLUMNS * DOWN);
            // The slot lies under the card at the same place and stays visible while the card is
            // inactive.
            AddChild(new CardSlot { Size = CARD, Touchable = false, Place = place });
            cards[i] = AddChild(new CardView { Size = CARD, Touchable = false, Place = place });
        }
    }

    public void Show(Player player)
    {
        avatarView.Show(player);
        colorView.PlayerColor = player.ColorType;
        nameLabel.Text = player.LabelName;
        // Positions beyond the player's cards get NONE, which clears what an earlier call showed
        // there.
        for (int i = 0; i < cards.Length; i++)
            ShowCard(i, player.Cards.ElementAtOrDefault(i)?.Type ?? CardType.NONE);
    }

    public RectTransform GetSlot(int index) => cards[index].Rect;

    /// <summary>Shows a card without its name, which would be too small to read here.</summary>
    public void ShowCard(int index, CardType card)
    {
        cards[index].Active = card != CardType.NONE;
        if (cards[index].Active)
            cards[index].ShowCostOnly(card, CardView.CostDisplayType.TOP_LEFT);
    }
}
