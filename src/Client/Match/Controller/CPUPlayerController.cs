using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plans the turn of one computer player in every round.</summary>
public sealed class CPUPlayerController : Component
{
    private const float HUMAN_DELAY_SECONDS = 5;

    private Routine? turns;

    public required GameViewController GameViewController { get; init; }

    /// <summary>A resync replaces the <see cref="Game"/> with all its players, and sets this anew.</summary>
    public required Player Player { get; set; }

    public required AIDifficulty Difficulty { get; init; }

    // In a match with a reward, an instant turn would give away which players are computers.
    private bool SimulateHuman => Data.Instance.gameContext != GameContext.FIXED && GameViewController.Game.gameSettings.HasReward();

    public void Enable()
    {
        if (turns is null or { IsFinished: true })
            turns = StartRoutine(PlayTurns());
    }

    /// <summary>Actions that are planned already stay in the plan.</summary>
    public void Disable() => turns?.Stop();

    private IEnumerator PlayTurns()
    {
        while (true)
        {
            yield return Wait.Until(() => GameViewController.CanMakeActions(Player));
            yield return Wait.Seconds(SimulateHuman ? HUMAN_DELAY_SECONDS : 0);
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
            // End the turn all the same, or the round would never play.
            Log.Error($"{Player.Name} can't plan his turn", error);
            if (GameViewController.CanMakeActions(Player))
                GameViewController.PlayAction(new EndTurnAction(Player.UserId, false));
        }
    }
}
