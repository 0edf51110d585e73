/*
 * Shows one recommended game: its picture, title and description, with a button below them. The
 * tile itself doesn't react to the button; SettingsOtherGamesViewController attaches the action
 * and hides tiles without a link.
 */
namespace EmberAndOath.Client;

public sealed class OtherGameTile : Stage
{
    public readonly EmberButton viewButton = new()
    {
        Text = Localization.Say(LocKey.OTHER_GAMES_VIEW), Place = Place.At(Spot.BOTTOM, 0, 70, 680, 140),
    };

    public OtherGameTile(OtherGame game)
    {
        Tone = game.Tone;
        LightAt = new(0.5f, 0.3f);
        // Starting from no width, tiles with the same Grow get equal shares of the row, however
        // many there are.
        Width = 0;
        Grow = 1;
        Children =
        [
            new Image { Sprite = Artwork.Picture(game.Picture), KeepsAspect = true, Place = Place.At(Spot.TOP, 0, 60, 520, 520) },
            new Caption
            {
                Text = Localization.Say(game.Title), Format = TextStyle.SCREEN_TITLE.Centred.Outlined(7),
                Place = Place.Top(150, 60, 580, 60),
            },
            new Caption
            {
                Text = Localization.Say(game.Description), Format = TextStyle.PARAGRAPH.Centred.Outlined(4), Place = Place.Top(150, 60, 720, 60),
            },
            viewButton,
        ];
    }
}
