/*
 * Lays out the search for players beside a poster that invites new ones. Build assigns the fields
 * while it creates the widgets, so they are null until it has run. AddFriendViewController then
 * connects the input and the button, and fills in the results and the reward.
 */
namespace EmberAndOath.Client;

public sealed class AddFriendView : View
{
    /// <summary>
    /// The poster's width and the input's height also set the space for the rest: the input ends
    /// 1180 + 48 = 1228 from the right, and the results start 124 + 28 = 152 from the top.
    /// </summary>
    private const float POSTER = 1180, FIELD = 124;

    public TextField aliasInput = null!;
    /// <summary>
    /// Build sets no text for an empty list, because it depends on the search: blank without input,
    /// a message when nobody was found.
    /// </summary>
    public PooledList<AddFriendItem, UserInfo> results = null!;
    public Label rewardLabel = null!;
    public EmberButton sendLinkButton = null!;

    public static Page Build(AddFriendView view) => new(view)
    {
        Children =
        [
            view.aliasInput = new TextField
            {
                Placeholder = Localization.Say(LocKey.SEARCH_BY_NAME_OR_CODE), Symbol = "Search", MaxLength = 40,
                Place = Place.Top(FIELD, right: POSTER + 48),
            },
            view.results = new(ScrollList.Rows(gap: 12)) { Fades = false, Place = Place.Fill(0, FIELD + 28, POSTER + 12, 0) },
            BuildPoster(view),
        ],
    };

    /// <summary>
    /// Assigns rewardLabel and sendLinkButton as well. The label has no text until the controller
    /// opens.
    /// </summary>
    private static Stage BuildPoster(AddFriendView view) => new()
    {
        Tone = StageTone.TEAL, Place = Place.Right(POSTER),
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.INVITE_FRIEND_DESCRIPTION),
                Format = TextStyle.Display(100).Centred.Outlined(7) with { Wrap = true }, Place = Place.Top(260, 90, 60, 90),
            },
            new PrizePicture { Kind = PrizeKind.DIAMONDS, Size = 740, Place = Place.At(Spot.CENTRE, 0, -120) },
            new Ribbon
            {
                Place = Place.At(Spot.CENTRE, 0, 170, 520, 150),
                Children = [view.rewardLabel = new Label { Format = TextStyle.Display(104).Centred.Raised(4), Place = Place.Fill() }],
            },
            new Caption
            {
                Text = Localization.Say(LocKey.INVITE_FRIEND_DETAIL), Format = TextStyle.PARAGRAPH.Centred.Raised(3),
                Place = Place.Bottom(150, 110, 270, 110),
            },
            view.sendLinkButton = new EmberButton
            {
                Text = Localization.Say(LocKey.SEND_LINK), Symbol = "Link", TextSize = 80, Glow = 70,
                Place = Place.At(Spot.BOTTOM, 0, 80, 800, 168),
            },
        ],
    };
}
