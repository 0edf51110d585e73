/*
 * Shows states of the start without running StartController: a download in progress, a failed
 * connection and a second copy of the game. Show builds the screen, opens its pieces and sets the
 * step and tip directly.
 */
namespace EmberAndOath.Client;

internal static class StartSamples
{
    [Sample]
    public static void Loading(TestStage stage) => Show(LoadingStep.DOWNLOADING_ASSETS, 6, 9, 64);

    [Sample]
    public static void WithoutConnection(TestStage stage)
    {
        Show(LoadingStep.CHECKING_VERSION);
        // The actions are null, so the buttons lead nowhere in the sample.
        AlertViewController.Instance.Show(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION,
            [AlertButton.Retry(null, true), new AlertButton(LocKey.HOME_PRACTICE, null, true, true)], backButtonCloses: false);
    }

    [Sample]
    public static void SecondCopy(TestStage stage) => StartScene.BuildForSecondCopy(Scenes.Active);

    private static void Show(LoadingStep step, params object[] args)
    {
        UIManager.Build(Scenes.Active.Root);
        StartView view = StartLayout.Build(Scenes.Active.Root);
        // StartLayout leaves the pieces hidden, so each must be opened; here they open together,
        // without the intro's waits.
        foreach (AnimController piece in new[] { view.backgroundAnimController, view.logoAnimController, view.progressBarAnimController })
            piece.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        view.ShowLoadingStep(step, args);

        LoadingTipView tip = LoadingTipLayout.Build(Scenes.Active.Root);
        tip.loadingTipLabel.Text = Localization.Say(LocKey.LOADING_TIP_1);
        tip.Show();
    }
}
