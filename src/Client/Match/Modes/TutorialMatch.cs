using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The tutorial match. Its steps decide what the player does, and when the computer players plan.</summary>
public sealed class TutorialMatch(GameViewController match) : GuidedMatch(match)
{
    private const int ROUNDS = 3;

    private TutorialCheckpoint? checkpoint;

    public override string? SaveKey => null;

    public override bool OffersObjectives => false;

    public override bool HasResultAfterObjective => false;

    public override bool OffersHints => Game.RoundNumber > ROUNDS;

    /// <summary>False if the match continues in the middle of a round.</summary>
    public override bool AnimatesFirstRound => Match.GetTurnActionsForLocalPlayer().Count == 0;

    private static UserInfo? User => InformationController.SignedInUser;

    public override Game Resume(Game entered)
    {
        checkpoint = TutorialCheckpoint.Load();
        return checkpoint is null
            ? entered
            : Game.Read(checkpoint.gameState.Write(), Match.mapViewController.MapData, GameContext.TUTORIAL);
    }

    public override void Init()
    {
        SeatComputerPlayers();
        Game.Players[0].Name = Localization.LocalizeKey(LocKey.TUTORIAL_PLAYER_NAME);
        Game.Players[0].Country = User?.accountInfo.displayCountry.Value ?? Country.INTERNATIONAL;
        if (Game.gameSettings.mapType == MapType.TUTORIAL)
            Game.reinforcementsCalculator = new TutorialReinforcementsCalculator();
        tutorialViewController.Begin(checkpoint?.id ?? 0);
        foreach (PlayerAction action in checkpoint?.turnActions.Values.SelectMany(planned => planned) ?? [])
            Match.Planner.Add(action, allowWhileSimulating: false);

        Match.gameMusicController.QueuePlanningMusic();
    }

    // Shows the player his objective, to which the steps will lead, until he closes it.
    public override IEnumerator Introduce()
    {
        Match.MapModes.ShowObjective(Game.GetLocalPlayer()!);
        yield return Wait.While(() => Match.ObjectiveInfoMode);
    }

    public override void OnPlanned(PlayerAction action)
    {
        if (action is EndTurnAction && Match.IsLocal(action) && Game.AttackRoundNumber == ROUNDS && User is { statsInfo.tutorialStep: 0 })
            tutorialViewController.LogStep($"{TutorialViewController.Variant}_0_did_end_turn_3", unique: false);
        base.OnPlanned(action);
    }

    // Not earlier, so that a player who closes the window in the middle of the match is taught at the next start.
    public override void OnLeaving()
    {
        PersistentData.SetInt(Variables.TUTORIAL_MATCH_PLAYED, User?.statsInfo.tutorialStep ?? 0);
        PersistentData.Save();
    }
}
