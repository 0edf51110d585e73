/*
 * Shows two credential forms in the same place, one to log in and one to register, with tabs to
 * switch between them. Show makes exactly one of them active, and a tab selection goes through it
 * too. What the player submits or presses is only passed on through the signals, so whoever
 * listens does the work.
 */
namespace EmberAndOath.Client;

public enum AuthenticateEmailViewState { REGISTER = 0, LOG_IN = 1, RESET_PASSWORD = 2 }

/// <summary>The form to log in or register with an e-mail address and a password. The service checks both, not this form.</summary>
public sealed class AuthenticateEmailView : Widget
{
    public const float HEIGHT = 1400;

    public Signal<string, string> OnLogIn = new(), OnRegister = new();
    public Signal OnResetPassword = new(), OnNavigationBack = new();

    public readonly CredentialsForm logInContentGo, registerContentGo;

    /// <summary>
    /// The order matters: the constructor and Show both take index 0 for logging in and 1 for
    /// registering.
    /// </summary>
    private readonly TabRow tabs = new((LocKey.LOGIN, null), (LocKey.REGISTER, null)) { Place = Place.Top(140) };
    private readonly EmberButton resetButton;

    /// <summary>
    /// Neither form is hidden here, so Show has to be called before the view appears.
    /// AuthenticatePanelView.ShowEmail does so.
    /// </summary>
    public AuthenticateEmailView()
    {
        EmberButton backButtonGO;
        Height = HEIGHT;
        Children =
        [
            tabs,
            logInContentGo = new CredentialsForm(LocKey.LOGIN) { Place = Place.Top(CredentialsForm.HEIGHT, top: 220) },
            registerContentGo = new CredentialsForm(LocKey.REGISTER) { Place = Place.Top(CredentialsForm.HEIGHT, top: 220) },
            new Divider { Place = Place.Bottom(3, bottom: 410) },
            resetButton = BuildButton(LocKey.RESET_PASSWORD, "Key", Place.Bottom(150, bottom: 190)),
            backButtonGO = BuildButton(LocKey.BACK, "Left", Place.Bottom(150)),
        ];
        tabs.OnSelected += tab => Show(tab == 0 ? AuthenticateEmailViewState.LOG_IN : AuthenticateEmailViewState.REGISTER);
        logInContentGo.OnSubmit += (email, password) => OnLogIn.Invoke(email, password);
        registerContentGo.OnSubmit += (email, password) => OnRegister.Invoke(email, password);
        resetButton.onClick += () => OnResetPassword.Invoke();
        backButtonGO.onClick += () => OnNavigationBack.Invoke();
    }

    public void Show(AuthenticateEmailViewState state)
    {
        if (state == AuthenticateEmailViewState.RESET_PASSWORD)
            return;   // ResetPasswordViewController shows that in a modal of its own

        // The reset button goes with the log-in form, since a new account has no password to
        // reset.
        bool isLogIn = state == AuthenticateEmailViewState.LOG_IN;
        tabs.Selected = isLogIn ? 0 : 1;
        logInContentGo.Active = isLogIn;
        resetButton.Active = isLogIn;
        registerContentGo.Active = !isLogIn;
    }

    private static EmberButton BuildButton(LocKey text, string symbol, Place place) =>
        new() { Text = Localization.Say(text), Symbol = symbol, HasSymbolAtEdge = true, Kind = ButtonKind.IRON, Place = place };
}
