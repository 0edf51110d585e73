namespace EmberAndOath.Client;

/// <summary>The canvases in front of the screens of all scenes.</summary>
public sealed class UIManager : Singleton<UIManager>
{
    private const int MODALS = 100, OVERLAYS = 1000;

    public required Canvas modalUI;
    public required Canvas overlayUI;

    /// <summary>Builds the canvases and overlays that all scenes share, as a part of the start scene.</summary>
    public static void Build(SceneObject root)
    {
        root.AddChild(new SceneObject("Focus", new ScreenResolutionAdapter(), new UIFocusController(), new CustomInputModule()));
        root.AddChild(new SceneObject("Screens", new UIManager
        {
            modalUI = root.AddChild(new Canvas("Modals", MODALS)),
            overlayUI = root.AddChild(new Canvas("Overlays", OVERLAYS)),
        }));
        root.AddChild(new SceneObject("Messages", new SpinnerViewController(), new AlertViewController(), new ToastViewController()));
        root.AddChild(new SceneObject("Banners",
            new MissionCompleteNotificationController(), new AchievementUnlockedNotificationController(), new DebugTimeView()));
        root.AddChild(new SceneObject("Help", new UIBalloonHelpViewController(), new CaptainViewController(), new GeneralViewController(),
            new CutoutViewController(), new HandIndicatorViewController(), new TooltipViewController()));
    }

    /// <summary>Opens a modal in front of all others.</summary>
    public static void PresentModal(UIModalViewController? modalViewController)
    {
        // A late answer of the server may open a screen of the scene before this one.
        if (modalViewController is null or { IsDestroyed: true })
            return;

        modalViewController.PrepareView();
        if (modalViewController.viewGo is not { IsDestroyed: false } viewGo || Instance is not { } manager)
            return;

        UIBalloonHelpViewController.Instance?.Hide();   // it points at what is covered now, and would lie over the modal
        viewGo.Active = true;
        viewGo.SetParent(manager.modalUI.SceneObject);
        viewGo.SetAsLastSibling();
        modalViewController.Open();
    }
}
