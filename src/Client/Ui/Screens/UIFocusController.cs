namespace EmberAndOath.Client;

/// <summary>Takes the back key to whatever opened last.</summary>
public sealed class UIFocusController : Singleton<UIFocusController>
{
    private static readonly HashSet<string> MAIN_SCENES = ["Menu", "MenuOffline", "InGame", "CasualGame"];

    private readonly List<INavigatable> stack = [];

    public bool BackEnabled { get; set; } = true;

    /// <summary>Whether a modal lies over the screen of the scene.</summary>
    public bool HasModal => stack.Exists(static open => open is UIModalViewController);

    public void Push(INavigatable navigatable)
    {
        if (GetLastNavigatable() != navigatable)
            stack.Add(navigatable);
    }

    /// <summary>For what can be shown again while it is open: it comes to the top and leaves no entry further down.</summary>
    public void PushAnew(INavigatable navigatable)
    {
        Remove(navigatable);
        Push(navigatable);
    }

    /// <summary>For a screen that isn't a modal: it hears of the back key until its lifetime ends, which is usually <c>WhileOpen</c>.</summary>
    public void PushWhile(Lifetime lifetime, INavigatable navigatable)
    {
        PushAnew(navigatable);
        lifetime.AtEnd(() => Instance?.Remove(navigatable));
    }

    /// <summary>Takes out its lowest entry.</summary>
    public void Remove(INavigatable navigatable) => stack.Remove(navigatable);

    public INavigatable? GetLastNavigatable() => stack.Count > 0 ? stack[^1] : null;

    public bool Contains(INavigatable navigatable) => stack.Contains(navigatable);

    /// <summary>Whether keys go into a text now and mean nothing else.</summary>
    public bool IsInputFieldFocused() => Pointers.Focused is { TakesText: true };

    /// <summary>What the back key does, for buttons that close.</summary>
    public void GoBack() => GetLastNavigatable()?.HandleNavigationBack();

    protected override void Awake()
    {
        base.Awake();
        Scenes.Loaded += ForgetOldScene;
    }

    protected override void Update()
    {
        if (BackEnabled && Pointers.Input.WasReleased(Key.ESCAPE))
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
