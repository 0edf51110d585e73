/*
 * Plays up to three animations in a row, each with all input blocked: the end of the training, the
 * change in trophies, and the tokens flying to the chest. Run waits for each before it starts the
 * next. If its routine is cut short, Stop must be called to release the input and reset IsRunning.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Animates the results of the last match on the home page: the end of the training, trophies and tokens.</summary>
internal sealed class LastMatchAnimation(HomeViewController home)
{
    private const int TOKEN_ICONS = 20;
    private const float ABOVE_ANCHOR = 50;

    /// <summary>
    /// Whether this object holds the input block, so that Release is called only after its own
    /// BlockAll, even if Stop comes when nothing is playing.
    /// </summary>
    private bool isBlocking;

    /// <summary>While this is true, the counters show values from before the match and mustn't be updated from the records.</summary>
    public bool IsRunning { get; private set; }

    public IEnumerator Run()
    {
        IsRunning = true;
        UserInfo user = InformationController.Instance.UserInfo;
        LeagueView league = home.menuViewController.MenuHeaderView.LeagueView;
        MatchResultData? result = LastMatch.Result;
        bool counts = result is not null && !user.IsTraining();

        // Position 0 is the first place. With 3 training matches, this plays after a win that
        // leaves BattleWins at 2.
        if (counts && result!.position == 0 && user.TrainingMatches() == user.statsInfo.BattleWins + 1)
            yield return BlockInputDuring(league.AnimateTrainingComplete(user.TrainingMatches()));
        if (counts && result!.pointsEarned != 0)
            yield return BlockInputDuring(league.AnimateTrophies(
                result.previousPoints, result.previousLeague, user.statsInfo.points, user.statsInfo.league));
        else
            league.UpdateUI();

        if (result?.tokenGain.chestTokensEarned is > 0 and int tokens)
            yield return BlockInputDuring(FlyTokens(tokens));
        IsRunning = false;
    }

    public void Stop()
    {
        EndAnimation();
        IsRunning = false;
    }

    /// <summary>
    /// Runs after each animation and from Stop; a repeated call releases nothing twice.
    /// </summary>
    private void EndAnimation()
    {
        home.view.tokenRewardViewController.Stop();
        if (isBlocking)
            CustomInputModule.Instance.Release();
        isBlocking = false;
    }

    private IWait FlyTokens(int amount)
    {
        HomeView view = home.view;
        Vector3 start = view.playArea.tokensAnimationAnchor.Transform.Position + new Vector3(0, ABOVE_ANCHOR, 0);
        view.tokenRewardViewController.ShowTokenReward(amount, start, view.tokensAnimationDestination.Position, view.SceneObject, TOKEN_ICONS);
        return Wait.While(() => view.tokenRewardViewController.IsAnimating);
    }

    private IEnumerator BlockInputDuring(object animation)
    {
        isBlocking = true;
        CustomInputModule.Instance.BlockAll(home);
        yield return animation;
        EndAnimation();
    }
}
