namespace EmberAndOath.Client;

/// <summary>Passes the back key to the screen or overlay that was opened last.</summary>
public sealed class UIFocusController : Singleton<UIFocusController>
{
    private static readonly HashSet<string> MAIN_SCENES = ["Menu", "MenuOffline", "InGame", "CasualGame"];

    private readonly List<INavigatable> stack = [];

    public bool BackEnabled { get; set; } = true;

    /// <summary>Whether a modal is open.</summary>
    public bool HasModal => stack.Exists(static open => open is UIModalViewController);

    public void Push(INavigatable navigatable)
    {
        if (GetLastNavigatable() != navigatable)
            stack.Add(navigatable);
    }

    /// <summary>Moves an entry to the top, or adds it. For overlays that can be shown again while they are open.</summary>
    public void PushAnew(INavigatable navigatable)
    {
        Remove(navigatable);
        Push(navigatable);
    }

    /// <summary>Registers a screen that isn't a modal for the back key, until the lifetime ends. That is usually its <c>WhileOpen</c>.</summary>
    public void PushWhile(Lifetime lifetime, INavigatable navigatable)
    {
        PushAnew(navigatable);
        lifetime.AtEnd(() => Instance?.Remove(navigatable));
    }

    /// <summary>Removes the lowest entry of this object.</summary>
    public void Remove(INavigatable navigatable) => stack.Remove(navigatable);

    public INavigatable? GetLastNavigatable() => stack.Count > 0 ? stack[^1] : null;

    public bool Contains(INavigatable navigatable) => stack.Contains(navigatable);

    /// <summary>Whether the player is typing, so that keys must not be taken for shortcuts.</summary>
    public bool IsInputFieldFocused() => Pointers.Focused is { TakesText: true };

    /// <summary>Does the same as the back key. For close buttons.</summary>
    public void GoBack() => GetLastNavigatable()?.HandleNavigationBack();

    protected override void Awake()
    {
        base.Awake();
        Scenes.Loaded += ForgetOldScene;
    }

    protected override void Update()
    {
        if (!BackEnabled || !Pointers.Input.WasReleased(Key.ESCAPE))
            return;

        if (IsInputFieldFocused() && !HasModal)
            Pointers.Focus(null);   // on a page, the key only ends the typing
        else
            GoBack();
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= ForgetOldScene;
        base.OnDestroy();
    }

    private void ForgetOldScene(string scene)
    {
        if (MAIN_SCENES.Contains(scene))
            stack.Clear();
    }
}
