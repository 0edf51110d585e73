/*
 * Leads the player through his arrival in the menu as a single routine, in which each step waits
 * until the one before is closed. A required update, an unfinished tutorial or a followed link
 * ends it early, and startFlowDone is then not set here. Otherwise the last match, an optional
 * update, rewards, the home page's pop-ups and invitations follow. Once the due rewards are shown,
 * a listener takes over for those that arrive later.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows everything that is due when a player comes to the menu, one after the other.</summary>
internal sealed class MenuStartFlow(MenuViewController menu) : Component
{
    /// <summary>
    /// The order here is the order in which the rewards are shown.
    /// </summary>
    private static readonly MenuPopUp[] REWARDS =
        [MenuPopUp.REWARD, MenuPopUp.CHEST_REWARD, MenuPopUp.DOUBLE_CARD_REWARD, MenuPopUp.SEASON_REWARDS, MenuPopUp.EVENT_REWARDS];

    /// <summary>
    /// Holds the listener for new rewards apart from the routines, since stopping those doesn't
    /// remove it.
    /// </summary>
    private readonly Lifetime watchingRewards = new();

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    public void Run()
    {
        // Otherwise a second call would leave two flows presenting screens at the same time.
        StopAllRoutines();
        StartRoutine(Flow());
    }

    protected override void OnDestroy() => watchingRewards.End();

    private IEnumerator Flow()
    {
        // All further decisions read the player's record, so they wait until it has caught up.
        yield return Wait.While(() => RecordFetcher.Instance.IsBehind);
        if (GameData.IsNewVersionRequired())
        {
            AlertViewController.Instance.Show(LocKey.NEW_VERSION_AVAILABLE, [StorePage.Button(LocKey.UPDATE)], backButtonCloses: false);
            yield break;
        }

        yield return Screens.Get<Whereabouts>().OfferRunningMatch();   // before anything else, since its next round may be the last
        if (!User.statsInfo.tutorialComplete)
        {
            ForgetLastMatch();   // its result isn't shown during the tutorial
            if (User.accountInfo.Onboarding == OnboardingKind.MENU_TOUR)
                Screens.Get<TutorialController>().ContinueTutorialFlow();
            else
                Screens.Get<UserOnboardingController>().ContinueUserOnboarding();
            yield break;
        }

        yield return CheckFacebookSession();
        yield return menu.popUps.ShowIfDue(MenuPopUp.INVITE_REWARD, menu);
        yield return ShowLastMatch();
        yield return OfferUpdate();
        // A replay goes first: if one is stored, the second call isn't made, and a stored user
        // link stays for a later run.
        if (FollowLink(Variables.REPLAY_ID, "replay", menu.ViewReplay) || FollowLink(Variables.LINK_USER_ID, "user", menu.ViewUser))
            yield break;

        foreach (MenuPopUp reward in REWARDS)
            yield return menu.popUps.ShowWhileDue(reward, menu);
        // Ends the listener of an earlier run, so that a change isn't handled twice. The new one
        // starts only after the loop, which has shown the rewards due until then.
        watchingRewards.End();
        watchingRewards.Listen(User.economyInfo.availableRewards.OnCollectionChanged, OnChange_AvailableRewards);

        // Remembered, because the profile may be closed in the meantime. If it is open, the home
        // page's pop-ups move to the end, so that invitations and startFlowDone don't wait until
        // the player leaves it.
        bool isInProfile = Screens.Get<ProfileViewController>().IsOpen();
        if (!isInProfile)
            yield return ShowHomePopUps();
        yield return ShowInvitations();
        menu.tabBarController.UpdateShopOfferMessage();
        menu.startFlowDone = true;
        if (isInProfile)
            yield return ShowHomePopUps();
    }

    // After a replay, the player may be in a profile again. Then these wait until he comes to the home page.
    private IEnumerator ShowHomePopUps()
    {
        yield return Wait.While(Screens.Get<ProfileViewController>().IsOpen);
        if (menu.Home.IsOpen())
            yield return menu.Home.StartFlow();
    }

    private IEnumerator CheckFacebookSession()
    {
        FBSessionExpiredViewController session = Screens.Get<FBSessionExpiredViewController>();
        yield return session._ValidateFBSession();
        if (session.ShouldShow())
            yield return menu.PresentAndWait(session);
    }

    private IEnumerator ShowLastMatch()
    {
        if (PersistentData.HasKey(Variables.MATCH_RESULT_DATA))
            yield return menu.popUps.ShowIfDue(MenuPopUp.MATCH_RESULT, menu);
        if (menu.Home.IsOpen())
            yield return menu.Home.AnimateTokensAndTrophies();

        // Has to follow the pop-up and the animation, because forgetting the result also lets the
        // screens go on to the values after the match.
        ForgetLastMatch();
    }

    private static void ForgetLastMatch()
    {
        LastMatch.Forget();
        InformationController.Instance.NoteChange();   // until now, screens have shown the values from before the match
    }

    private static IEnumerator OfferUpdate()
    {
        if (!GameData.IsNewVersionAvailable())
            yield break;

        var later = new AlertButton(LocKey.LATER, null, closeAlert: true, positive: false);
        yield return AlertViewController.Instance.Show(
            LocKey.NEW_VERSION_AVAILABLE, [later, StorePage.Button(LocKey.UPDATE)], backButtonCloses: false);
    }

    /// <summary>
    /// Returns whether a link was stored, which tells Flow to stop. The key is deleted at once, so
    /// each link is followed a single time: a stored replay id 7 calls view with 7, and the next
    /// run finds nothing.
    /// </summary>
    private static bool FollowLink(string key, string what, Action<long> view)
    {
        if (!PersistentData.HasKey(key))
            return false;

        Log.Info($"view {what} from start flow");
        view(PersistentData.GetLong(key, 0));
        PersistentData.DeleteKey(key);
        PersistentData.Save();
        return true;
    }

    private IEnumerator ShowInvitations()
    {
        MatchRequestViewController invitation = Screens.Get<MatchRequestViewController>();
        // ShowNextRequest also drops the other invitations that could be shown, so another round
        // happens only if one has arrived, or may be shown again, while this one was open.
        while (invitation.ShouldShow())
        {
            invitation.ShowNextRequest(menu);
            yield return Wait.While(invitation.IsOpen);
        }
    }

    private void OnChange_AvailableRewards()
    {
        foreach (MenuPopUp reward in (MenuPopUp[])[MenuPopUp.REWARD, MenuPopUp.CHEST_REWARD])
        {
            // The collection can change while a reward is on the screen, so one that is already
            // open isn't presented again.
            if (menu.popUps.IsDue(reward) && !menu.popUps.IsOpen(reward))
                menu.popUps.Show(reward, menu);
        }
    }
}
