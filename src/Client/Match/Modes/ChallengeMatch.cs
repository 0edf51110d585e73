/*
 * Runs the general's part in the challenge and records a pass. Introduce states the objective,
 * Advise speaks in the last three rounds, and a win or a final loss leads to End, which gives the
 * verdict and makes a click on the general quit the match. OnDestroy takes that listener off
 * again.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The challenge, a prepared match of ten rounds. The general speaks at its beginning and at its end.</summary>
public sealed class ChallengeMatch(GameViewController match) : LocalMatch(match)
{
    /// <summary>
    /// GetAdvice counts the round being played as one that is left: in round 8 it says 10 + 1 - 8 =
    /// 3, in round 9 it says 2.
    /// </summary>
    private const int ROUNDS = 10;

    public override string? SaveKey => null;

    public override bool OffersObjectives => false;

    /// <summary>As <see cref="Localization.Say"/> returns it; null in most rounds.</summary>
    public static string? GetAdvice(int attackRound) => attackRound switch
    {
        ROUNDS - 2 or ROUNDS - 1 => Localization.Say(LocKey.CHALLENGE_GENERAL_X_ROUNDS_MORE, ROUNDS + 1 - attackRound),
        ROUNDS => Localization.Say(LocKey.CHALLENGE_GENERAL_LAST_ROUND),
        _ => null,
    };

    public override IEnumerator Introduce()
    {
        yield return LetGeneralSay(Localization.Say(LocKey.CHALLENGE_STALINGRAD_OBJECTIVE));
    }

    public override void Advise() => LetGeneralAdvise(GetAdvice(Game.AttackRoundNumber));

    public override void OnPlayerWon(Player player, bool hasLocalSideWon) => End(isPassed: Game.IsPlayerLocal(player));

    public override void OnPlayerLost(Player player, bool hasLocalSideWon)
    {
        // A loss matters only once the game is over; when a player drops out earlier, the
        // challenge goes on.
        if (Game.Finished && !hasLocalSideWon)
            End(isPassed: false);
    }

    protected override void OnDestroy() => GeneralViewController.Instance?.GeneralClicked -= Match.Exit.Quit;

    private void End(bool isPassed)
    {
        GeneralViewController.Instance.GeneralClicked.SetListener(Match.Exit.Quit);
        LetGeneralAdvise(Localization.Say(isPassed
            ? LocKey.CHALLENGE_STALINGRAD_COMPLETE_DESCRIPTION
            : LocKey.CHALLENGE_STALINGRAD_FAILED_DESCRIPTION));
        // A failed try writes nothing, so an earlier pass stays recorded.
        if (!isPassed)
            return;

        PersistentData.SetBool(Variables.CHALLENGE_PASSED, true);
        PersistentData.Save();
    }
}
