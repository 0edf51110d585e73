/*
 * Builds the page of friendly matches: the list in a panel on the left, and on the right a pennant
 * that invites the player to create a match. The list and the button are stored in the view, which
 * connects their events in Awake.
 */
namespace EmberAndOath.Client;

public static class CustomMatchListLayout
{
    /// <summary>
    /// The pennant's width and its distance from the right edge; rod and button are derived from
    /// both. The rod is 1020 wide and projects 30 on each side, and the button is 880 wide and
    /// stays 40 inside.
    /// </summary>
    private const float CLOTH = 960, EDGE = 80;

    public static Page Build(CustomMatchListView view) => new(view)
    {
        Children =
        [
            new Box
            {
                Place = PlayLayout.Sheet,
                Children =
                [
                    new Panel
                    {
                        Bite = 54, Place = Place.Left(2640, 48, 12, 48),
                        Children = [BuildList(view)],
                    },
                    BuildInvitation(),
                    new Rod { Place = Place.At(Spot.TOP_RIGHT, EDGE - 30, 12, CLOTH + 60, 54) },
                    view.createButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.CREATE), TextSize = 150, Glow = 110,
                        Place = Place.At(Spot.BOTTOM_RIGHT, EDGE + 40, 110, CLOTH - 80, 250),
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Besides returning the list for the panel, this stores it in the view, where the controller
    /// fills it.
    /// </summary>
    private static Widget BuildList(CustomMatchListView view) =>
        view.matches = new() { Empty = Localization.Say(LocKey.NO_CUSTOM_MATCHES), EmptySymbol = "Attack", Place = Place.Fill(48, 40, 28, 20) };

    /// <summary>
    /// The picture ends 480 above the bottom and the caption reaches from 230 to 460, so the space
    /// below stays free for the button that Build places over it.
    /// </summary>
    private static Pennant BuildInvitation() => new()
    {
        Tone = StageTone.WAX, Place = Place.Right(CLOTH, EDGE, 40, 460),
        Children =
        [
            new Image { Sprite = Artwork.Picture("Lobby_Create"), KeepsAspect = true, Touchable = false, Place = Place.Fill(70, 90, 70, 480) },
            new Caption
            {
                Text = Localization.Say(LocKey.CREATE_CUSTOM_MATCH_PANEL_HEADER),
                Format = TextStyle.Display(96).Outlined(6).Centred with { Wrap = true },
                Place = Place.Bottom(230, 70, 230, 70),
            },
        ],
    };
}
