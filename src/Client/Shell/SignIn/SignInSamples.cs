/*
 * Sets up the sign-in in its different states for the test stage. Show builds the layout around a
 * bare view without its controller, so no request is sent from the panel's buttons. The samples
 * then open a menu, fill in the form or put a modal over it.
 */
namespace EmberAndOath.Client;

internal static class SignInSamples
{
    private const string LONG_ADDRESS = "maximiliane.von.hohenzollern-sigmaringen@long.example";

    [Sample]
    public static void EveryWay(TestStage stage) => Show(_ => true);

    /// <summary>
    /// The filter matches none of the entries in WAYS, so only the guest button and a full-width
    /// new-game button remain.
    /// </summary>
    [Sample]
    public static void GuestsOnly(TestStage stage) => Show(platform => platform == SocialPlatform.GUEST);

    [Sample]
    public static void NewGame(TestStage stage) => Show(_ => true).newGameMenu.Show();

    [Sample]
    public static void Email(TestStage stage)
    {
        AuthenticatePanelView view = Show(_ => true);
        view.ShowEmail();
        view.authenticateEmailView.logInContentGo.emailInputField.Text = LONG_ADDRESS;
        view.authenticateEmailView.logInContentGo.passwordInputField.Text = "not shown";
    }

    [Sample]
    public static void ResetPassword(TestStage stage)
    {
        Email(stage);
        UIManager.PresentModal(Screens.Get<ResetPasswordViewController>());
    }

    [Sample]
    public static void LetterSentToLongAddress(TestStage stage)
    {
        Email(stage);
        AlertViewController.Instance.Tell(Localization.Say(LocKey.XSOLLA_CONFIRM_ACCOUNT, PlayerText.Quote(LONG_ADDRESS)));
    }

    private static AuthenticatePanelView Show(Func<SocialPlatform, bool> isOffered)
    {
        // The manager has to be built first, because the next steps add to its modalUI.
        UIManager.Build(Scenes.Active.Root);
        var view = new AuthenticatePanelView();
        UIManager.Instance.modalUI.AddChild(AuthenticateLayout.Build(view, isOffered));
        view.Show();
        return view;
    }
}
