namespace EmberAndOath.Local;

/// <summary>The accounts that every world of the stand-in has.</summary>
public static class Accounts
{
    public const string VETERAN = "veteran", RECRUIT = "recruit", GUIDED = "guided", ADMIN = "admin", BANNED = "banned";

    public static readonly string[] ALL = [VETERAN, RECRUIT, GUIDED, ADMIN, BANNED];
}
