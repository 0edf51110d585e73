/*
 * Builds its decoration, ticket, button and stamp once in the constructor, and leaves it to Show
 * to switch between the offer and the bought state. The price alone decides which: a text gives
 * the buy button, null gives the stamp. The owner listens to buyButton, as nothing is bought here.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Sells the paid track, and shows a stamp if the player has bought it.</summary>
public sealed class PassTicket : Stage
{
    public readonly PriceButton buyButton = new() { Place = Place.Bottom(200, 80, 90, 80) };

    private readonly Caption title = new() { Format = TextStyle.Display(124).Centred.Outlined(8), Place = Place.Top(180, 60, 70, 60) };
    private readonly TakenStamp stamp = new() { Radius = 130, Place = Place.At(Spot.BOTTOM, 0, 90) };

    public PassTicket()
    {
        Tone = StageTone.OCHRE;
        LightAt = new(0.5f, 0.42f);
        AddChild(title);
        AddChild(new SymbolImage { Symbol = "Laurels", Color = Palette.BRASS.Light, Place = Place.At(Spot.CENTRE, 0, -200, 760, 760) });
        AddChild(new Seal
        {
            Kind = SealKind.SWORN, Symbol = "Medal", Radius = 190, Touchable = false,
            Place = Place.At(Spot.CENTRE, 0, -220),
        });

        var ticket = new Paper { Place = Place.At(Spot.CENTRE, 0, 310, 680, 300) };
        ticket.AddChild(new Caption
        {
            Text = Localization.Say(LocKey.BATTLE_PASS),
            Format = TextStyle.Display(104).In(Palette.PAPER_INK).Centred with { Wrap = true },
            Place = Place.Fill(44, 16, 44, 16),
        });
        // The tilt is set on the ticket itself, so its caption leans with it, while the button and
        // the stamp hang on the stage and aren't turned.
        AddChild(ticket).Transform.LocalEuler = new Vector3(0, 0, 6);
        AddChild(buyButton);
        AddChild(stamp);
    }

    /// <param name="price">Null if the player has already bought it.</param>
    public void Show(string? price)
    {
        title.Text = Localization.Say(price is null ? LocKey.UNLOCKED : LocKey.ACTIVATE);
        buyButton.Active = price is not null;
        // The button is hidden if the price is null, and the empty text only keeps null out of
        // Money.
        buyButton.Money = price ?? "";
        stamp.Active = price is null;
    }
}
