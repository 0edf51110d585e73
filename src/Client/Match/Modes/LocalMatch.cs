namespace EmberAndOath.Client;

/// <summary>A match against computer players on this machine, which merges its rounds itself.</summary>
public class LocalMatch(GameViewController match) : MatchMode(match)
{
    public override string? SaveKey => Variables.OFFLINE_SAVEGAME_KEY;

    public override void Init()
    {
        SeatComputerPlayers();
        if (!Game.Started)
            Game.StartGame();
        Match.CpuPlayerControllers.ForEach(player => player.Enable());
    }

    public override void OnPlanned(PlayerAction action) => Match.CheckAllPlayersEndedTurn();
}
