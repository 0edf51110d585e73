/*
 * Sets up typical screens on a test stage. Each sample first calls Prepare, which builds the UI
 * services and a backdrop, and then either adds its own controller through Open or uses one that
 * the services provide. GreetingView and GreetingViewController at the end form a minimal modal:
 * the controller builds the view in Awake, and Show fills and presents it.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Screens as they are built everywhere, small enough to copy: a modal, pages under tabs, and what lies over them.</summary>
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
        // Both modals are already filled and presented on their own; this call additionally ties
        // the second to the first.
        first.Present(second);
    }

    [Sample]
    public static void Alert(TestStage stage)
    {
        Prepare(stage);
        // The answers have no callback and only close the alert. The last argument lets the back
        // key close it too.
        AlertViewController.Instance.Show(LocKey.DO_YOU_WANT_TO_QUIT_GAME, [AlertButton.No(null, true), AlertButton.Yes(null, true)], true);
    }

    [Sample]
    public static void AlertWithThreeAnswers(TestStage stage)
    {
        Prepare(stage);
        AlertViewController.Instance.Show(LocKey.SUDDEN_DEATH_DESCRIPTION, [AlertButton.Retry(null, true), AlertButton.Ok(null, true), AlertButton.Cancel(null, true)], true);
    }

    [Sample]
    public static void Messages(TestStage stage)
    {
        Prepare(stage);
        ToastViewController.Instance.Show(LocKey.WARN_FORCED_ALLIANCE);
        SpinnerViewController.Instance.Show();
        var spinner = stage.Add(new Spinner { Place = Place.At(Spot.BOTTOM, 0, 300, 1200, 500) });
        spinner.ShowError(LocKey.NO_CLAN, null);
    }

    [Sample]
    public static void Balloons(TestStage stage)
    {
        Prepare(stage);
        foreach (TooltipSide side in Enum.GetValues<TooltipSide>())
        {
            // Lays the eight sides out in rows of three. LEFT is 7, so it gets column 1 and row 2,
            // which places its button at 0, 500.
            int column = (int)side % 3, row = (int)side / 3;
            EmberButton button = stage.Add(new EmberButton { Text = side.ToString(), Width = 460, Place = Place.At(Spot.CENTRE, -1240 + column * 1240, -600 + row * 550) });
            // A controller keeps a single target and balloon, so showing all sides at once takes
            // one controller per side.
            UIBalloonHelpViewController help = Open(stage, new UIBalloonHelpViewController());
            // The 0 starts no timer, so the balloon stays; 700 limits the width, so a longer text
            // wraps.
            help.Display(Localization.Prepare(Localization.LocalizeKey(LocKey.CANNOT_SABOTAGE_ALLY)), button.Rect, side, Vector2.Zero, 0, 700, false, null);
        }
    }

    [Sample]
    public static void Captain(TestStage stage)
    {
        Prepare(stage);
        EmberButton button = stage.Add(new EmberButton { Text = Text(LocKey.CONTINUE), Width = 640, Height = 168, Place = Place.At(Spot.CENTRE, 300, -200) });
        CutoutViewController cutout = Scenes.FindFirst<CutoutViewController>()!;
        cutout.Show();
        // The opening is larger than the button, 760 by 290 against 640 by 168, which leaves a
        // margin around it.
        cutout.AnimateCutout(button.Rect, new Vector2(760, 290));
        CaptainViewController captain = Scenes.FindFirst<CaptainViewController>()!;
        captain.ShowCaptain(Text(LocKey.SUDDEN_DEATH_DESCRIPTION), new Vector2(460, -457), true, false, true);
        // The bar is set up before it is given its progress of 2 out of 5.
        captain.ConfigureProgressBar("Troops");
        captain.UpdateProgressBar(2, 5);
        Scenes.FindFirst<HandIndicatorViewController>()!
            .PointFingerOn(button.SceneObject, HandDirection.RIGHT, Vector2.Zero, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true);
    }

    [Sample]
    public static void General(TestStage stage)
    {
        Prepare(stage);
        Scenes.FindFirst<GeneralViewController>()!.ShowStages(Text(LocKey.SUDDEN_DEATH_DESCRIPTION), 2, true);
    }

    /// <summary>
    /// Must come first in a sample: the controllers are looked up through Instance or FindFirst,
    /// and GreetingViewController needs the modal layer of UIManager when it awakes.
    /// </summary>
    private static void Prepare(TestStage stage)
    {
        UIManager.Build(Scenes.Active.Root);
        stage.Add(new Backdrop());
    }

    /// <summary>
    /// Puts the controller on a scene object named after its type. Callers use it straight away, so
    /// its Awake must have run by the time this returns, as Show relies on the view built there.
    /// </summary>
    private static T Open<T>(TestStage stage, T controller) where T : Component
    {
        stage.Root.AddChild(new SceneObject(typeof(T).Name, controller));
        return controller;
    }

    private static string Text(LocKey key) => Localization.Prepare(Localization.LocalizeKey(key));
}

internal sealed class GreetingView : View
{
    public Label nameLabel = null!;
    public EmberButton closeButton = null!;

    /// <summary>
    /// The fields are assigned inside the initializer, so label and button are both laid out by the
    /// modal and reachable through the view.
    /// </summary>
    public static GreetingView Build(SceneObject parent)
    {
        var view = new GreetingView();
        parent.AddChild(new Modal(view)
        {
            Title = Localization.Prepare(Localization.LocalizeKey(LocKey.FRIENDS)),
            Content =
            [
                view.nameLabel = new Label { Format = TextStyle.PANEL_TITLE.Centred },
                view.closeButton = new EmberButton { Text = Localization.Prepare(Localization.LocalizeKey(LocKey.OK)), Width = 640 },
            ],
        });
        return view;
    }
}

internal sealed class GreetingViewController : UIModalViewController
{
    private GreetingView view = null!;

    /// <summary>
    /// The name is set before the modal is presented, so it doesn't appear with an empty or earlier
    /// one. Calling it again replaces the name.
    /// </summary>
    public void Show(string name)
    {
        view.nameLabel.Text = name;
        UIManager.PresentModal(this);
    }

    protected override void Awake()
    {
        base.Awake();
        view = GreetingView.Build(UIManager.Instance.modalUI.SceneObject);
        // The base class handles opening and closing, and gets the object and the animations to
        // work with through these two fields.
        viewGo = view.SceneObject;
        animController = view.animController;
        view.closeButton.onClick += () => Close(null);
    }
}
