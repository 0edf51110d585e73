namespace EmberAndOath.Client;

/// <summary>
/// Shown in a list while its content is loading. After an error it shows a message and a retry button, and tries again by itself when a lost
/// connection has come back.
/// </summary>
public sealed class Spinner : Widget
{
    private readonly BusyFlames spinnerGo;
    private readonly Column errorGo;
    private readonly Caption errorLabel;
    private readonly EmberButton retryButton;
    private Action? retryCallback;

    public Spinner()
    {
        spinnerGo = AddChild(new BusyFlames { Place = Place.At(Spot.CENTRE) });
        errorGo = AddChild(new Column
        {
            Place = Place.Fill(), Along = Align.CENTRE, Spacing = 40,
            Children =
            [
                errorLabel = new Caption { Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred with { Wrap = true } },
                retryButton = new EmberButton { Kind = ButtonKind.IRON, Width = 480 },
            ],
        });
        retryButton.onClick += ButtonClick_Retry;
        Place = Place.Fill();
        Active = false;
    }

    public void Show() => Show(hasError: false);

    public void ShowError(LocKey errorKey, Action? retryCallback) =>
        ShowError(Localization.Say(errorKey), retryCallback);

    public void ShowError(string errorText, Action? retryCallback)
    {
        this.retryCallback = retryCallback;
        errorLabel.Text = errorText;
        retryButton.Active = retryCallback is not null;
        retryButton.Text = Localization.Say(LocKey.RETRY);   // each time, as the language may have changed
        Show(hasError: true);
    }

    public void Hide() => Active = false;

    public void ButtonClick_Retry() => retryCallback?.Invoke();

    protected override void OnEnable()
    {
        if (ConnectionManager.HasInstance)
            WhileEnabled.Listen(ConnectionManager.Instance.connectionReadyEvent, RetryAfterError);
    }

    private void RetryAfterError()
    {
        if (errorGo.Active)
            ButtonClick_Retry();
    }

    private void Show(bool hasError)
    {
        Active = true;
        spinnerGo.Active = !hasError;
        errorGo.Active = hasError;
    }
}
