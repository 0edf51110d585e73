namespace EmberAndOath.Client;

// Which parts of the game are open to the player.
public sealed partial class UserInfo
{
    /// <summary>After the training matches, season, rankings, missions and battle pass are locked until the first ranked match.</summary>
    public bool AwaitsFirstRankedMatch => accountInfo.Onboarding == OnboardingKind.TRAINING && statsInfo.RankedMatchPlayed <= 0;

    /// <summary>The player's tasks still ask for the training matches, so the play button starts those.</summary>
    public bool HasTrainingTasks => accountInfo.HasTasks && statsInfo.BattleWins < TrainingMatches() - 1;

    public bool CanAccessClans() => IsInClanOrLeague(Constants.MIN_LEAGUE_CLANS);

    public bool CanAccess2v2() => IsInClanOrLeague(Constants.MIN_LEAGUE_2V2);

    public bool CanAccess1v1() => IsInClanOrLeague(Constants.MIN_LEAGUE_1V1);

    public bool CanAccessBattleUnlimited() => IsInClanOrLeague(Constants.MIN_LEAGUE_BATTLE_UNLIMITED);

    public bool CanAccessShop() => (statsInfo.TrainingWins >= 2 && statsInfo.RankedMatchPlayed > 0) || statsInfo.TotalWins > 0;

    public bool CanAccessMissions() =>
        !accountInfo.IsNewUserForNewMissions || (BestLeague >= Constants.MIN_LEAGUE_MISSIONS && !AwaitsFirstRankedMatch);

    public bool CanAccessBattlePass() =>
        GameData.ShowAllProducts() || (!IsTraining() && BestLeague >= accountInfo.GetMinLeagueBattlePass && !AwaitsFirstRankedMatch);

    /// <summary>
    /// Whether the player hasn't won both training matches yet. Depending on <see cref="AccountInfo.Onboarding"/>, they count as training
    /// wins or as battle wins.
    /// </summary>
    public bool IsTraining() => statsInfo.TrainingWins <= 1 && statsInfo.BattleWins + statsInfo.legacyWins < TrainingMatches() - 1;

    /// <summary>The tutorial match and the two training matches.</summary>
    public int TrainingMatches() => 3;

    public bool HasPlayedMatchForFreeTokens() => PersistentData.GetBool(Variables.FREE_TOKENS_FLAG, true);

    public bool AreFreeTokensInCooldown() =>
        economyInfo.lastFreeTokensClaimDate + Constants.FREE_TOKENS_COOLDOWN_M * ServerClock.MINUTE >= ServerClock.Now;

    private bool IsInClanOrLeague(int league) => userClan.clanId.Value is not null || BestLeague >= league;
}
