/*
 * Builds the sign-in screen: artwork on the left, and on the right a panel with the ways to sign
 * in or the e-mail form. Build creates the widgets and stores in the view those that it must reach
 * later, so the view's fields are null until Build has run. The offered platforms decide which
 * buttons exist and how wide they are. Presses go to the view's signals or its menus, and no
 * request is sent from here.
 */
namespace EmberAndOath.Client;

internal static class AuthenticateLayout
{
    /// <summary>
    /// The atlas is large and only needed here, so <see cref="StartController"/> loads it just before the sign-in opens.
    /// </summary>
    public const string ATLAS = "sign_in";

    private const float WIDTH = 3840, HEIGHT = 2160, CLASH = 2500;
    /// <summary>
    /// INSIDE is the width left between the margins: 1200 - 2 * 88 = 1024.
    /// </summary>
    private const float PANEL = 1200, MARGIN = 88, INSIDE = PANEL - 2 * MARGIN, GAP = 40;

    /// <summary>
    /// The buttons and menu entries appear in this order.
    /// </summary>
    private static readonly Way[] WAYS =
    [
        new(SocialPlatform.XSOLLA, "Message", LocKey.CONTINUE_WITH_EMAIL, LocKey.SIGN_IN_EMAIL),
        new(SocialPlatform.GOOGLE_PLAY, "Gamepad", LocKey.CONTINUE_WITH_GOOGLE_PLAY, LocKey.SIGN_IN_GOOGLE_PLAY),
        new(SocialPlatform.APPLE, "Phone", LocKey.CONTINUE_WITH_APPLE, LocKey.SIGN_IN_APPLE),
        new(SocialPlatform.FACEBOOK, "Friends", LocKey.CONTINUE_WITH_FACEBOOK, LocKey.SIGN_IN_FACEBOOK),
    ];

    /// <summary>
    /// Kept out of WAYS because guests can play wherever the game runs: isOffered is never asked
    /// about them, and their button is always built.
    /// </summary>
    private static readonly Way GUEST = new(SocialPlatform.GUEST, "User", LocKey.CONTINUE_AS_GUEST, LocKey.SIGN_IN_GUEST);

