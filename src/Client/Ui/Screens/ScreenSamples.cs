/*
 * Sets up example screens on a test stage, one for each method marked as a sample. A sample calls
 * Prepare first, which builds the UI manager and a backdrop, and then shows its screens. Screen
 * controllers made here are attached to the stage by the Open helper; the others come from their
 * Instance or are looked up in the scene. Some samples also let time pass or click, to reach a
 * later state.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Small examples of screens: modals, pages under tabs, and overlays.</summary>
internal static class ScreenSamples
{
    [Sample]
    public static void Modal(TestStage stage)
    {
        Prepare(stage);
        Open(stage, new GreetingViewController()).Show("Maximiliane von Hohenfels");
    }

    [Sample]
    public static void NestedModals(TestStage stage)
    {
        Prepare(stage);
        GreetingViewController first = Open(stage, new GreetingViewController());
        first.Show("Aldric");
        GreetingViewController second = Open(stage, new GreetingViewController());
        second.Show("Mirova");
        // Each Show has already presented its own modal through the UIManager before the first
        // controller is told to present the second.
        first.Present(second);
    }

    [Sample]
    public static void Alert(TestStage stage)
    {
        Prepare(stage);
        // The buttons have no action of their own and only close the alert; the last argument lets
        // the back key close it too.
        AlertViewController.Instance.Show(LONG_TEXT, [AlertButton.No(null, true), AlertButton.Yes(null, true)], true);
    }

    [Sample]
    public static void AlertWithThreeAnswers(TestStage stage)
    {
        Prepare(stage);
        AlertViewController.Instance.Show(LocKey.DO_YOU_WANT_TO_QUIT_GAME,
            [AlertButton.Retry(null, true), AlertButton.Ok(null, true), AlertButton.Cancel(null, true)], true);
    }

    [Sample]
    public static void Messages(TestStage stage)
    {
        Prepare(stage);
        ToastViewController.Instance.Show(LocKey.WARN_FORCED_ALLIANCE);
        SpinnerViewController.Instance.Show();
        // This spinner is separate from the one that the controller shows, so waiting and error
        // can be seen at once.
        var spinner = stage.Add(new Spinner { Place = Place.At(Spot.BOTTOM, 0, 300, 1200, 500) });
        spinner.ShowError(LocKey.NO_CLAN, null);
    }

    [Sample]
    public static void Balloons(TestStage stage)
    {
        Prepare(stage);
        foreach (TooltipSide side in Enum.GetValues<TooltipSide>())
        {
            // Lays the buttons out in three columns by enum value: value 4 gives column 1, row 1,
            // and so the offset (0, 20) from the centre. LEFT is forced into the right-hand
            // column, where its balloon has room on the left.
            int column = side == TooltipSide.LEFT ? 2 : (int)side % 3, row = (int)side / 3;
            EmberButton button = stage.Add(new EmberButton
            {
                Text = Localization.Prepare(side.ToString()), Width = 460,
                Place = Place.At(Spot.CENTRE, -1240 + column * 1240, -620 + row * 640),
            });
            UIBalloonHelpViewController help = Open(stage, new UIBalloonHelpViewController());
            help.Display(LONG_TEXT, button.Rect, side, Vector2.Zero, 0, 700, false, null);
        }
    }

    [Sample]
    public static void SkinInABalloon(TestStage stage)
    {
        Prepare(stage);
        // The services are in the scene before the map preview is built and the balloon is asked
        // for a skin instead of a text.
        Scenes.Add(new SceneObject("Services", new EventsManager(), new SoundController()));
        MapPreview.Build(Scenes.Active.Root, new CameraImage());
        EmberButton button = stage.Add(new EmberButton
        {
            Text = Localization.Say(LocKey.CONTINUE), Width = 460, Place = Place.At(Spot.CENTRE, 0, 600),
        });
        // FindFirst gives null if the scene holds no such controller, and the exclamation mark
        // checks nothing, so the controller must exist by now.
        Scenes.FindFirst<UIBalloonHelpViewController>()!.Display(SkinType.COUNTRYBALL, button.Rect, TooltipSide.TOP, Vector2.Zero,
            dismissWithTap: true, onClose: null);
        stage.StepSeconds(0.6);
    }

    [Sample]
    public static void Captain(TestStage stage)
    {
        Prepare(stage);
        // Made first, as the cutout and the pointing hand both take their position from it.
        EmberButton button = stage.Add(new EmberButton
        {
            Text = Localization.Say(LocKey.CONTINUE), Width = 640, Height = 168, Place = Place.At(Spot.CENTRE, 300, -200),
        });
        CutoutViewController cutout = Scenes.FindFirst<CutoutViewController>()!;
        cutout.Show();
        // The cutout is 120 wider and 122 higher than the button, which leaves a rim of about 60
        // on each side if it is centred.
        cutout.AnimateCutout(button.Rect, new Vector2(760, 290));
        CaptainViewController captain = Scenes.FindFirst<CaptainViewController>()!;
        captain.ShowCaptain(LONG_TEXT, new Vector2(400, -457), true, false, true);
        captain.ConfigureProgressBar("Troops");
        captain.UpdateProgressBar(2, 5);
        Scenes.FindFirst<HandIndicatorViewController>()!
            .PointFingerOn(button.SceneObject, HandDirection.RIGHT, Vector2.Zero, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true);
    }

    [Sample]
    public static void General(TestStage stage)
    {
        Prepare(stage);
        Scenes.FindFirst<GeneralViewController>()!.ShowStages(LONG_TEXT, 2, true);
    }

    [Sample]
    public static void TabsWithALongList(TestStage stage)
    {
        Prepare(stage);
        var bar = new UITabBarController();
        string[] symbols = ["Attack", "Cards", "Clan", "Events"];
        foreach (string symbol in symbols)
            bar.viewControllers.Add(Open(stage, new RankingViewController(symbol) { Room = stage.Root }));
        // Built from the same array as the controllers, so an index means the same page in both
        // lists.
        BarTab[] tabs = [.. symbols.Select(symbol => new BarTab { Text = Localization.Prepare(symbol), Symbol = symbol })];
        bar.UseTabs(tabs);
        // The widget gets the very tabs that the controller uses, so a click on one of them
        // reaches the controller.
        stage.Add(new TabBar { Tabs = tabs });
        // The helper only attaches the bar; the second Open is the controller's own, and comes
        // after the pages and tabs are set.
        Open(stage, bar).Open();
        stage.StepSeconds(1);
        // Index 2 is "Clan", so the sample ends with a change of tab after the bar has been open
        // for a second.
        stage.Click(tabs[2]);
    }

    [Sample]
    public static void Stack(TestStage stage)
    {
        Prepare(stage);
        UINavigationController stack = Open(stage, new UINavigationController());
        stack.Push(Open(stage, new RankingViewController("Clan") { Room = stage.Root }));
        // Pushed last, so "Trophy" is on top, and the back button pops it before "Clan".
        stack.Push(Open(stage, new RankingViewController("Trophy") { Room = stage.Root }));
        TitleBar title = stage.Add(new TitleBar { Text = Localization.Say(LocKey.FRIENDS) });
        title.backButton.onClick += () => stack.Pop(null);
    }

    [Sample]
    public static void TroopsAndAvatars(TestStage stage)
    {
        Prepare(stage);
        SkinType[] skins = [SkinType.DEFAULT, SkinType.RETRO, SkinType.COUNTRYBALL, SkinType.ROMAN];
        for (int row = 0; row < skins.Length; row++)
        {
            // Troop ids start at 1 and include the plane, so the first picture is at x = 420.
            // Steps of 320 leave gaps of 40 between pictures of 280.
            for (int troop = 1; troop <= TroopImageView.PLANE_TROOP_ID; troop++)
                stage.Add(new TroopImageViewInitializer
                {
                    troopId = troop, Place = Place.At(Spot.TOP_LEFT, 100 + troop * 320, 100 + row * 320, 280, 280),
                }).ShowSkin(skins[row], "CB_DE");
        }

        AvatarType[] avatars = [AvatarType.AVATAR_3, AvatarType.CHRISTMAS, AvatarType.RETRO, AvatarType.ZOMBIE];
        for (int i = 0; i < avatars.Length; i++)
            stage.Add(new AvatarView
            {
                supportsAnimation = true, Avatar = avatars[i], Place = Place.At(Spot.TOP_LEFT, 2300, 100 + i * 320, 280, 280),
            });

        ColorType[] colors = [ColorType.RED, ColorType.MAFIA, ColorType.WINTER, ColorType.BLUE];
        for (int i = 0; i < colors.Length; i++)
        {
            Image image = stage.Add(new Image { Place = Place.At(Spot.TOP_LEFT, 2800, 100 + i * 320, 480, 280) });
            // The view sits on the image's own scene object and must know the image before
            // Initialize gives it a colour.
            image.SceneObject.Add(new ColorView { colorImage = image }).Initialize(colors[i]);
        }
    }

    /// <summary>
    /// Must run before anything is shown, as modals are presented through the UIManager. The
    /// backdrop is added before the sample's own widgets so that it lies behind them.
    /// </summary>
    private static void Prepare(TestStage stage)
    {
        UIManager.Build(Scenes.Active.Root);
        stage.Add(new Backdrop());
    }

    /// <summary>
    /// Attaches the controller under the stage's root, in an object named after its type, without
    /// showing it. It returns the same controller with its exact type, so that a call such as Show
    /// can follow directly.
    /// </summary>
    private static T Open<T>(TestStage stage, T controller) where T : Component
    {
        stage.Root.AddChild(new SceneObject(typeof(T).Name, controller));
        return controller;
    }

    /// <summary>
    /// Looked up at each use instead of being stored, so a sample gets the text as it is when it
    /// runs.
    /// </summary>
    private static string LONG_TEXT => Localization.Say(LocKey.TUTORIAL_EXPLAIN_AIR_STRIKE);
}
