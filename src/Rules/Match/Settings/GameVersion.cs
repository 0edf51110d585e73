namespace EmberAndOath.Rules;

/// <summary>The edition of the client.</summary>
public enum GameVersion
{
    ALL = 0,
    ANDROID = 1,
    IOS_LITE = 2,
    IOS_PAID = 3,
    STEAM = 4,
    STANDALONE_XSOLLA = 5,
}
