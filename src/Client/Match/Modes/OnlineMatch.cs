namespace EmberAndOath.Client;

/// <summary>The player's own match on the server, which also says on whose machine the computer players think.</summary>
public sealed class OnlineMatch(GameViewController match) : ServerMatch(match)
{
    public override void Init() => SeatComputerPlayers();
}
