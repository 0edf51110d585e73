/*
 * Handles the clicks on the chests and on free tokens. Each action first checks the local records
 * and shows a hint if it isn't possible; otherwise it starts a server call and updates the records
 * in the answer. The three ways to open a chest meet in Receive, which reports the chest, adds the
 * reward and shows it.
 */
namespace EmberAndOath.Client;

/// <summary>Opens the chests on the home page and claims free tokens. The records are changed when the server has agreed.</summary>
internal sealed class HomeChests(HomeViewController home)
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    private static EconomyInfo Economy => User.economyInfo;

    private BattleChestView Chest => home.view.battleChestView;

    public void OpenBattleChest()
    {
        // A tutorial chest goes first and skips the token check, since it costs none.
        if (BattleChest.TutorialChestId is { } chestId)
            OpenTutorialChest(chestId);
        else if (Economy.battleChestTokens < BattleChest.TokensRequired)
            LockHint.Show(LocKey.BATTLE_CHEST_NOT_ENOUGH_TOKENS, Chest.battleChestButton, TooltipSide.RIGHT);
        else
            OpenChestOfCycle();
    }

    public void OpenFreeChest()
    {
        if (!Economy.IsFreeChestAvailable())
        {
            home.view.freeChestView.SayNotYet(LocKey.FREE_CHEST_NOT_AVAILABLE, LocKey.FREE_CHEST_ENABLE_NOTIFICATIONS);
            return;
        }

        ServerCall.Start(home, call => ChestService.OpenFreeChest((result, reward) =>
        {
            if (!call.Succeeded(result))
                return;

            Economy.UpdateNextFreeChestDate();
            Receive(reward!, nameof(ChestType.FREE), call);
        }));
    }

    public void GetFreeTokens()
    {
        // The checks come before the video, so a player doesn't watch one for a claim that is
        // already known to be impossible.
        if (WhyNoFreeTokens() is { } reason)
            LockHint.Show(reason, Chest.FreeTokensButton, TooltipSide.RIGHT);
        else if (Economy.vipSubscriptionActive.Value)
            ClaimFreeTokens();
        else
            Claims.AfterVideo(AnalyticsController.FREE_TOKENS, home, ClaimFreeTokens);
    }

    public void ClaimFreeTokens() => ServerCall.Start(home, call => ChestService.ClaimFreeTokens(result =>
    {
        if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
            return;

        PersistentData.SetBool(Variables.FREE_TOKENS_FLAG, false);
        PersistentData.Save();
        Economy.battleChestTokens += GameData.freeTokensAmount;
        // This starts the cooldown, which the next check for free tokens reads.
        Economy.lastFreeTokensClaimDate = ServerClock.Now;
    }));

    /// <summary>
    /// Gives the first reason that applies, or null if tokens can be claimed. The text for the
    /// cooldown names its full length, not the time that is left.
    /// </summary>
    private static string? WhyNoFreeTokens()
    {
        var cooldown = TimeSpan.FromMinutes(Constants.FREE_TOKENS_COOLDOWN_M);
        return Economy.battleChestTokens >= GameData.battleChestTokenLimit ? Localization.Say(LocKey.TOKEN_LIMIT_REACHED)
            : !User.HasPlayedMatchForFreeTokens() ? Localization.Say(LocKey.FREE_TOKENS_MUST_PLAY_MATCH)
            : User.AreFreeTokensInCooldown()
                ? Localization.Say(LocKey.FREE_TOKENS_NOT_AVAILABLE, StringUtils.GetShortTimeString(cooldown, spaces: true))
            : null;
    }

    private void OpenTutorialChest(int chestId) => ServerCall.Start(home, call => ChestService.OpenTutorialChest(chestId, (result, reward) =>
    {
        // Unlike the other calls, this one is ended by hand and the result compared here, because
        // a failure insists on a retry.
        call.End();
        if (result == ChestServiceResult.SUCCESS)
            Receive(reward!, "TUTORIAL_1", call);
        else if (call.IsWanted)
            call.InsistOnRetry(result.GetLocKey());
    }));

    private void OpenChestOfCycle()
    {
        // Read now, since the record may already contain the next chest when the answer arrives.
        ChestType opened = Economy.currentBattleChestType;
        ServerCall.Start(home, call => ChestService.OpenBattleChest((result, reward) =>
        {
            if (!call.Succeeded(result))
                return;

            // The price has to be taken off before the type changes, since TokensRequired looks it
            // up by the current type. With 120 tokens and a price of 100, 20 remain.
            Economy.battleChestTokens -= BattleChest.TokensRequired;
            if (GameData.chestSequenceList is { Count: > 0 } cycle)
            {
                // The cycle starts again after its last chest: in a list of 5, position 4 is
                // followed by 0. Without a list, the type stays the same.
                Economy.battleChestCyclePosition = (Economy.battleChestCyclePosition + 1) % cycle.Count;
                Economy.currentBattleChestType = cycle[Economy.battleChestCyclePosition];
            }

            Receive(reward!, opened.ToString(), call);
        }));
    }

    private void Receive(RewardInfo reward, string chestType, ServerCall call)
    {
        Claims.ReportChest(chestType);
        // The reward is added even if the call is no longer wanted; only the display of the chest
        // is left out then.
        User.AddReward(reward);
        if (call.IsWanted)
            Claims.ShowChest(reward, home);
    }
}
