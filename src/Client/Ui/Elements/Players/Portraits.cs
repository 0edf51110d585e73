namespace EmberAndOath.Client;

/// <summary>Shows a player on an <see cref="AvatarHexagon"/>, from different kinds of records.</summary>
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

    /// <summary>For records without the player's colour. Others than the local player get a fixed one that depends on the id.</summary>
    public static void Show(this AvatarHexagon portrait, long userId, AvatarType avatar, Country country)
    {
        portrait.Avatar = avatar;
        portrait.Country = country;
        portrait.PlayerColor = userId <= 0 ? ColorType.NEUTRAL
            : InformationController.SignedInUser is { accountInfo: var own } && own.userId == userId ? own.colorType.Value
            : GROUNDS[userId % GROUNDS.Length];
    }

    public static void Show(this AvatarHexagon portrait, NamedUser user) => portrait.Show(user.userId, user.avatarType, user.country);
}
