/*
 * Each sample enters a match and steps it until an action of the wanted kind begins, then lets it
 * run for some seconds and stops the clock, so that the stage stays in the middle of the playback.
 * The samples differ in the delay and in the predicate they pass to Play, which does all the
 * stepping. Followed also changes two settings, and must do so before Play enters the match.
 */
namespace EmberAndOath.Client;

/// <summary>A round of a real match, paused in the middle of its playback.</summary>
internal static class RoundSamples
{
    private const int ROUNDS = 4;

    [Sample]
    public static void Reinforcements(TestStage stage) => Play(stage, 0.4, action => action is PlaceTroopAction);

    [Sample]
    public static void Card(TestStage stage) =>
        Play(stage, 0.6, action => action is CardAction and not MinefieldAction && action.GetNationIds().Count > 0);

    [Sample]
    public static void Attack(TestStage stage) => Play(stage, 0.3, IsConquest);

    [Sample]
    public static void Losses(TestStage stage) => Play(stage, 0.7, IsConquest);

    [Sample]
    public static void Conquest(TestStage stage) => Play(stage, 2.25, IsConquest);

    [Sample]
    public static void Continent(TestStage stage) =>
        Play(stage, 3.6, action => action is AttackOrTransferAction { AttackOutcome: { conquest: true } outcome }
            && outcome.toNation.Continent.IsOwnedBy(outcome.attacker!));

    /// <summary>With the list of the round's actions, and a camera that follows them.</summary>
    [Sample]
    public static void Followed(TestStage stage)
    {
        SettingsController.ShowRoundActionList = true;
        SettingsController.ActionAutofocus = true;
        Play(stage, 3.4, action => action is AttackOrTransferAction { AttackOutcome: null, TransferOutcome: null });
    }

    private static bool IsConquest(PlayerAction action) =>
        action is AttackOrTransferAction { AttackOutcome: { conquest: true, attackingLosses: > 0 } };

    private static void Play(TestStage stage, double seconds, Func<PlayerAction, bool> isWanted)
    {
        GameSettings settings = SampleMatch.Settings();
        // Zip pairs the seats by position and stops at the shorter list, so a surplus seat would
        // keep its own cards.
        foreach ((SlotInfo seat, SlotInfo dealt) in settings.slotInfos.Zip(WatchedMatch.CreateSettings(settings.mapType).slotInfos))
        {
            seat.cards = dealt.cards;
            seat.cardLevels = dealt.cardLevels;
        }

        GameViewController match = SampleMatch.Enter(stage, settings, ROUNDS).WaitForPlanning(stage);

        bool isThere = false;
        // The flag only ever turns on, so a later action in the same step that isn't wanted can't
        // clear it.
        EventsManager.Instance.OnActionBeganExecution += (_, action) => isThere |= isWanted(action);
        // A match that finishes without a wanted action also ends the loop; the sample then shows
        // that match's end.
        while (!isThere && !match.Game.Finished)
        {
            // The local player passes each turn, otherwise the match would wait for them and the
            // loop would not end.
            if (!match.Opening.IsRunning && match.CanMakeActions(match.Game.GetLocalPlayer()!))
                match.PlayAction(new EndTurnAction(match.Game.GetLocalPlayer()!.UserId, false));
            stage.Step();
        }

        stage.StepSeconds(seconds);
        GameTime.Scale = 0;
    }
}
