using System.Numerics;

namespace EmberAndOath.Playthrough;

/// <summary>Closes the pop-ups that the menu shows to an arriving player.</summary>
internal static class MenuHand
{
    private const double PAUSE = 0.4;
    private const int MOST_PRESSES = 150;

    private static readonly LocKey[] WAYS_ON = [LocKey.CLAIM, LocKey.CONTINUE, LocKey.NOTIFICATION_DISMISS, LocKey.OK, LocKey.CLOSE];

    /// <summary>Waits for the menu and closes its pop-ups, claiming their rewards, until the home page is free.</summary>
    public static MenuViewController ReachHome(this LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        game.PassPopUpsUntil(() =>
            MenuViewController.Current is { startFlowDone: true } menu && ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), menu));
        return MenuViewController.Current!;
    }

    public static void PassPopUpsUntil<TView>(this LiveGame game) where TView : View => game.PassPopUpsUntil(() => Scenes.FindFirst<TView>() != null);

    public static void PassPopUpsUntil(this LiveGame game, Func<bool> isThere)
    {
        for (int presses = 0; presses < MOST_PRESSES; presses++)
        {
            game.StepSeconds(PAUSE);
            game.StepUntil(() => !SpinnerViewController.Instance.IsOpen);
            if (isThere())
                return;

            if (UIFocusController.Instance.GetLastNavigatable() is UIModalViewController { viewGo: { } popUp })
                Answer(game, popUp, isOddTry: presses % 2 == 1);
        }

        throw new TimeoutException("The menu's pop-ups don't end");
    }

    // Presses the pop-up's button if it has one. Otherwise it alternates between the back key and a tap, which opens chests.
    private static void Answer(LiveGame game, SceneObject popUp, bool isOddTry)
    {
        string[] texts = [.. WAYS_ON.Select(key => Localization.Say(key))];
        if (popUp.GetAllBelow<EmberButton>().Find(button => texts.Contains(button.Text) && button.CanBeUsed) is { } wayOn)
            wayOn.Submit();
        else if (isOddTry)
            game.Click(new Vector2(Screen.Width / 2f, Screen.Height * 0.02f));
        else
            UIFocusController.Instance.GoBack();
    }
}
