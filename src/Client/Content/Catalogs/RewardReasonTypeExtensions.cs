using static EmberAndOath.Rules.RewardReasonType;

namespace EmberAndOath.Client;

/// <summary>
/// The texts that tell why the player gets a reward. Chests, league rewards, advertisements and achievements have none here,
/// because they show their rewards in screens of their own.
/// </summary>
public static class RewardReasonTypeExtensions
{
    private static readonly Dictionary<RewardReasonType, (LocKey Title, LocKey Description)> TEXTS = new()
    {
        [SUBSCRIPTION] = (LocKey.REWARD_SUBSCRIPTION_TITLE, LocKey.REWARD_SUBSCRIPTION_DESCRIPTION),
        [MAINTENANCE] = (LocKey.REWARD_MAINTENANCE_TITLE, LocKey.REWARD_MAINTENANCE_DESCRIPTION),
        [LEVEL_UP] = (LocKey.REWARD_LEVEL_UP_TITLE, LocKey.REWARD_LEVEL_UP_DESCRIPTION),
        [LEAGUE_LEADERBOARD_POSITION] = (LocKey.REWARD_LEAGUE_LEADERBOARD_TITLE, LocKey.REWARD_LEAGUE_LEADERBOARD_DESCRIPTION),
        [GAME_EVENT_LEADERBOARD_POSITION] = (LocKey.REWARD_GAME_EVENT_TITLE, LocKey.REWARD_GAME_EVENT_DESCRIPTION),
        [REFERRAL] = (LocKey.REWARD_REFERRAL_TITLE, LocKey.REWARD_REFERRAL_DESCRIPTION),
    };

    extension(RewardReasonType type)
    {
        public bool HasTexts() => TEXTS.ContainsKey(type);

        public LocKey GetTitle() => TextsOf(type).Title;

        public LocKey GetDescription() => TextsOf(type).Description;
    }

    private static (LocKey Title, LocKey Description) TextsOf(RewardReasonType type) =>
        TEXTS.TryGetValue(type, out var texts) ? texts : throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
