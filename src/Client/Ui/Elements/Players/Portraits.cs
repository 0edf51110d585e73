namespace EmberAndOath.Client;

/// <summary>Puts a player on a portrait, from whichever record there is of them.</summary>
public static class Portraits
{
    private static readonly ColorType[] GROUNDS =
        [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.PURPLE, ColorType.CYAN, ColorType.MAGENTA];

    public static void Show(this AvatarHexagon portrait, AccountInfo account)
    {
        portrait.Avatar = account.avatarType.Value;
        portrait.PlayerColor = account.colorType.Value;
        portrait.Country = account.displayCountry.Value;
    }

    /// <summary>Lists and messages don't tell a player's own colour, so each player gets one that is the same everywhere.</summary>
    public static void Show(this AvatarHexagon portrait, long userId, AvatarType avatar, Country country)
    {
        portrait.Avatar = avatar;
        portrait.Country = country;
        portrait.PlayerColor = userId > 0 ? GROUNDS[userId % GROUNDS.Length] : ColorType.NEUTRAL;
    }

    public static void Show(this AvatarHexagon portrait, NamedUser user) => portrait.Show(user.userId, user.avatarType, user.country);
}