    public static FullScreen Build(AuthenticatePanelView view, Func<SocialPlatform, bool> isOffered)
    {
        var ground = new ModalPanel { Emblem = "Flame", Place = Place.Fill() };
        // Takes the background out of the column's stacking, so that it fills the panel behind the
        // content instead of taking a row of its own.
        ground.Sizing.IsFree = true;
        return new FullScreen(view, new Box
        {
            Place = Place.Centre(WIDTH, HEIGHT),
            Children =
            [
                BuildClash(),
                new Column
                {
                    Place = Place.At(Spot.RIGHT, 96, 55, PANEL, 0), FitsHeight = true,
                    Padding = new Edges(MARGIN, 210, MARGIN, 112), Across = Align.STRETCH,
                    Children =
                    [
                        ground,
                        view.mobileLoginSubPanel = BuildWays(view, [.. WAYS.Where(way => isOffered(way.Platform))]),
                        view.authenticateEmailView = new AuthenticateEmailView { Active = false },
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// The sparks are switched off when the processor draws the screen.
    /// </summary>
    private static Box BuildClash() => new()
    {
        Place = Place.Left(CLASH),
        Children =
        [
            new LightRays { Color = Palette.EMBER.Bright.Fade(0.13f), Place = Place.At(Spot.CENTRE, 0, 380, 3400, 3400) },
            new Sparks { Active = !Screen.IsDrawnByProcessor, Place = Place.Fill() },
            new Logo { Size = 590, Place = Place.At(Spot.TOP, 0, 100) },
            new Image
            {
                Sprite = Artwork.Find(ResourcesController.BACKGROUND_ASSETS, ATLAS, "Clash"),
                Touchable = false, KeepsAspect = true, Place = Place.Bottom(1460, bottom: 20),
            },
        ],
    };

    /// <summary>
    /// Stacks the guest button, one button for each offered way, and the smaller log-in and
    /// new-game buttons. An empty list hides its group: with e-mail alone, the e-mail button stays
    /// while the question about an account disappears.
    /// </summary>
    private static Column BuildWays(AuthenticatePanelView view, Way[] ways)
    {
        var guest = new EmberButton { Text = Localization.Say(GUEST.Continue), Height = 220, TextSize = 96, Glow = 90 };
        guest.onClick += () => view.OnContinue.Invoke(SocialPlatform.GUEST);
        // E-mail is left out of the two menus because their choices end in WayIn.Of, which throws
        // for XSOLLA. Its button opens the form instead.
        Way[] platforms = [.. ways.Where(way => way.Platform != SocialPlatform.XSOLLA)];
        return new Column
        {
            Spacing = 80, Across = Align.STRETCH,
            Children =
            [
                guest,
                new Column
                {
                    Spacing = GAP, Across = Align.STRETCH, Active = ways.Length > 0,
                    Children = ways.Select(way => BuildButton(way.Continue, way.Symbol,
                        way.Platform == SocialPlatform.XSOLLA ? view.ShowEmail : () => view.OnContinue.Invoke(way.Platform))),
                },
                new Row
                {
                    Spacing = 36, Across = Align.CENTRE, Height = 60, Active = platforms.Length > 0,
                    Children =
                    [
                        new Divider { Grow = 1 },
                        new Caption { Text = Localization.Say(LocKey.DO_YOU_HAVE_ACCOUNT), Format = TextStyle.Body(54).In(Palette.TEXT_QUIET) },
                        new Divider { Grow = 1 },
                    ],
                },
                BuildMenus(view, platforms),
            ],
        };
    }

    /// <summary>
    /// Guests appear only in the new-game menu. Without platforms there is nothing to log in with,
    /// so that button is hidden and its menu has no entries.
    /// </summary>
    private static Box BuildMenus(AuthenticatePanelView view, Way[] platforms)
    {
        view.logInMenu = new WayMenuView();
        view.newGameMenu = new WayMenuView();

        // Two buttons share the row at (1024 - 40) / 2 = 492 each. A single one takes all 1024.
        float width = platforms.Length > 0 ? (INSIDE - GAP) / 2 : INSIDE;
        EmberButton logIn = BuildMenuButton(LocKey.LOGIN, view.logInMenu, Place.Left(width));
        logIn.Active = platforms.Length > 0;
        return new Box
        {
            Height = 168,
            Children =
            [
                logIn,
                BuildMenuButton(LocKey.NEW_GAME, view.newGameMenu, Place.Right(width)),
                BuildMenu(view.logInMenu, platforms, Spot.BOTTOM_LEFT),
                BuildMenu(view.newGameMenu, [.. platforms, GUEST], Spot.BOTTOM_RIGHT),
            ],
        };
    }

    private static EmberButton BuildMenuButton(LocKey text, WayMenuView menu, Place place)
    {
        var button = new EmberButton { Text = Localization.Say(text), Symbol = "Up", Kind = ButtonKind.IRON, TextSize = 60, Place = place };
        button.onClick += menu.Show;
        return button;
    }

    /// <summary>
    /// Both menus open above their buttons, each aligned to its own corner of the row.
    /// </summary>
    private static Page BuildMenu(WayMenuView menu, Way[] ways, Spot corner)
    {
        // An invisible button behind the entries closes the menu on a press anywhere else. The
        // menu sits in a small box away from the middle of the screen, so the button is three
        // times the design size, 11520 by 6480, to reach every edge.
        var elsewhere = new Button { Place = Place.Centre(3 * WIDTH, 3 * HEIGHT) };
        elsewhere.onClick += () => menu.Hide(null);
        var paper = new Paper { Touchable = true, Place = Place.Fill() };
        paper.Sizing.IsFree = true;
        return new Page(menu)
        {
            Children =
            [
                elsewhere,
                new Column
                {
                    Place = Place.At(corner, -24, 196, 760, 0), FitsHeight = true, Padding = new Edges(GAP), Spacing = 30, Across = Align.STRETCH,
                    Children = [paper, .. ways.Select(way => BuildButton(way.Name, way.Symbol, () => menu.Choose(way.Platform)))],
                },
            ],
        };
    }

    private static EmberButton BuildButton(LocKey text, string symbol, Action pressed)
    {
        var button = new EmberButton
        {
            Text = Localization.Say(text), Symbol = symbol, HasSymbolAtEdge = true, TextSize = 56, Kind = ButtonKind.IRON, Height = 150,
        };
        button.onClick += pressed;
        return button;
    }

    /// <summary>
    /// Continue labels the large buttons in the panel, and Name the entries of the menus.
    /// </summary>
    private sealed record Way(SocialPlatform Platform, string Symbol, LocKey Continue, LocKey Name);
}
