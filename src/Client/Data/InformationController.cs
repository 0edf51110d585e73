namespace EmberAndOath.Client;

/// <summary>Owns what the server told about the player and the game.</summary>
public sealed class InformationController : Singleton<InformationController>
{
    /// <summary>Raised when there is data where there was none. Whoever comes later finds <see cref="Initialized"/>.</summary>
    public Signal OnInformationInitialized = new();

    /// <summary>False without a connection, and again after it was shut down.</summary>
    public bool Initialized { get; private set; }

    public void MarkAsUninitialized() => Initialized = false;

    // How the player looks without a connection: as the account looked when it was last seen.

    public static string GetPracticeName() => PersistentData.GetString(Variables.PRACTICE_NAME, "Local");

    public static AvatarType GetPracticeAvatar() => (AvatarType)PersistentData.GetInt(Variables.PRACTICE_AVATAR, (int)AvatarType.AVATAR_0);

    public static ColorType GetPracticeColor() => (ColorType)PersistentData.GetInt(Variables.PRACTICE_COLOR, (int)ColorType.BLUE);

    public static SkinType GetPracticeSkin() => (SkinType)PersistentData.GetInt(Variables.PRACTICE_SKIN, (int)SkinType.DEFAULT);

    public static string GetPracticeSkinVariant() => PersistentData.GetString(Variables.PRACTICE_SKIN_VARIANT, "CB_AR");

    public static Country GetPracticeCountry() => (Country)PersistentData.GetInt(Variables.PRACTICE_FLAG, (int)Country.INTERNATIONAL);
}
