namespace EmberAndOath.Rules;

/// <summary>Plays a merged round without showing it.</summary>
public static class RoundPlay
{
    /// <summary>Plays the actions one after the other until the match is decided.</summary>
    /// <param name="played">Called after every action, with whether it could be carried out.</param>
    public static void Play(Game game, IEnumerable<PlayerAction> actions, Action<PlayerAction, bool>? played = null)
    {
        foreach (var action in actions)
        {
            if (game.Finished)
                return;

            bool executed = TryExecute(game, action);
            game.LastAction = action;
            played?.Invoke(action, executed);
        }
    }

    // One broken action must not stop the round for everybody.
    private static bool TryExecute(Game game, PlayerAction action)
    {
        try
        {
            if (!action.IsValid(game))
                return false;
            action.Execute(game);
            return true;
        }
        catch (Exception exception)
        {
            RulesHost.LogError($"Action failed: {action} {exception}");
            return false;
        }
    }
}
