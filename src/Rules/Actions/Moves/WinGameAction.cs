/*
 * Finishes the match by objective when the settings have objectives, and otherwise makes the
 * players of other teams lose.
 */
namespace EmberAndOath.Rules;

/// <summary>Ends the match at once in the player's favour.</summary>
public sealed class WinGameAction(long userId) : PlayerAction(PlayerActionType.WIN_GAME_ACTION, userId)
{
    public WinGameAction() : this(0) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        if (game.gameSettings.objectives)
        {
            player.SetPlayerWon(true);
            game.SetGameFinishedByObjective();
            return;
        }

        // Compares teams and not players, so teammates aren't marked as lost.
        foreach (Player enemy in game.Players.Where(other => other.TeamId != player.TeamId))
            enemy.SetPlayerLost(LostReason.LOST_REASON_KILLED);
    }
}
