namespace EmberAndOath.Client;

/// <summary>A slot without a mission, with the reason, and with a button if the player can change that.</summary>
public sealed class EmptyMissionSlot : Widget
{
    public readonly Caption caption = new()
    {
        Format = TextStyle.Display(80).Centred with { Wrap = true }, Place = Place.Top(300, 110, 820, 110),
    };

    /// <param name="button">Null if the player can only wait.</param>
    public EmptyMissionSlot(string picture, LocKey? text, EmberButton? button)
    {
        Place = Place.Fill();
        caption.Text = text is { } key ? Localization.Say(key) : "";
        Children =
        [
            new MissionScroll { IsRolledUp = true },
            new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Radius = 96, Touchable = false, Place = Place.At(Spot.TOP, 0, -56) },
            new Image { Sprite = Artwork.Picture(picture), KeepsAspect = true, Touchable = false, Place = Place.At(Spot.TOP, 0, 330, 460, 460) },
            caption,
        ];
        if (button is not null)
            AddChild(button).Place = Place.Bottom(140, 110, 116, 110);
    }
}
