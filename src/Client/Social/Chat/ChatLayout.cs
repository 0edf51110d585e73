/*
 * Builds the widgets of the chat's window and hands those that change later to the fields of
 * ChatView. The left side holds the sections, the call strip and the buttons; on the right, the
 * panels for a channel, for support and for friends lie in the same place. The latter two start
 * inactive, so showing one of them also means hiding the channel's panel. Sections and Messages
 * are shared with later code that moves the lists when the strip or the notice appears.
 */
namespace EmberAndOath.Client;

internal static class ChatLayout
{
    /// <summary>
    /// The left column ends at 48 + 860 = 908, which leaves 72 before the right side. ABOVE_INPUT
    /// is 140 + 44 = 184.
    /// </summary>
    private const float LEFT = 48, COLUMN = 860, RIGHT_SIDE = 980, TOP = 104, INPUT = 140, ABOVE_INPUT = INPUT + 44, NOTICE = 120;
    private const float BUTTON = ChatSideButton.HEIGHT, GAP = 20;

    /// <summary>
    /// The well ends ABOVE_INPUT higher than the box with the panels, so the input lies below the
    /// dark area. view.frame is assigned after Content is complete, so the methods called here
    /// can't use it yet.
    /// </summary>
    public static ChatFrame Build(ChatView view) => view.frame = new(view, Place.Fill(RIGHT_SIDE, TOP, Panel.MARGIN, Panel.MARGIN + ABOVE_INPUT))
    {
        Content =
        [
            BuildLeftSide(view),
            new Box
            {
                Place = Place.Fill(RIGHT_SIDE, TOP, Panel.MARGIN, Panel.MARGIN),
                Children = [BuildChannel(view), BuildSupport(view), view.friendsRoom = new Box { Place = Place.Fill(), Active = false }],
            },
        ],
    };

    /// <summary>
    /// The bottom margin keeps two buttons and their gaps free. The negative right margin widens
    /// the list by its scroll bar, beyond the column.
    /// </summary>
    public static Place Sections(bool belowCall) =>
        Place.Fill(0, belowCall ? CallStrip.HEIGHT + GAP / 2 : 0, -ScrollList.BAR_WIDTH, 2 * (BUTTON + GAP));

    /// <summary>
    /// The notice covers 26 to 146 from the top, so the messages start at 120 + 2 * 20 = 160 below
    /// it, and at 6 without it.
    /// </summary>
    public static Place Messages(bool belowNotice) => Place.Fill(36, belowNotice ? NOTICE + 2 * GAP : 6, 22, ABOVE_INPUT + 6);

    /// <summary>
    /// Friends sits one button and a gap above support, which stops 164 short of the right edge to
    /// make room for the settings button.
    /// </summary>
    private static Box BuildLeftSide(ChatView view) => new()
    {
        Place = Place.Left(COLUMN, LEFT, 80, Panel.MARGIN),
        Children =
        [
            view.sections = new() { Place = Sections(belowCall: false), Fades = false },
            view.callStrip = new CallStrip { Place = Place.Top(CallStrip.HEIGHT), Active = false },
            view.friendsButton = new(LocKey.FRIENDS, "Friends", ChatAlerts.FRIENDS) { Place = Place.Bottom(BUTTON, 0, BUTTON + GAP) },
            view.supportButton = new(LocKey.CUSTOMER_SUPPORT, "Help", ChatAlerts.SUPPORT) { Place = Place.Bottom(BUTTON, 0, 0, 164) },
            view.settingsButton = new RoundButton { Symbol = "Settings", Place = Place.At(Spot.BOTTOM_RIGHT, 4, 14) },
        ],
    };

    /// <summary>
    /// The input starts at 164 to leave the corner to the microphone button.
    /// </summary>
    private static Box BuildChannel(ChatView view) => view.chatPanel = new()
    {
        Place = Place.Fill(),
        Children =
        [
            view.messages = new ChatMessagesListAdapter { Place = Messages(belowNotice: false) },
            BuildNotice(view),
            view.voiceChatButton = new RoundButton { Symbol = "Microphone", Place = Place.At(Spot.BOTTOM_LEFT, 4, 8) },
            view.input = new MessageInput { Place = Place.Bottom(INPUT, 164) },
        ],
    };

    /// <summary>
    /// Starts hidden, in step with the messages' first place; whoever shows it must also move them
    /// with Messages(belowNotice: true).
    /// </summary>
    private static Box BuildNotice(ChatView view) => view.nonFriendNotice = new()
    {
        Place = Place.Top(NOTICE, 36, GAP + 6, 36), Active = false,
        Children =
        [
            new Paper { Place = Place.Fill() },
            new SymbolImage { Symbol = "Warning", Color = Palette.WAX.Base, Place = Place.At(Spot.LEFT, 40, 0, 72, 72) },
            new Caption
            {
                Text = Localization.Say(LocKey.NON_FRIEND_MESSAGE_NOTICE), Format = TextStyle.BODY.In(Palette.PAPER_INK),
                LocalizesAlignment = true, Place = Place.Fill(140, 0, 140, 0),
            },
            view.closeNoticeButton = new RoundButton { Symbol = "Cross", Radius = 42, Place = Place.At(Spot.RIGHT, 28, -2) },
        ],
    };

    private static Box BuildSupport(ChatView view) => view.supportPanel = new()
    {
        Place = Place.Fill(), Active = false,
        Children =
        [
            view.supportList = new(ScrollList.Rows(gap: 0))
            {
                Empty = Localization.Say(LocKey.SUPPORT_DESCRIPTION), Fades = false, Place = Messages(belowNotice: false),
            },
            view.supportInput = new MessageInput { Place = Place.Bottom(INPUT) },
        ],
    };
}
