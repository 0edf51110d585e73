/*
 * Copies an account's avatar, colour and displayed country to a portrait once, so a changed
 * account needs another call.
 */
namespace EmberAndOath.Client;

public static class AccountPortraits
{
    public static void Show(this AvatarHexagon portrait, AccountInfo account) => (portrait.Avatar, portrait.PlayerColor, portrait.Country) =
        (account.avatarType.Value, account.colorType.Value, account.displayCountry.Value);
}
