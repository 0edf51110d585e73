/*
 * Runs as one routine in which each pop-up is awaited before the next is checked, so the order of
 * the lines is the order on the screen. Once shows a pop-up at most one time, WhileDue repeats it
 * as long as it is due, and ShowOnePromotion lets at most one offer through. At the end, the
 * onboarding continues and the feature buttons are updated.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows the pop-ups of the home page, one after the other, when a player comes to it.</summary>
internal sealed class HomeFlow(HomeViewController home)
{
    private static EconomyInfo Economy => InformationController.Instance.UserInfo.economyInfo;

    private MenuViewController Menu => home.menuViewController;

    public IEnumerator Run()
    {
        yield return Wait.While(GeneralViewController.Instance.IsVisible);

        RateMeViewController rating = Screens.Get<RateMeViewController>();
        if (rating.ShouldShowNative())
            rating.ShowNativeRateMe();

        yield return Once<AskForNotificationController>();
        yield return Once<PatchNotesViewController>();
        yield return WhileDue<NewsViewController>();
        yield return WhileDue<GenericNotificationViewController>();
        yield return WhileDue<PenaltyNotificationViewController>();
        yield return ShowOnePromotion();
        yield return Once<SeasonStartViewController>();
        // Set before the next line, so that the screen is already in this mode when it is checked
        // and shown.
        Screens.Get<LinkAccountViewController>().LinkMode = LinkMode.LINK_ACCOUNT;
        yield return Once<LinkAccountViewController>();
        yield return Once<PcVersionPopUpViewController>();
        // During the menu tour the whole routine ends here, without continuing the onboarding or
        // updating the feature buttons.
        if (InformationController.Instance.UserInfo.accountInfo.Onboarding == OnboardingKind.MENU_TOUR)
            yield break;

        UserOnboardingController onboarding = Screens.Get<UserOnboardingController>();
        onboarding.ContinueUserOnboarding();
        yield return Wait.While(() => onboarding.Refreshing);
        home.UpdateFeatureButtons();
    }

    // All promotions are checked, even after one was shown, since the checks log why a promotion isn't due.
    private IEnumerator ShowOnePromotion()
    {
        bool wasShown = false;
        // This counts through the enum, so its order decides which promotion wins, and each value
        // between these two is included.
        for (MenuPopUp promotion = MenuPopUp.STARTER_BUNDLE; promotion <= MenuPopUp.DAILY_REWARDS; promotion++)
        {
            // IsDue has to stay on the left, because the operator skips its right side once the
            // left is true.
            if (!Menu.popUps.IsDue(promotion) || wasShown)
                continue;

            wasShown = true;
            // For a paid bundle, the pop-up only hands out the contents. A new offer would sell the same looks again.
            if (BundleOf(promotion) is { } bundle && Economy.FindUnclaimed(bundle) is null)
                Menu.EnableBundle(bundle);
            yield return Menu.popUps.Show(promotion, home);
        }
    }

    /// <summary>
    /// Null stands for a promotion without a bundle, such as the daily rewards, for which nothing
    /// is enabled.
    /// </summary>
    private static StoreProductType? BundleOf(MenuPopUp promotion) => promotion switch
    {
        MenuPopUp.STARTER_BUNDLE => StoreProductType.BUNDLE_STARTER,
        MenuPopUp.BASIC_BUNDLE => StoreProductType.BUNDLE_BASIC,
        MenuPopUp.STARTER_BUNDLE_2 => StoreProductType.BUNDLE_STARTER_2,
        MenuPopUp.UNLOCK_CARD_BUNDLE => Economy.GetUnlockCardBundleProductType(),
        _ => null,
    };

    private IEnumerator Once<T>() where T : UIModalViewController, IHomePopUp, new()
    {
        if (Screens.Get<T>().ShouldShow())
            yield return home.PresentAndWait(Screens.Get<T>());
    }

    /// <summary>
    /// The loop ends only when ShouldShow turns false, so showing the pop-up has to use up its
    /// reason, for example one news item each time.
    /// </summary>
    private IEnumerator WhileDue<T>() where T : UIModalViewController, IHomePopUp, new()
    {
        while (Screens.Get<T>().ShouldShow())
            yield return home.PresentAndWait(Screens.Get<T>());
    }
}
