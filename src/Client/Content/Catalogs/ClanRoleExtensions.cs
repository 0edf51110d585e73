/*
 * Gives clan roles their name keys and badges.
 */
namespace EmberAndOath.Client;

public static class ClanRoleExtensions
{
    extension(ClanRole type)
    {
        // A role without an arm here gets the error text instead of an exception, so a new role
        // needs its own arm.
        public LocKey GetNameKey() => type switch
        {
            ClanRole.MEMBER => LocKey.CLAN_ROLE_MEMBER,
            ClanRole.ELDER => LocKey.CLAN_ROLE_ELDER,
            ClanRole.ADMIN => LocKey.CLAN_ROLE_ADMIN,
            _ => LocKey.ERROR,
        };

        /// <summary>Null for ordinary members.</summary>
        public Sprite? GetSprite() => type switch
        {
            ClanRole.ADMIN => Artwork.Picture("ClanCommander_Icon"),
            ClanRole.ELDER => Artwork.Picture("ClanOfficer_Icon"),
            _ => null,
        };
    }
}
