using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A lesson. Its steps say what the player does, and when the computer players move.</summary>
public sealed class TutorialMatch(GameViewController match) : MatchMode(match)
{
    public override bool OffersObjectives => false;

    public override void Init() => SeatComputerPlayers();

    public override IEnumerator Introduce()
    {
        yield break;
    }

    public override void Advise() { }

    public override void OnPlanned(PlayerAction action) => Match.CheckAllPlayersEndedTurn();

    public override void AfterVictory() => Match.GoToMenu();

    public override void AfterObjective() => Match.GoToMenu();
}
