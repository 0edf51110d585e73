namespace EmberAndOath.Client;

/// <summary>The place of a mission that isn't there: why not, and what the player can do about it.</summary>
public sealed class SealedOrder : Widget
{
    public readonly Caption caption = new()
    {
        Format = TextStyle.Display(80).Centred with { Wrap = true }, Place = Place.Top(300, 110, 820, 110),
    };

    /// <param name="button">None where the player can only wait.</param>
    public SealedOrder(string picture, LocKey? text, EmberButton? button)
    {
        Place = Place.Fill();
        caption.Text = text is { } key ? Localization.Say(key) : "";
        Children =
        [
            new OrderScroll { IsRolledUp = true },
            new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Radius = 96, Touchable = false, Place = Place.At(Spot.TOP, 0, -56) },
            new Image { Sprite = Artwork.Picture(picture), KeepsAspect = true, Touchable = false, Place = Place.At(Spot.TOP, 0, 330, 460, 460) },
            caption,
        ];
        if (button is not null)
            AddChild(button).Place = Place.Bottom(140, 110, 116, 110);
    }
}
