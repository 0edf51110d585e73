namespace EmberAndOath.Rules.Tests;

/// <summary>Deals single cards and plays single moves.</summary>
public static class CardPlay
{
    /// <summary>
    /// Anna holds territories 1 to 4 of the ring, Ben 5 to 8, each with 3 troops; 9 to 12 are neutral. Both can pay for
    /// every card.
    /// </summary>
    public static (Game Game, Player Anna, Player Ben) Start(int players = 2, int teams = 0)
    {
        Game game = TestMatch.WithNations(TestMatch.Settings(players, teams), 4, 4, players > 2 ? 4 : 0);
        game.Players.ForEach(player => player.Energy = Player.MAX_ENERGY);
        return (game, game.Players[0], game.Players[1]);
    }

    /// <summary>The id of a new card that can be played at once.</summary>
    public static int Deal(this Player player, CardType type, int level = 1)
    {
        var card = new Card(player.game.NextCardId++, type, level) { Cooldown = 0 };
        player.Cards.Add(card);
        return card.Id;
    }

    public static T Play<T>(this Game game, T action) where T : PlayerAction
    {
        Assert.Null(game.WhyRefused(action));
        action.Execute(game);
        return action;
    }

    /// <summary>What the log says about a move that is not allowed; null when it is.</summary>
    public static string? WhyRefused(this Game game, PlayerAction action)
    {
        string? reason = null;
        var log = RulesHost.Log;
        RulesHost.Log = (_, message) => reason = message;
        bool valid = action.IsValid(game);
        RulesHost.Log = log;
        Assert.Equal(valid, reason == null);
        return reason;
    }

    public static Nation Nation(this Game game, int id) => game.Map.GetNationWithId(id);
}
