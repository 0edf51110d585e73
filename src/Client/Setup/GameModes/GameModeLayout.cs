/*
 * Builds the page on which a game mode is chosen and stores the widgets that change later in the
 * fields of GameModeView. The fast battle gets a wide stage on the left, the duel, the team battle
 * and the unlimited battle get a cloth each to its right, and the other modes get a row of tiles
 * along the bottom. The helpers set looks and places and let a cloth react to its lock. Clicks are
 * connected later by GameModeViewController, which relies on the fields being filled here.
 */
namespace EmberAndOath.Client;

internal static class GameModeLayout
{
    /// <summary>
    /// The stage ends at TOP + HIGH = 1456. A cloth starts 20 lower and is 20 shorter, so it ends
    /// at the same height.
    /// </summary>
    private const float HEIGHT = 2160 - TitleBar.HEIGHT, EDGE = 48, GAP = 40, TOP = 26, STAGE = 1600, HIGH = 1430;
    /// <summary>
    /// The stage ends at 48 + 1600 = 1648, which leaves 64 before the first cloth at 1712. Three
    /// cloths and two gaps then reach 1712 + 3 * 660 + 2 * 40 = 3772.
    /// </summary>
    private const float CLOTH = 660, CLOTHS_LEFT = 1712, ENTRY = 270, RIVAL = 236, SMALL_RIVAL = 184;

    /// <summary>
    /// The rod over the cloths is 3 * 660 + 2 * 40 + 72 = 2132 wide and begins 36 to the left of
    /// the first cloth, so it sticks out by 36 at both ends. A fourth cloth would need the factors
    /// 3 and 2 raised as well.
    /// </summary>
    public static Page Build(GameModeView view) => new(view)
    {
        Children =
        [
            new Box
            {
                Place = Place.Centre(PlayLayout.WIDTH, HEIGHT),
                Children =
                [
                    BuildFastBattle(view),
                    BuildCloth(0, LocKey.GAME_MODE_DUEL, StageTone.TEAL, "Mode_Duel", out view.duel,
                        Rival(-146, AvatarType.AVATAR_0, ColorType.BLUE), Rival(146, AvatarType.ATHENA, ColorType.RED)),
                    BuildCloth(1, LocKey.TEAM_BATTLE, StageTone.WAX, "Mode_Team", out view.teamBattle,
                        BuildTeamMates(view), BuildTeamOptions(view)),
                    BuildCloth(2, LocKey.GAME_SETTINGS_UNLIMITED_ROUNDS, StageTone.PLUM, "Mode_Unlimited", out view.unlimitedBattle,
                        Rival(-196, AvatarType.WOLF, ColorType.GREEN, SMALL_RIVAL), Rival(0, AvatarType.AVATAR_0, ColorType.BLUE, SMALL_RIVAL),
                        Rival(196, AvatarType.EAGLE, ColorType.RED, SMALL_RIVAL)),
                    new Rod { Place = Place.At(Spot.TOP_LEFT, CLOTHS_LEFT - 36, TOP - 10, 3 * CLOTH + 2 * GAP + 72, 54) },
                    BuildOtherWays(view),
                ],
            },
        ],
    };

    /// <summary>
    /// Nothing here listens to OnLockChanged, so a lock changes just the entry and leaves the stage
    /// in its colours, unlike a cloth from BuildCloth.
    /// </summary>
    private static Stage BuildFastBattle(GameModeView view) => new()
    {
        Tone = StageTone.EMBER, Place = Place.At(Spot.TOP_LEFT, EDGE, TOP, STAGE, HIGH),
        Children =
        [
            Picture("Manual_Blast", 0, 250, 760),
            Picture("Manual_Attacker", -420, 430, 600),
            Picture("Manual_Defender", 420, 430, 600),
            new Caption
            {
                Text = Localization.Say(LocKey.GAME_SETTINGS_FAST_MATCH), Format = TextStyle.Display(136).Outlined(8),
                LocalizesAlignment = true, Place = Place.Top(170, 72, 44, 290),
            },
            new Caption
            {
                Text = Localization.Say(LocKey.GAME_FREE_FOR_ALL), Format = TextStyle.LEAD.Outlined(5),
                LocalizesAlignment = true, Place = Place.Top(80, 76, 196, 290),
            },
            view.winOfDay = new DayWinSun { Touchable = true, Place = Place.At(Spot.TOP_RIGHT, 56, 52) },
            view.battle = new QueueEntry(new EmberButton { Text = Localization.Say(LocKey.PLAY), Glow = 110, Place = Place.Centre(960, 250) })
            {
                // The lock button fills this whole area, so the height of 270 has to hold its mark
                // of 160 and the text at the bottom, not just the play button of 250.
                Place = Place.At(Spot.BOTTOM, 0, 110, 960, ENTRY),
            },
            view.eventRibbon = new Ribbon
            {
                Place = Place.At(Spot.BOTTOM, 0, -56, 1360, 116),
                Children =
                [
                    new Row
                    {
                        // Name and time are centred as a pair, because the length of both texts
                        // changes with the event.
                        Place = Place.Fill(80, 0, 80, 0), Along = Align.CENTRE, Spacing = 36,
                        Children =
                        [
                            view.eventLabel = new Caption { Format = TextStyle.Display(58).Raised(3) },
                            view.eventTimeLabel = new Caption { Format = TextStyle.Body(46).Raised(3) },
                        ],
                    },
                ],
            },
        ],
    };

