/*
 * Presents the league road and handles taps on its rewards. ShowRewardUnlocked stores the trophy
 * figures before presenting, because Open later hands those same fields to the view. A tap comes
 * back through the view's OnClaimReward signal to ClaimReward, which either asks the server for
 * the reward or explains the lock. The local reward state changes after the server has accepted
 * the claim.
 */
namespace EmberAndOath.Client;

/// <summary>The road of the leagues, along which trophies earn rewards.</summary>
public sealed class LeagueRoadViewController() : UIModalViewController<LeagueRoadView>(LeagueRoadLayout.Build)
{
    private int trophiesGained, previousMaxPoints;

    private static EconomyInfo Economy => InformationController.Instance.UserInfo.economyInfo;

    public void ShowRewardUnlocked(int trophiesGained, int previousMaxPoints, UIViewController parent)
    {
        this.trophiesGained = trophiesGained;
        this.previousMaxPoints = previousMaxPoints;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.Show(trophiesGained, previousMaxPoints);
    }

    /// <summary>
    /// Acts on the current state of the economy instead of on what the item displays. A state other
    /// than UNLOCKED or LOCKED, such as CLAIMED, does nothing.
    /// </summary>
    public void ClaimReward(RankedRewardItem item, RankedReward rankedReward)
    {
        RankedRewardState state = Economy.GetRankedRewardState(rankedReward);
        if (state == RankedRewardState.UNLOCKED)
            Claim(item, rankedReward);
        else if (state == RankedRewardState.LOCKED)
            LockHint.Show(Localization.Say(LocKey.INSUFFICIENT_TROPHIES_FOR_REWARD, rankedReward.pointsRequired), item.LockedGo,
                TooltipSide.BOTTOM);
    }

    protected override void ShowRecords() => view.UpdateUI();

    protected override void Connect() => view.OnClaimReward += ClaimReward;

    private void Claim(RankedRewardItem item, RankedReward step) =>
        CallServer(call => UserModule.ClaimRankedReward(step.id, (result, reward) =>
        {
            if (!call.Succeeded(result))
                return;

            // Marked before the reward is received and the event is raised, so that code reacting
            // to either already finds the step claimed.
            Economy.rankedRewards[step.id] = RankedRewardState.CLAIMED;
            Claims.Receive(reward!, call, this);
            // Only the item's animation depends on IsWanted; the reward and the event must go
            // through either way, since the server has granted the claim.
            if (call.IsWanted)
                item.PlayClaimedReward();
            EventsManager.Instance.OnLeagueRoadRewardClaimed.Invoke();
        }));
}
