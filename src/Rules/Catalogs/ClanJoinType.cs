namespace EmberAndOath.Rules;

/// <summary>How a clan admits members.</summary>
public enum ClanJoinType
{
    OPEN = 0,
    INVITE_ONLY = 1,
    CLOSED = 2,
}
