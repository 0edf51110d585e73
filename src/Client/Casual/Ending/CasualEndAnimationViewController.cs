/*
 * Shows the banner of a victory or defeat, then the road of rewards, and then the buttons that fit
 * the result. Open starts ShowEnd, which hands over to ReachReward if there is something to claim.
 * Duplicate only shows the doubling, while Claim asks the server and Take copies its answer into
 * the local user. Most of the state is derived from the game and matchesComplete, so it changes as
 * soon as Take has counted the match.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The end of a casual game. After a victory, the player gets the next reward, which can be doubled.</summary>
public sealed class CasualEndAnimationViewController() : UIModalViewController<CasualEndAnimationView>(CasualEndAnimationLayout.Build)
{
    private const float PROGRESS_SECONDS = 1, DOUBLING_DELAY = 1;

    public required CasualGameViewController gameViewController;

    /// <summary>Raised when this screen has closed.</summary>
    public Signal closedEvent = new();

    private static UserInfo? User => InformationController.SignedInUser;

    private static int MatchesComplete => User?.userCasualGame.matchesComplete ?? 0;

    private static List<CasualGameReward> Rewards => User is null ? [] : InformationController.Instance.GameData.casualGameRewardsList;

    private CasualGame Game => gameViewController.Game!;

    private bool HasWon => Game.LocalPlayer is { State: CasualPlayerState.WON };

    /// <summary>
    /// MatchesComplete is also the index of the next reward. With 2 of 5 claimed it is the one at
    /// index 2, and with 5 of 5 there is none.
    /// </summary>
    private bool HasReward => HasWon && MatchesComplete < Rewards.Count;

    public override void Open()
    {
        base.Open();
        view.rewardAnimController.SceneObject.Active = false;
        view.ShowRoad(Rewards, MatchesComplete);
        // Hides all buttons until ShowEnd knows which ones fit.
        view.ShowButtons();
        // Without a local player there is no result to show. Closing raises closedEvent, which
        // takes the screen to the menu.
        if (Game.LocalPlayer is null)
            Close();
        else
            StartRoutine(ShowEnd());
    }

    public override void Close(Action? OnFinish) => base.Close(() =>
    {
        OnFinish?.Invoke();
        closedEvent.Invoke();
    });

    /// <summary>
    /// Going back does nothing, so a reward can't be skipped by accident.
    /// </summary>
    public override void HandleNavigationBack() { }

    public void ButtonClick_Duplicate() => Claims.AfterVideo(AnalyticsController.CASUAL_GAME, this, () => StartRoutine(Duplicate()));

    public void ButtonClick_DuplicateVip() => StartRoutine(Duplicate());

    public void ButtonClick_NoThanks() => Claim(duplicate: false);

    public void ButtonClick_Retry()
    {
        // Hides the buttons so that a second press can't change the scene again. The settings in
        // Data stay, so the same scenario is played once more.
        view.ShowButtons();
        CasualGameLoader.ChangeScene(Game.GameSettings.mapType);
    }

    // If there is a reward, this button only appears after it was doubled.
    public void ButtonClick_Home()
    {
        if (HasReward)
            Claim(duplicate: true);
        else
            Close();
    }

    public void Claim(bool duplicate)
    {
        // Nobody is signed in, so there is nothing to claim and the screen just closes.
        if (User is null)
        {
            Close();
            return;
        }

        CallServer(call => UserModule.ClaimCasualGameRewards(duplicate, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result, cancel: Close))
                return;

            // Comes before the check of IsWanted, so the local user gets what the server has
            // granted even if the answer is no longer wanted here.
            Take(reward!);
            if (call.IsWanted)
                Close();
        }));
    }

    protected override void Connect()
    {
        view.duplicateButtonGo.onClick += ButtonClick_Duplicate;
        view.duplicateVipButtonGo.onClick += ButtonClick_DuplicateVip;
        view.noThanksButtonGo.onClick += ButtonClick_NoThanks;
        view.retryButtonGo.onClick += ButtonClick_Retry;
        view.homeButtonGo.onClick += ButtonClick_Home;
    }

    private static void Take(RewardInfo reward)
    {
        if (User is not { } user)
            return;

        Claims.Add(reward);
        user.userCasualGame.lastPlayedDate = ServerClock.Now;
        // From here on, HasReward and MatchesComplete speak of the next reward, so nothing about
        // the claimed one may be read from them afterwards.
        user.userCasualGame.matchesComplete++;
    }

    private IEnumerator ShowEnd()
    {
        view.celebration.Active = HasWon;
        SoundController.Instance.PlayClip(HasWon ? SFX.VICTORY : SFX.DEFEAT);
        AnimController banner = HasWon ? view.victoryAnimController : view.defeatAnimController;
        banner.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: false, disableOnFinish: false);
        // Includes the banner's rise, which makes room for the rewards.
        yield return Wait.While(() => banner.IsPlaying);

        view.rewardAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: false, disableOnFinish: false);
        yield return null;   // waits for the layout of the rewards

        if (HasReward)
        {
            yield return ReachReward(MatchesComplete);
        }
        else if (HasWon)
        {
            view.progressBar.FillAmount(1);
            view.ShowButtons(view.homeButtonGo);
        }
        else
        {
            // After a defeat the bar stands at the last claimed reward. With 1 claimed it is the
            // one at index 0, and with none the index is -1, which gives an empty bar.
            view.progressBar.FillAmount(view.GetItemProgress(MatchesComplete - 1));
            view.ShowButtons(view.homeButtonGo, view.retryButtonGo);
        }
    }

    private IEnumerator ReachReward(int index)
    {
        // Runs from the previous reward to this one. For the first reward it starts at 0.
        view.progressBar.AnimateFromTo(view.GetItemProgress(index - 1), view.GetItemProgress(index), PROGRESS_SECONDS, null);
        yield return Wait.Seconds(PROGRESS_SECONDS);

        bool isVip = User is { economyInfo.vipSubscriptionActive.Value: true };
        // A VIP can double without a video. If neither way is open, the only button claims the
        // single reward and says so.
        bool canDouble = isVip || RewardedAdController.CanOffer(AnalyticsController.CASUAL_GAME);
        view.noThanksButtonGo.Text = Localization.Say(canDouble ? LocKey.NO_THANKS : LocKey.CLAIM);
        EmberButton doubling = isVip ? view.duplicateVipButtonGo : view.duplicateButtonGo;
        view.ShowButtons(canDouble ? [view.noThanksButtonGo, doubling] : [view.noThanksButtonGo]);
        view.ItemAt(index)?.PlayClaimedReward();
    }

    private IEnumerator Duplicate()
    {
        // Doubles only the picture. The server hears of it when the player presses the home
        // button, which now says claim and calls Claim with duplicate: true.
        CasualGameRewardItem? item = view.ItemAt(MatchesComplete);
        view.homeButtonGo.Text = Localization.Say(LocKey.CLAIM);
        view.homeButtonGo.Symbol = null;
        view.ShowButtons(view.homeButtonGo);
        yield return Wait.Seconds(DOUBLING_DELAY);

        // The claim button can already be pressed during the wait, and the screen may have closed
        // since.
        if (IsOpen())
            item?.PlayDuplicateReward();
    }
}
