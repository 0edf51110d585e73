namespace EmberAndOath.Client;

// How the player looks without a connection: as the account looked when it was last seen.
public sealed partial class InformationController
{
    public static string GetPracticeName() => PersistentData.GetString(Variables.PRACTICE_NAME, "Local");

    public static AvatarType GetPracticeAvatar() => (AvatarType)PersistentData.GetInt(Variables.PRACTICE_AVATAR, (int)AvatarType.AVATAR_0);

    public static ColorType GetPracticeColor() => (ColorType)PersistentData.GetInt(Variables.PRACTICE_COLOR, (int)ColorType.BLUE);

    public static SkinType GetPracticeSkin() => (SkinType)PersistentData.GetInt(Variables.PRACTICE_SKIN, (int)SkinType.DEFAULT);

    public static string GetPracticeSkinVariant() => PersistentData.GetString(Variables.PRACTICE_SKIN_VARIANT, "CB_AR");

    public static Country GetPracticeCountry() => (Country)PersistentData.GetInt(Variables.PRACTICE_FLAG, (int)Country.INTERNATIONAL);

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
}
