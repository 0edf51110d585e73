using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Sits at a computer's seat and plans its turn in every round, as a person does with tools.</summary>
public sealed class CPUPlayerController : Component
{
    private const float HUMAN_DELAY = 5;

    private Routine? turns;

    public required GameViewController GameViewController { get; init; }

    /// <summary>Another one when the match was replaced by a newer state of it.</summary>
    public required Player Player { get; set; }

    public required AIDifficulty Difficulty { get; init; }

    // Where people play for something, nobody should notice at once who is a computer.
    private bool SimulateHuman => Data.Instance.gameContext != GameContext.FIXED && GameViewController.Game.gameSettings.HasReward();

    public void Enable()
    {
        if (turns is null or { IsFinished: true })
            turns = StartRoutine(PlayTurns());
    }

    /// <summary>Stops in the middle of a turn; what is planned already stays.</summary>
    public void Disable() => turns?.Stop();

    private IEnumerator PlayTurns()
    {
        while (true)
        {
            yield return Wait.Until(() => GameViewController.CanMakeActions(Player));
            yield return Wait.Seconds(SimulateHuman ? HUMAN_DELAY : 0);
            _DoActionPlayAtTheSameTime();
        }
    }

    private void _DoActionPlayAtTheSameTime()
    {
        try
        {
            new ComputerTurn(GameViewController, Player, Difficulty).Play();
        }
        catch (Exception error)
        {
            // The turn ends all the same, or the others would wait for ever.
            Log.Error($"{Player.Name} can't plan his turn", error);
            if (GameViewController.CanMakeActions(Player))
                GameViewController.PlayAction(new EndTurnAction(Player.UserId, false));
        }
    }
}
