namespace EmberAndOath.Client;

public static class ClanJoinTypeExtensions
{
    extension(ClanJoinType type)
    {
        /// <summary>A closed clan isn't offered, so it needs no word.</summary>
        public LocKey GetNameKey() => type switch
        {
            ClanJoinType.OPEN => LocKey.OPEN,
            ClanJoinType.INVITE_ONLY => LocKey.INVITE_ONLY,
            _ => LocKey.ERROR,
        };
    }
}
