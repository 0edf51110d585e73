using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows a message or question in front of everything else. A new one replaces the old one.</summary>
public sealed class AlertViewController : Singleton<AlertViewController>, INavigatable
{
    private AlertView view = null!;
    private bool backButtonCloses;
    private Routine? waitingForConnection;

    public void Show(LocKey contentKey, AlertButton[] alertButtons, bool backButtonCloses) =>
        Show(Localization.Say(contentKey), alertButtons, backButtonCloses);

    /// <summary>The text must be prepared for display.</summary>
    public void Show(string contentText, AlertButton[] alertButtons, bool backButtonCloses)
    {
        waitingForConnection?.Stop();
        view.content.Text = contentText;
        foreach (AlertButton button in alertButtons)
        {
            if (button.closeAlert)
                CloseBefore(button);
        }

        view.buttonsPool.Set(alertButtons, sortItems: false);
        view.Show();
        UIFocusController.Instance?.PushAnew(this);
        this.backButtonCloses = backButtonCloses;
    }

    /// <summary>Shows a message that only its "OK" button closes, not the back key.</summary>
    public void Tell(LocKey message, Action? then = null) => Tell(Localization.Say(message), then);

    /// <inheritdoc cref="Tell(LocKey, Action)"/>
    public void Tell(string text, Action? then = null) => Show(text, [AlertButton.Ok(then, closeAlert: true)], backButtonCloses: false);

    /// <summary>Asks a question with "Yes" and "No". Usually the back key doesn't close it.</summary>
    public void Ask(LocKey question, Action yes, Action? no = null, bool backButtonCloses = false) =>
        Ask(Localization.Say(question), yes, no, backButtonCloses);

    public void Ask(string question, Action yes, Action? no = null, bool backButtonCloses = false) =>
        Show(question, [AlertButton.No(no, closeAlert: true), AlertButton.Yes(yes, closeAlert: true)], backButtonCloses);

    /// <summary>
    /// Shows a message about a lost connection. Once the game is connected again, it closes the message and calls
    /// <paramref name="goOn"/>.
    /// </summary>
    public void ShowUntilConnected(string contentText, Action goOn, params AlertButton[] alertButtons)
    {
        Show(contentText, alertButtons, backButtonCloses: false);
        waitingForConnection = StartRoutine(GoOnWhenConnected());

        IEnumerator GoOnWhenConnected()
        {
            yield return Wait.Until(() => ConnectionManager.Instance.IsConnected);
            Close();
            goOn();
        }
    }

    /// <summary>Closes a message, unless another one has replaced it.</summary>
    public void Withdraw(string contentText)
    {
        if (IsOpen() && view.content.Text == contentText)
            Close();
    }

    public void Close()
    {
        waitingForConnection?.Stop();
        view.Hide(null);
        UIFocusController.Instance?.Remove(this);
    }

    public bool IsOpen() => view.SceneObject.ActiveInHierarchy;

    public void HandleNavigationBack()
    {
        if (backButtonCloses)
            Close();
    }

    protected override void Awake()
    {
        base.Awake();
        view = AlertLayout.Build(UIManager.Instance.overlayUI.SceneObject);
    }

    protected override void Start()
    {
        CustomInputModule.Instance?.alwaysInteractableObjects.Add(view.buttons.SceneObject);
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= OnSceneLoaded;
        base.OnDestroy();
    }

    private void OnSceneLoaded(string scene)
    {
        if (IsOpen())
            Close();
    }

    private void CloseBefore(AlertButton button)
    {
        Action? callback = button.callback;
        button.callback = () =>
        {
            Close();
            callback?.Invoke();
        };
    }
}
