using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The common layout of the screens before a match.</summary>
public static class PlayLayout
{
    public const float WIDTH = 3840;

    private const float LEAST_HEIGHT = 2160 - TitleBar.HEIGHT, SHARE = 0.45f;

    /// <summary>
    /// The area for the content of a screen. In the smallest window, it fills the room below the title. In a higher window, a part of the
    /// additional height goes to the margins.
    /// </summary>
    public static readonly Place Sheet = Place.Middle(WIDTH) with
    {
        AnchorMin = new Vector2(0.5f, (1 - SHARE) / 2),
        AnchorMax = new Vector2(0.5f, (1 + SHARE) / 2),
        SizeDelta = new Vector2(WIDTH, LEAST_HEIGHT * (1 - SHARE)),
    };

    /// <summary>The place of the button that leads to the next screen.</summary>
    public static readonly Place MainButton = Place.At(Spot.BOTTOM, 0, 126, 960, 250);

    public static FullScreen Build(PlayView view) => new(view, new Box
    {
        Place = Place.Fill(),
        Children = [view.content = new Box { Place = Place.Fill(0, TitleBar.HEIGHT, 0, 0) }, view.titleBar = new TitleBar()],
    });
}
