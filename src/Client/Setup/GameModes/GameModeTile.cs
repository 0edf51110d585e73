/*
 * Shows a mode as a button with a picture, a title and, below it, either a description or the time
 * left to wait. The constructor builds both but hides the waiting time, so a new tile counts as
 * available until Wait is set.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for a game mode without trophies.</summary>
public sealed class GameModeTile : PanelButton
{
    public const float HEIGHT = 322;

    /// <summary>
    /// The picture ends at 56 + 280 = 336, so the texts begin 40 to the right of it.
    /// </summary>
    private const float TEXT_LEFT = 376;

    private readonly Image picture;
    private readonly Caption detail;
    private readonly SymbolPill waitLabel = new() { Symbol = "Hourglass", Place = Place.At(Spot.TOP_LEFT, TEXT_LEFT, 180), Active = false };

    public GameModeTile(LocKey title, LocKey description, string pictureName)
    {
        Bite = 36;
        Height = HEIGHT;
        Width = 0;
        Grow = 1;
        Children =
        [
            new LightRays { Color = Palette.BRASS.Bright.Fade(0.2f), Place = Place.At(Spot.LEFT, 46, 0, 300, 290) },
            picture = new Image
            {
                Sprite = Artwork.Picture(pictureName), KeepsAspect = true, Touchable = false, Place = Place.At(Spot.LEFT, 56, 0, 280, 280),
            },
            new Caption { Text = Localization.Say(title), Format = TextStyle.Display(80), Place = Place.Top(110, TEXT_LEFT, 56, 40) },
            detail = new Caption
            {
                Text = Localization.Say(description), Format = TextStyle.Body(48).In(Palette.TEXT_QUIET) with { Wrap = true },
                Place = Place.Top(120, TEXT_LEFT, 160, 40),
            },
            waitLabel,
        ];
    }

    /// <summary>The time until the mode is available again. Null if it is available.</summary>
    public string? Wait
    {
        set
        {
            // The description and the waiting time take up the same space, so exactly one of them
            // is active. Setting a new time again and again, as a countdown does, just replaces
            // the text.
            detail.Active = value == null;
            waitLabel.Active = value != null;
            waitLabel.Text = Localization.Prepare(value ?? "");
            picture.Greyness = value == null ? 0 : 1;
        }
    }
}
