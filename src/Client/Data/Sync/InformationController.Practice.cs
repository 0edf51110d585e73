/*
 * Keeps a copy of the player's name and looks in PersistentData, so that the static getters work
 * without a session or an instance. The copy is written by Initialize and after each pushed user
 * info that could be read. Until then, the getters return their defaults.
 */
namespace EmberAndOath.Client;

// The player's looks without a connection: those of the account that was last signed in.
public sealed partial class InformationController
{
    public static string GetPracticeName() => PersistentData.GetString(Variables.PRACTICE_NAME, "Local");

    public static AvatarType GetPracticeAvatar() => ReadLook(Variables.PRACTICE_AVATAR, AvatarType.AVATAR_0);

    public static ColorType GetPracticeColor() => ReadLook(Variables.PRACTICE_COLOR, ColorType.BLUE);

    public static SkinType GetPracticeSkin() => ReadLook(Variables.PRACTICE_SKIN, SkinType.DEFAULT);

    public static string GetPracticeSkinVariant() => PersistentData.GetString(Variables.PRACTICE_SKIN_VARIANT, "CB_AR");

    public static Country GetPracticeCountry() => ReadLook(Variables.PRACTICE_FLAG, Country.INTERNATIONAL);

    /// <summary>
    /// Needs UserInfo to be set. Enums are stored as numbers, which ReadLook turns back and checks.
    /// </summary>
    public void StoreUserDataForPractice()
    {
        AccountInfo account = UserInfo.accountInfo;
        PersistentData.SetString(Variables.PRACTICE_NAME, account.alias.Value);
        PersistentData.SetInt(Variables.PRACTICE_COLOR, (int)account.colorType.Value);
        PersistentData.SetInt(Variables.PRACTICE_AVATAR, (int)account.avatarType.Value);
        PersistentData.SetInt(Variables.PRACTICE_SKIN, (int)account.skinType.Value);
        PersistentData.SetInt(Variables.PRACTICE_FLAG, (int)account.displayCountry.Value);
        PersistentData.SetString(Variables.PRACTICE_SKIN_VARIANT, account.skinTypeVariant.Value);
        PersistentData.Save();
    }

    /// <summary>Returns the default if this version doesn't know the stored value, which may come from a newer version or server.</summary>
    private static T ReadLook<T>(string key, T defaultValue) where T : struct, Enum
    {
        // Enum.ToObject accepts numbers without a member, so the next line has to check the
        // result. If 999 were stored as a color without such a member, GetName would return null
        // and the player would get BLUE.
        var stored = (T)Enum.ToObject(typeof(T), PersistentData.GetInt(key, Convert.ToInt32(defaultValue)));
        return Enum.GetName(stored) is null or nameof(ColorType.NONE) or nameof(ColorType.UNSUPPORTED) ? defaultValue : stored;
    }
}
