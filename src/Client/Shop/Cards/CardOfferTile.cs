/*
 * Stacks two pictures in one place, a card and diamonds, and ShowAmount decides which of them is
 * active. A subclass adds its buttons in its constructor, then fills the tile for an offer with
 * ShowCard or ShowAmount. The state of the buttons and the stamp is left to the subclass.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for copies of a card or some diamonds, which the player can get once.</summary>
public abstract class CardOfferTile : Panel
{
    public readonly TakenStamp claimedObject = new() { Radius = 60, Place = Place.At(Spot.BOTTOM, 0, 44) };

    protected readonly CardView cardView = new();
    protected readonly Label amountLabel = new() { Format = TextStyle.Display(100).Centred.Outlined(6), Place = Place.Top(110, 32, 20, 32) };
    protected readonly Showcase cardGo, rewardIcon;

    protected CardOfferTile()
    {
        Width = 440;
        Grow = 1;
        Bite = 36;
        Place picture = Place.Fill(40, 146, 40, 200);
        Children =
        [
            new LightRays { Place = Place.Fill(20, 100, 20, 160) },
            cardGo = new Showcase(cardView, 700) { Place = picture },
            rewardIcon = new Showcase(new PrizePicture { Kind = PrizeKind.DIAMONDS }, 460) { Place = picture, Active = false },
            amountLabel,
            claimedObject,
        ];
    }

    /// <summary>
    /// The place is the same for whatever button is added, so a subclass with two has to keep one
    /// of them inactive, as FreeOfferTile.ShowState does.
    /// </summary>
    protected T AddButton<T>(T button) where T : EmberButton
    {
        button.Place = Place.Bottom(122, 40, 46, 40);
        return AddChild(button);
    }

    protected void ShowCard(CardType card, int amount)
    {
        cardView.ShowNameOnly(card);
        ShowAmount(amount, isCard: true);
    }

    protected void ShowAmount(int amount, bool isCard)
    {
        // Both are set, so a reused tile doesn't keep the picture of its previous offer.
        cardGo.Active = isCard;
        rewardIcon.Active = !isCard;
        amountLabel.Active = true;
        amountLabel.Text = Formats.Write($"<size=80%>x{amount}</size>");
    }
}
