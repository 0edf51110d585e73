using EmberAndOath.Rules;

namespace EmberAndOath.Prepared;

/// <summary>A match that begins the same way for everybody. The first side is the player's; the computer plays the others.</summary>
/// <param name="Name">Of its file.</param>
public sealed record PreparedMatch(string Name, GameSettings Settings, params Side[] Sides)
{
    /// <summary>Neutral territories that have other numbers of troops than the settings say.</summary>
    public (int Territory, int Troops)[] Neutral { get; init; } = [];

    /// <summary>True if the match has a goal of its own in place of the map's objectives. The objective's button shows it.</summary>
    public bool HasOwnGoal { get; init; }

    /// <summary>True for a match that the game expects to have started already.</summary>
    public bool IsStarted { get; init; }

    public Game Create(MapData map)
    {
        Settings.slotInfos = [.. Sides.Select(Seat)];
        Game game = Game.Create(map, Settings);
        game.Players = [.. Settings.slotInfos.Select(slot => game.GetPlayerWithId(slot.userId)!)];
        game.Map.Nations.ForEach(nation => nation.Owner = null);
        Occupy(game, null, Neutral);
        foreach ((Player player, Side side) in game.Players.Zip(Sides))
        {
            Occupy(game, player, side.Land);
            player.NationsOwnedIds = [.. side.Land.Select(land => land.Territory)];
            player.ObjectiveId = side.ObjectiveId;
            player.CommandCenterNationId = side.Headquarters;
            player.FixedReinforcements = side.Income.Length > 0 ? [0, .. side.Income] : [];
        }

        if (game.FindFault() is { } fault)
            throw new InvalidDataException($"{Name}: {fault}");

        // Set after the match was created, because it would otherwise have drawn objectives for all players.
        Settings.objectives = HasOwnGoal || Sides[0].ObjectiveId != 0;
        if (IsStarted)
            game.StartGame();
        return game;
    }

    private static void Occupy(Game game, Player? owner, (int Territory, int Troops)[] land)
    {
        foreach ((int territory, int troops) in land)
        {
            game.Map.GetNationWithId(territory).Owner = owner;
            game.Map.GetNationWithId(territory).Troops = troops;
        }
    }

    // The player's account replaces the id of the first seat. The others have negative ids, which no account has.
    private static SlotInfo Seat(Side side, int index) => new()
    {
        slotState = index == 0 ? SlotState.HUMAN : SlotState.CPU, userId = index == 0 ? 1 : -index, teamId = index,
        alias = side.Name, colorType = side.Color, avatarType = side.Avatar, country = side.Country, cards = [.. side.Cards],
        cardLevels = side.CardLevel > 1 ? [.. side.Cards.Select(_ => side.CardLevel)] : [],
    };
}
