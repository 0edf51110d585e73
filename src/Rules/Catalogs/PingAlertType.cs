namespace EmberAndOath.Rules;

/// <summary>In-match ping to team-mates.</summary>
public enum PingAlertType
{
    ATTACK = 0,
    DEFEND = 1,
    TRANSFER = 2,
    HELP = 3,
}
