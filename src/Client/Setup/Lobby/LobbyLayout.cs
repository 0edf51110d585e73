/*
 * Builds the page of either lobby in two stages. Each public Build first creates the widgets that
 * only its view has and stores them in the view's fields, while its arguments are evaluated. The
 * private Build then sets them between the rules and the start button, which it creates and stores
 * too.
 */
namespace EmberAndOath.Client;

/// <summary>The layout of both lobbies: the rules at the left, the seats beside them, and the start button below.</summary>
public static class LobbyLayout
{
    public const float SEATS_WIDTH = 2672;
    private const float SEATS_X = 1068, CHAT_RADIUS = 84;

    public static readonly Place Seats = Place.Left(SEATS_WIDTH, SEATS_X, 94, 512);

    public static Page Build(OfflineLobbyView view) => Build(view, view.seats = new(view.Forward));

    /// <summary>
    /// The caption keeps 168, the width of the chat button, free at both ends of the seats: it runs
    /// from 1236 to 3572, where the button begins. Its centre, 2404, is thus that of the seats and
    /// of the start button.
    /// </summary>
    public static Page Build(OnlineLobbyView view) => Build(view,
        view.seats = new(view.Forward),
        view.waitingLabel = new Caption
        {
            Format = TextStyle.Display(84).Centred.Outlined(6),
            Place = Place.At(Spot.BOTTOM_LEFT, SEATS_X + 2 * CHAT_RADIUS, 176, SEATS_WIDTH - 4 * CHAT_RADIUS, 150),
        },
        view.chatButton = new ChatButton
        {
            Radius = CHAT_RADIUS, Place = Place.At(Spot.BOTTOM_LEFT, SEATS_X + SEATS_WIDTH - 2 * CHAT_RADIUS, 166),
        });

    private static Page Build(LobbyView view, params Widget[] own) => new(view)
    {
        Children =
        [
            new Box
            {
                Place = PlayLayout.Sheet,
                Children =
                [
                    view.info = new LobbyInfoView { Place = Place.Left(LobbyInfoView.WIDTH, 48, 12, 48) },
                    .. own,
                    view.startButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.START), TextSize = 150, Glow = 110,
                        Place = Place.At(Spot.BOTTOM_LEFT, SEATS_X + (SEATS_WIDTH - 960) / 2, 126, 960, 250),
                    },
                ],
            },
        ],
    };
}
