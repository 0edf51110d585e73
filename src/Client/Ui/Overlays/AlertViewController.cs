using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Shows messages and questions in front of everything else. A new one replaces the old one. If something depends on the old one's
/// answer, it comes back afterwards.
/// </summary>
public sealed class AlertViewController : Singleton<AlertViewController>, INavigatable
{
    /// <summary>The last one is on the screen.</summary>
    private readonly List<Alert> alerts = [];

    private AlertView view = null!;

    public Alert Show(LocKey contentKey, AlertButton[] alertButtons, bool backButtonCloses) =>
        Show(Localization.Say(contentKey), alertButtons, backButtonCloses);

    /// <summary>The text must be prepared for display.</summary>
    public Alert Show(string contentText, AlertButton[] alertButtons, bool backButtonCloses)
    {
        if (alerts is [.., { IsAwaited: false } message])
            Forget(message);

        var alert = new Alert(contentText, alertButtons, backButtonCloses);
        foreach (AlertButton button in alertButtons.Where(static button => button.closeAlert))
        {
            Action? callback = button.callback;
            button.callback = () =>
            {
                Close(alert);
                callback?.Invoke();
            };
        }

        alerts.Add(alert);
        ShowLast();
        return alert;
    }

    /// <summary>Shows a message with an "OK" button.</summary>
    public Alert Tell(LocKey message, Action? then = null) => Tell(Localization.Say(message), then);

    /// <inheritdoc cref="Tell(LocKey, Action)"/>
    public Alert Tell(string text, Action? then = null) => Show(text, [AlertButton.Ok(then, closeAlert: true)], backButtonCloses: false);

    /// <summary>Asks a question with "Yes" and "No". If "No" does something, the back key doesn't answer it.</summary>
    public Alert Ask(LocKey question, Action yes, Action? no = null, bool backButtonCloses = false) =>
        Ask(Localization.Say(question), yes, no, backButtonCloses);

    public Alert Ask(string question, Action yes, Action? no = null, bool backButtonCloses = false) =>
        Show(question, [AlertButton.No(no, closeAlert: true), AlertButton.Yes(yes, closeAlert: true)], backButtonCloses);

    /// <summary>
    /// Shows why there is no connection. Once the game is connected again, it closes the message and calls <paramref name="goOn"/>.
    /// </summary>
    public void ShowUntilConnected(string contentText, Action? goOn, params AlertButton[] alertButtons)
    {
        Alert alert = Show(contentText, alertButtons, backButtonCloses: false);
        StartRoutine(GoOnWhenConnected());

        IEnumerator GoOnWhenConnected()
        {
            yield return Wait.Until(() => alert.IsDone || ConnectionManager.Instance.IsConnected);
            if (alert.IsDone)
                yield break;

            Close(alert);
            goOn?.Invoke();
        }
    }

    /// <summary>Closes the alert on the screen.</summary>
    public void Close()
    {
        if (alerts is [.., var shown])
            Close(shown);
    }

    /// <summary>Takes back an alert, whether it is on the screen or waits to come back. No button's callback runs.</summary>
    public void Close(Alert? alert)
    {
        if (alert is null or { IsDone: true })
            return;

        bool wasShown = alerts[^1] == alert;
        Forget(alert);
        if (wasShown)
        {
            UIFocusController.Instance?.Remove(this);
            view.Hide(ShowLast);
        }
    }

    public bool IsOpen() => view.SceneObject.ActiveInHierarchy;

    public void HandleNavigationBack()
    {
        if (alerts is not [.., var shown])
            return;

        if (shown.BackButtonCloses)
            Close(shown);
        else
            shown.WayOut?.callback?.Invoke();
    }

    protected override void Awake()
    {
        base.Awake();
        view = AlertLayout.Build(UIManager.Instance.overlayUI.SceneObject);
    }

    protected override void Start()
    {
        CustomInputModule.Instance?.alwaysInteractableObjects.Add(view.buttons.SceneObject);
        WhileAlive.Listen(Scenes.Unloaded, CloseAll);
        WhileAlive.Listen(Scenes.Loaded, CloseAll);
    }

    // Whoever waits for an answer is gone with the old scene.
    private void CloseAll()
    {
        alerts.SkipLast(1).ToList().ForEach(Forget);
        Close();
    }

    private void Forget(Alert alert)
    {
        alert.IsDone = true;
        alerts.Remove(alert);
    }

    private void ShowLast()
    {
        if (alerts is not [.., var alert])
            return;

        view.content.Text = alert.Text;
        view.buttonsPool.Set(alert.Buttons, sortItems: false);
        foreach (AlertButtonItem item in view.buttonsPool.GetActiveItems())
            item.IsOnlyOne = alert.Buttons.Length == 1;
        view.Show();
        UIFocusController.Instance?.PushAnew(this);
    }
}
