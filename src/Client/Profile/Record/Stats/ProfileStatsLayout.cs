/*
 * Builds the stats page and stores its widgets in the fields of ProfileStatsView, which must
 * happen before the view's Show methods run. A banner with the player's portrait, name, clan and
 * looks stands on the left, and a scrolling column of results fills the rest. Changeable gives a
 * widget its edit buttons, which raise the view's signals, and it lists the buttons in
 * localObjects so that the view can hide them in another player's profile.
 */
namespace EmberAndOath.Client;

public static class ProfileStatsLayout
{
    /// <summary>
    /// The results start where the banner ends, so both places use BANNER_WIDTH. LOOKS_HEIGHT is
    /// likewise shared by the row of looks and by the cloth that has to leave room for it.
    /// </summary>
    private const float BANNER_WIDTH = 1160, LOOKS_HEIGHT = 300, LOOK = 190;

    public static Page Build(ProfileStatsView view) => new(view)
    {
        Children =
        [
            new Well
            {
                Darkness = 0.3f, Place = Place.Left(BANNER_WIDTH),
                Children = [BuildCloth(view), BuildLooks(view), view.userTooltipButton = new DotsButton { Place = Place.At(Spot.TOP_RIGHT, 18, 24) }],
            },
            view.scrollRect = new ScrollList(BuildResults(view)) { Place = Place.Fill(BANNER_WIDTH + Panel.MARGIN, 0, -20, 0) },
        ],
    };

    private static SeatCloth BuildCloth(ProfileStatsView view) => view.colorView = new SeatCloth
    {
        Place = Place.Middle(900, 4, LOOKS_HEIGHT + 60),
        Children =
        [
            new SymbolImage { Symbol = "Laurels", Color = Palette.BRASS.Light.Fade(0.26f), Place = Place.At(Spot.CENTRE, 0, -250, 780, 780) },
            Changeable(view, view.OnChangeAvatar,
                view.avatarView = new AvatarHexagon { Size = 480, IsLarge = true, Place = Place.At(Spot.CENTRE, 0, -270) }, 20),
            Changeable(view, view.OnChangeAlias,
                view.usernameLabel = new Ribbon { IsOwn = true, Place = Place.At(Spot.CENTRE, 0, 110, 960, 144) }, 30),
            view.clanNameLabel = new EmberButton { Kind = ButtonKind.IRON, Symbol = "Clan", Place = Place.At(Spot.CENTRE, 0, 262, 720, 104) },
            view.leagueIcon = new Medal { Place = Place.At(Spot.BOTTOM, 0, 80, 210, 210) },
        ],
    };

    private static Row BuildLooks(ProfileStatsView view)
    {
        Box emotes = Look(view, LocKey.EMOTES, view.OnChangeEmotes, view.emotesPicture = Picture(EmoteType.ICON_SMILE.GetSprite()));
        // Emotes are hidden as a whole in another player's profile, whereas the colours and the
        // skin just lose their edit buttons. The emote picture is a fixed icon and doesn't follow
        // the player's choice.
        view.localObjects.Add(emotes);
        return new Row
        {
            Along = Align.CENTRE, Place = Place.Bottom(LOOKS_HEIGHT, 0, 24),
            Children =
            [
                Look(view, LocKey.COLOR_PRIMARY, view.OnChangePrimaryColor, view.primaryColorView = new ColorHexagon { Size = 170 }),
                Look(view, LocKey.COLOR_SECONDARY, view.OnChangeSecondaryColor, view.secondaryColorView = new ColorHexagon { Size = 170 }),
                Look(view, LocKey.PROFILE_SKIN, view.OnChangeSkin, view.selectedSkin = Picture(null)),
                emotes,
            ],
        };
    }

    private static Column BuildResults(ProfileStatsView view) => new()
    {
        Spacing = 70, Across = Align.STRETCH, Padding = new Edges(0, 0, 0, 30),
        Children =
        [
            (view.statsView = new ResultsView(LocKey.PROFILE_ALL_TIME)).column,
            (view.seasonStatsView = new ResultsView(LocKey.SEASON, view.seasonSelector = new Selector { Width = 860 })).column,
            view.legacyStatsView = new LegacyStatsView(),
        ],
    };

    /// <summary>
    /// The image takes no touches itself. The button that Changeable lays over it does.
    /// </summary>
    private static Image Picture(Sprite? sprite) => new() { Sprite = sprite, KeepsAspect = true, Touchable = false, Width = LOOK, Height = LOOK };

    /// <summary>
    /// Makes one tile of the row: a picture that can be changed, with its name below. Four tiles
    /// take 4 * 276 = 1104 of the banner's 1160, so a wider tile or a fifth one needs a wider
    /// banner.
    /// </summary>
    private static Box Look(ProfileStatsView view, LocKey name, Signal change, Widget picture)
    {
        // Replaces any place the picture had, and moves it off the centre to make room for the
        // caption.
        picture.Place = Place.At(Spot.CENTRE, 0, -40);
        var caption = new Caption
        {
            Text = Localization.Say(name), Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred with { Wrap = true, MinSize = 32 },
            Place = Place.Bottom(84, 8, 0, 8),
        };
        return new Box { Width = 276, Height = LOOKS_HEIGHT, Children = [Changeable(view, change, picture, -26, radius: 38), caption] };
    }

    /// <summary>Adds an edit button with which the owner of the profile changes the thing. A tap on the thing does the same.</summary>
    private static Widget Changeable(ProfileStatsView view, Signal change, Widget thing, float inset, float radius = 52)
    {
        var whole = new Button { Place = Place.Fill() };
        // The second offset is capped: an inset of 20 or 30 gives 10 - 14 = -4, while -26 gives
        // -40.
        var editButton = new EditButton { Radius = radius, Place = Place.At(Spot.TOP_RIGHT, inset, Math.Min(inset, 10) - 14) };
        // Both buttons are bound to the Signal object that the view holds during the build, so
        // handlers have to be added to that same object.
        whole.onClick += change.Invoke;
        editButton.onClick += change.Invoke;
        // Lists the two buttons and not the thing itself, which stays visible for every player.
        view.localObjects.AddRange(thing.AddChild(whole), thing.AddChild(editButton));
        return thing;
    }
}
