namespace EmberAndOath.Rules;

/// <summary>Clan join request or invitation.</summary>
public enum ClanRequestType
{
    REQUEST = 0,
    INVITATION = 1,
}
