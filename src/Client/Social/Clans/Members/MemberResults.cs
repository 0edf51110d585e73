namespace EmberAndOath.Client;

/// <summary>A member's battles, of all time or of one season. There are no results for a season in which they didn't play.</summary>
public sealed record MemberResults(UserInfo Member, RankedResults? Results)
{
    public int? Wins => Results?.BattleWins + Results?.TeamBattleWins + Results?.SoloBattleWins;
    public int? Losses => Results?.BattleLosses + Results?.TeamBattleLosses + Results?.SoloBattleLosses;
    public int? Points => Results?.points;
}
