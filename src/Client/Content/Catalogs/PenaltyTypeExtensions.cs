using static EmberAndOath.Rules.PenaltyType;

namespace EmberAndOath.Client;

public static class PenaltyTypeExtensions
{
    extension(PenaltyType type)
    {
        /// <summary>
        /// The reason for the player. Bans from a game mode have none here, because they are shown where the mode is chosen.
        /// </summary>
        public LocKey GetLocKey() => type switch
        {
            BEHAVIOR_WARNING => LocKey.POLICY_BEHAVIOR_WARNING,
            BEHAVIOR_CHAT_BAN => LocKey.POLICY_BEHAVIOR_CHAT_BAN,
            BEHAVIOR_ONLINE_BAN => LocKey.POLICY_BEHAVIOR_ONLINE_BAN,
            BEHAVIOR_PERMANENT_BAN => LocKey.POLICY_BEHAVIOR_PERMANENT_BAN,
            CHEAT_WARNING => LocKey.POLICY_CHEAT_WARNING,
            CHEAT_ONLINE_BAN => LocKey.POLICY_CHEAT_ONLINE_BAN,
            CHEAT_PERMANENT_BAN => LocKey.POLICY_CHEAT_PERMANENT_BAN,
            INAPPROPRIATE_NAME => LocKey.POLICY_INAPPROPRIATE_NAME,
            SURRENDER_WARNING => LocKey.POLICY_SURRENDER_WARNING,
            SURRENDER_ONLINE_BAN => LocKey.POLICY_SURRENDER_ONLINE_BAN,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };
    }
}
