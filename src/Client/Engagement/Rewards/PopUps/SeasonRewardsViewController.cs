/*
 * Finds a season with unclaimed diamonds, shows the player's position in it, and claims the reward
 * through the button wired up by the base class. Open relies on such a season, so ShouldShow must
 * be checked first.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player claim the diamonds for a finished season.</summary>
public sealed class SeasonRewardsViewController : ClaimRewardViewController
{
    private UserSeason userSeason = new();

    /// <summary>
    /// A season that brought no diamonds is passed over, even if it is unclaimed.
    /// </summary>
    private static UserSeason? Waiting =>
        User.userSeasons.Values.FirstOrDefault(season => season is { hardCurrencyReward: > 0, rewardClaimed: false });

    public bool ShouldShow() => Waiting is not null;

    public override void Open()
    {
        base.Open();
        userSeason = Waiting!;
        string title = $"<color=#a69f8d>{Localization.Say(LocKey.REWARDS)}</color>   {BattlePass.GetSeasonName(userSeason.season)}";
        view.Show(title, Localization.Prepare(StringUtils.GetSeasonPositionText(userSeason.position)),
            coins: 0, userSeason.hardCurrencyReward);
    }

    protected override void Claim() => CallServer(call => UserModule.ClaimSeasonReward(userSeason.season, result =>
    {
        if (!WasClaimed(call, result))
            return;

        // The answer holds only a result and no new user info, so the balance and the claimed mark
        // are updated by hand. Without the mark, Waiting would find the same season again.
        User.economyInfo.hardCurrency.Value += userSeason.hardCurrencyReward;
        User.userSeasons.GetValueOrDefault(userSeason.season, userSeason).rewardClaimed = true;   // an update may have replaced the record
        SoundController.Instance.PlayClaimedHardCurrency();
        if (call.IsWanted)
            Close();
    }));
}
