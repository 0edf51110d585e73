namespace EmberAndOath.Client;

public static class ClanJoinTypeExtensions
{
    extension(ClanJoinType type)
    {
        /// <summary>Closed clans aren't offered, so they have no text.</summary>
        public LocKey GetNameKey() => type switch
        {
            ClanJoinType.OPEN => LocKey.OPEN,
            ClanJoinType.INVITE_ONLY => LocKey.INVITE_ONLY,
            _ => LocKey.ERROR,
        };
    }
}