    // The picture is grey while the queue is locked.
    private static Pennant BuildCloth(int index, LocKey title, StageTone tone, string pictureName, out QueueEntry entry, params Widget[] more)
    {
        // Kept in a local so that the lock handler below can turn it grey.
        Image picture = Picture(pictureName, 0, 220, 520);
        var button = new EmberButton
        {
            Text = Localization.Say(LocKey.PLAY), Kind = ButtonKind.IRON, TextSize = 72, Place = Place.Centre(CLOTH - 140, 150),
        };
        // The index alone sets the column: index 1 puts the left edge at 1712 + 1 * (660 + 40) =
        // 2412.
        var cloth = new Pennant
        {
            Tone = tone, Place = Place.At(Spot.TOP_LEFT, CLOTHS_LEFT + index * (CLOTH + GAP), TOP + 20, CLOTH, HIGH - 20),
            Children =
            [
                new Caption
                {
                    Text = Localization.Say(title), Format = TextStyle.Display(92).Outlined(6).Centred with { Wrap = true },
                    Place = Place.Top(170, 50, 56, 50),
                },
                picture,
                .. more,
                entry = new QueueEntry(button) { Place = Place.Top(ENTRY, 40, 960, 40) },
            ],
        };
        // The handler captures the cloth, picture and tone of this call, so a cloth follows its
        // own entry only, and unlocking brings back the tone it was built with. It isn't called at
        // creation, which fits because an entry starts with a null Lock, that is, open.
        entry.OnLockChanged += isLocked => (cloth.Tone, picture.Greyness) = isLocked ? (StageTone.SOOT, 1) : (tone, 0);
        return cloth;
    }

    /// <summary>
    /// The two avatars share a box so that ShowTeamOptions can hide them in one step. The box
    /// covers the whole cloth and therefore isn't touchable.
    /// </summary>
    private static Widget BuildTeamMates(GameModeView view) => view.teamMates = new Box
    {
        Place = Place.Fill(),
        Touchable = false,
        Children = [Rival(-116, AvatarType.AVATAR_0, ColorType.BLUE), Rival(116, AvatarType.BEAR, ColorType.BLUE)],
    };

    /// <summary>
    /// Three buttons of 120 and two gaps of 30 make 420, exactly the height of the column, so
    /// another button needs more room. The column reaches from 770 to 1190 and overlaps the entry
    /// that begins at 960, which is why ShowTeamOptions shows either one or the other.
    /// </summary>
    private static Column BuildTeamOptions(GameModeView view)
    {
        // The column, its animation and the view have to share this one group: ShowTeamOptions
        // sets IsLeaving on it to hold back clicks on the buttons.
        Group group = view.teamBattleOptionsGroup = new Group();
        var options = new Column
        {
            Place = Place.Top(420, 70, 770, 70), Spacing = 30, Along = Align.END, Across = Align.STRETCH, Behaviours = [group],
            Children =
            [
                view.teamBattleWithRandomButton = Option(LocKey.PLAY_WITH_RANDOM_TEAMMATE),
                view.teamBattleWithFriendButton = Option(LocKey.PLAY_WITH_FRIEND),
                view.TeamBattleWithClanButton = Option(LocKey.PLAY_WITH_CLAN_TEAMMATE),
            ],
        };
        // Has to follow the creation of the column, because the animation is added to its scene
        // object and moves its transform.
        view.teamBattleOptionsAnimController = options.SceneObject.Add(Motion.PutDown(group, options.Transform));
        view.TeamBattleOptionsGo = options;
        return options;

        static EmberButton Option(LocKey text) => new() { Text = Localization.Say(text), Kind = ButtonKind.IRON, TextSize = 56, Height = 120 };
    }

    /// <summary>
    /// The tiles have no width of their own and grow equally, so one more tile makes the others
    /// narrower.
    /// </summary>
    private static Row BuildOtherWays(GameModeView view) => new()
    {
        Place = Place.Bottom(GameModeTile.HEIGHT, EDGE, EDGE, EDGE), Spacing = GAP,
        Children =
        [
            view.practiceButton = new GameModeTile(LocKey.HOME_PRACTICE, LocKey.GAME_MODE_PRACTICE_DESCRIPTION, "Mode_Practice"),
            view.friendlyButton = new GameModeTile(LocKey.HOME_FRIENDLY, LocKey.CREATE_OR_JOIN_FRIENDLY_MATCH, "Mode_Friends"),
            view.challengeButton = new GameModeTile(LocKey.CHALLENGES_TITLE, LocKey.CHALLENGE_STALINGRAD_TITLE, "Mode_Challenge"),
            view.casualGameButton = new GameModeTile(LocKey.CASUAL_GAME, LocKey.GAME_MODE_CASUAL_DESCRIPTION, "Mode_Skirmish"),
        ],
    };

    /// <summary>
    /// 798 is the height of the avatar's centre, so avatars of different sizes stand on one line:
    /// size 236 starts at 798 - 118 = 680, size 184 at 798 - 92 = 706.
    /// </summary>
    private static AvatarHexagon Rival(float x, AvatarType avatar, ColorType color, float size = RIVAL) =>
        new() { Size = size, Avatar = avatar, PlayerColor = color, Touchable = false, Place = Place.At(Spot.TOP, x, 798 - size / 2) };

    private static Image Picture(string name, float x, float top, float size) =>
        new() { Sprite = Artwork.Picture(name), KeepsAspect = true, Touchable = false, Place = Place.At(Spot.TOP, x, top, size, size) };
}
