namespace EmberAndOath.Rules;

/// <summary>Creates a match that can be played, from settings or from a saved state.</summary>
public sealed partial class Game
{
    /// <summary>Makes a new local match, ready for <see cref="StartGame"/>.</summary>
    public static Game Create(MapData map, GameSettings settings, GameContext context = GameContext.LOCAL)
    {
        var game = new Game { GameContext = context, Map = new Map(map) };
        game.Map.Init(map, game);
        game.Configure(settings);
        game.MarkComputerPlayers();
        return game;
    }

    /// <summary>Continues a match from the state that <see cref="Write"/> has saved.</summary>
    public static Game Read(string json, MapData map, GameContext context = GameContext.LOCAL)
    {
        var game = RulesJson.Read<Game>(json);
        if (!game.gameSettings.HasPossibleLuck())
            throw new InvalidDataException($"The match has {game.gameSettings.luckModifier} as its share of chance");

        game.GameContext = context;
        game.Map.Init(map, game);
        game.MarkComputerPlayers();
        return game;
    }

    public string Write() => RulesJson.Write(this);
}
