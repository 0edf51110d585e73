namespace EmberAndOath.Client;

/// <summary>A member's results, of all time or of one season.</summary>
/// <param name="Results">Null for a season in which the member didn't play.</param>
public sealed record MemberResults(UserInfo Member, RankedResults? Results)
{
    public int? Wins => Results?.BattleWins + Results?.TeamBattleWins + Results?.SoloBattleWins;
    public int? Losses => Results?.BattleLosses + Results?.TeamBattleLosses + Results?.SoloBattleLosses;
    public int? Points => Results?.points;
}
