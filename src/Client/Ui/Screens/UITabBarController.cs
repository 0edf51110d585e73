namespace EmberAndOath.Client;

/// <summary>A group of tabs with a common sign that one of them is open.</summary>
public sealed class TabSection
{
    public List<UIViewController> viewControllers = [];
    public SceneObject? sectionSelected;
}

/// <summary>Shows one of several pages, which the player chooses by tabs.</summary>
public class UITabBarController : UIViewController
{
    /// <summary>The buttons, in the order of <see cref="viewControllers"/>.</summary>
    public List<SceneObject> tabs = [];

    public List<UIViewController> viewControllers = [];

    /// <summary>
    /// The sign of each tab that it is open: a toggle, an object with the animations "in" and "out", or one that is just
    /// activated.
    /// </summary>
    public List<SceneObject> tabIconsSelected = [];

    public List<TabSection> sections = [];

    protected UIViewController? currentViewController;
    protected bool closingCurrentTab;

    private UIViewController? nextViewController;
    private bool isClosing;
    private Action? afterClose;

    public int DefaultTabIndex { get; set; }

    internal UIViewController? OpenTab => currentViewController;

    public override void Open() => Open(viewControllers[DefaultTabIndex]);

    public void Open(int tabIndex)
    {
        if (viewControllers[tabIndex] != currentViewController)
            Open(viewControllers[tabIndex]);
    }

    public void Open(UIViewController viewController)
    {
        if (closingCurrentTab)
            return;

        viewGo?.Active = true;
        OnTabChanging(viewControllers.IndexOf(viewController));
        if (currentViewController == null)
        {
            OpenFirst(viewController);
            return;
        }

        closingCurrentTab = true;
        SetTabEnabled(viewControllers.IndexOf(currentViewController), enabled: false, immediate: false);
        SetSectionEnabled(currentViewController, enabled: false, immediate: false);
        SetTabEnabled(viewControllers.IndexOf(viewController), enabled: true, immediate: false);
        SetSectionEnabled(viewController, enabled: true, immediate: false);
        nextViewController = viewController;
        currentViewController.Close(OnTabClosed);
    }

    public override void Close(Action? OnFinish)
    {
        afterClose += OnFinish;
        isClosing = true;
        if (closingCurrentTab)
            return;   // OnTabClosed closes the bar as well

        if (currentViewController == null)
        {
            FinishClosing();
            return;
        }

        closingCurrentTab = true;
        currentViewController.Close(OnTabClosed);
    }

    public override bool IsOpen() => currentViewController != null && currentViewController.IsOpen();

    public bool IsTabOpen(int tabIndex) => currentViewController == null
        ? tabIndex == DefaultTabIndex
        : viewControllers.IndexOf(currentViewController) == tabIndex;

    public bool IsTabOpen(UIViewController viewController) => currentViewController == viewController;

    public SceneObject GetTab(int index) => tabs[index];

    /// <summary>Uses toggles as tabs, in the order of <see cref="viewControllers"/>.</summary>
    public void UseTabs(IEnumerable<Toggle> toggles)
    {
        foreach (Toggle toggle in toggles)
        {
            int index = tabs.Count;
            tabs.Add(toggle.SceneObject);
            tabIconsSelected.Add(toggle.SceneObject);
            toggle.onValueChanged += isOn =>
            {
                if (!isOn)
                    return;

                Choose(index);
                // While another tab is closing, the click is ignored. Then the toggles must show the tab that really opens.
                if ((closingCurrentTab ? nextViewController : currentViewController) is { } shown)
                    SetTabEnabled(viewControllers.IndexOf(shown), enabled: true, immediate: true);
            };
        }
    }

    public void SetTabEnabled(int tabIndex, bool enabled, bool immediate) => Show(tabIconsSelected[tabIndex], enabled, immediate);

    public void SetSectionEnabled(UIViewController viewController, bool enabled, bool immediate)
    {
        if (sections.Find(section => section.viewControllers.Contains(viewController)) is { sectionSelected: { } sign })
            Show(sign, enabled, immediate);
    }

    /// <summary>Called when the player has tapped a tab.</summary>
    protected virtual void Choose(int tabIndex) => Open(tabIndex);

    /// <summary>Called before the present tab closes and the new one opens.</summary>
    protected virtual void OnTabChanging(int tabIndex) { }

    private static void Show(SceneObject sign, bool enabled, bool immediate)
    {
        string key = enabled ? AnimConstants.OpenKey : AnimConstants.CloseKey;
        if (sign.Get<Toggle>() is { } toggle)
            toggle.SetSilently(enabled);
        else if (sign.Get<AnimController>() is not { } animController)
            sign.Active = enabled;
        else if (immediate)
            animController.PlayAnimationImmediate(key);
        else
            animController.PlayAnimation(key, null, animationFromCurrentState: true, disableOnFinish: false);
    }

    private void OpenFirst(UIViewController viewController)
    {
        viewController.Open();
        currentViewController = viewController;
        int open = viewControllers.IndexOf(viewController);
        for (int i = 0; i < tabIconsSelected.Count; i++)
        {
            SetTabEnabled(i, i == open, immediate: true);
            SetSectionEnabled(viewControllers[i], i == open, immediate: true);
        }

        // The other tabs of the same section have switched its sign off.
        SetSectionEnabled(viewController, enabled: true, immediate: true);
    }

    private void OnTabClosed()
    {
        closingCurrentTab = false;
        if (isClosing)
        {
            FinishClosing();
            return;
        }

        nextViewController!.Open();
        currentViewController = nextViewController;
    }

    private void FinishClosing()
    {
        isClosing = false;
        currentViewController = null;
        viewGo?.Active = false;
        Action? finish = afterClose;
        afterClose = null;
        base.Close(finish);
    }
}
