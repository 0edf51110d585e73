namespace EmberAndOath.Client;

/// <summary>The sheets that lie over the screens of every scene.</summary>
public sealed class UIManager : Singleton<UIManager>
{
    private const int MODALS = 100, OVERLAYS = 1000;

    public required Canvas modalUI;
    public required Canvas overlayUI;

    /// <summary>Builds what all screens share, for the start scene, which stays.</summary>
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

    /// <summary>Puts a modal in front of all that are open already.</summary>
    public static void PresentModal(UIModalViewController? modalViewController)
    {
        if (modalViewController == null)
            return;

        modalViewController.PrepareView();
        if (modalViewController.viewGo is not { IsDestroyed: false } viewGo || Instance is not { } manager)
            return;

        viewGo.Active = true;
        viewGo.SetParent(manager.modalUI.SceneObject);
        viewGo.SetAsLastSibling();
        modalViewController.Open();
    }
}
