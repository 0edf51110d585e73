using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Every card in a real match with the whole map, at its best moment. "Shots film" shows one from its beginning.</summary>
public static class CardSamples
{
    // Pictures are drawn a second after the sample was built.
    private const double BEFORE = 1;

    [Sample]
    public static IEnumerable<Sample> All() => CardShow.ALL.Select(show => new Sample(show.Name, stage =>
    {
        Begin(stage, show, delay: Math.Max(0, BEFORE - show.BestMoment));
        stage.StepSeconds(Math.Max(0, show.BestMoment - BEFORE));
    }));

    /// <summary>The panel with the longest text, and with the longest names.</summary>
    [Sample]
    public static void LongNames(TestStage stage) => Begin(stage, CardShow.Named(nameof(CardType.STEAL_CARD)), names: SampleMatch.LONG_NAMES);

    /// <summary>A nuclear strike, gas and a bombardment at once and repeatedly, which is more than any round shows. For "Shots bench".</summary>
    [Sample]
    public static void Worst(TestStage stage)
    {
        GameViewController match = Enter(stage);
        foreach (string name in (string[])[nameof(CardType.NUCLEAR_BOMB), nameof(CardType.CHEMICAL_WARFARE), "Bombardment"])
            match.StartRoutine(Repeat(match, CardShow.Named(name)));
        stage.StepSeconds(2);
    }

    /// <param name="zoom">From 0 for the whole map to 1.</param>
    /// <returns>The controller of the action, which starts after the delay.</returns>
    public static ActionViewController Begin(TestStage stage, CardShow show, double delay = 0, float zoom = 0, string[]? names = null)
    {
        GameViewController match = Enter(stage, names);
        PlayerAction action = show.Plan(new CardTable(match.Game));
        match.mapViewController.UpdateAll();
        if (zoom > 0)
            match.cameraController.MoveToNation(match.Game.Map.GetNationWithId(CardTable.GERMANY), zoom, immediate: true);
        ActionViewController view = match.CreateActionView(action);
        match.StartRoutine(Routines.After((float)delay, () =>
        {
            match.headerPlayerListViewController.SetHighlightedPlayer(action.UserId);
            view.Run(match.CreateRunParameters());
        }));
        return view;
    }

    /// <summary>Enters a match in which the computer players do nothing.</summary>
    public static GameViewController Enter(TestStage stage, string[]? names = null)
    {
        GameViewController match = SampleMatch.Enter(stage, SampleMatch.Settings(names: names), rounds: 3).WaitForPlanning(stage);
        match.SimulateRound([new SetPlayerPhaseAction { UserId = CardTable.ANNA }]);
        match.CpuPlayerControllers.ForEach(computer => computer.Disable());
        stage.StepUntil(() => !match.IsSimulating);
        return match;
    }

    private static IEnumerator Repeat(GameViewController match, CardShow show)
    {
        while (true)
        {
            ActionViewController view = match.CreateActionView(show.Plan(new CardTable(match.Game)));
            view.Run(match.CreateRunParameters());
            yield return Wait.Until(() => view.Finished);
            view.SceneObject.Destroy();
        }
    }
}
