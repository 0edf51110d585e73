namespace EmberAndOath.Client;

/// <summary>A match on the world map, arranged so that any card can be played in it: Anna's Germany against Ben's Russia.</summary>
public sealed class CardTable
{
    public const long ANNA = 1, BEN = 2, CARL = 3;
    public const int SCANDINAVIA = 1, SPAIN = 2, RUSSIA = 3, ITALY = 4, BRITAIN = 5, GERMANY = 6, ARABIA = 14, BRAZIL = 25, ALGERIA = 40;

    private const int LEVEL = 4;

    private static readonly (int Territory, long Owner, int Troops)[] FRONT =
    [
        (GERMANY, ANNA, 12), (SCANDINAVIA, ANNA, 3), (BRAZIL, ANNA, 2), (RUSSIA, BEN, 9), (SPAIN, BEN, 5), (ALGERIA, BEN, 1), (BRITAIN, BEN, 1),
        (ITALY, CARL, 4), (ARABIA, CARL, 2),
    ];

    public CardTable(Game game)
    {
        Game = game;
        foreach ((int territory, long owner, int troops) in FRONT)
            Give(territory, owner, troops);
        foreach (Player player in game.Players)
        {
            player.Cards.Clear();
            player.Alliances.Clear();
        }

        game.GetPlayerWithId(ANNA)!.PreviousTroopsLostInTurn[GERMANY] = 4;
    }

    public Game Game { get; }

    public void Give(int territory, long? owner, int troops)
    {
        Nation nation = Game.Map.GetNationWithId(territory);
        nation.Owner?.NationsOwnedIds.Remove(territory);
        nation.Owner = null;   // removes artillery, and ends a blockade
        nation.Owner = owner is { } id ? Game.GetPlayerWithId(id) : null;
        nation.Troops = troops;
        nation.Owner?.AddNationOwned(territory);
    }

    /// <returns>The id of the card, which is ready to be played.</returns>
    public int Deal(long userId, CardType type)
    {
        Player player = Game.GetPlayerWithId(userId)!;
        player.Energy = Player.MAX_ENERGY;
        player.Cards.Add(new Card(Game.NextCardId++, type, Math.Min(LEVEL, type.GetMaxLevel())) { Cooldown = 0 });
        return player.Cards[^1].Id;
    }

    public long Ally(long userId)
    {
        Game.GetPlayerWithId(userId)!.TeamId = Game.GetPlayerWithId(ANNA)!.TeamId;
        Game.GetPlayerWithId(ANNA)!.TerritoryTransfersAvailable = 1;
        return userId;
    }

    /// <summary>Gives a territory artillery and one rocket.</summary>
    public int Arm(int territory)
    {
        Nation nation = Game.Map.GetNationWithId(territory);
        nation.ArtilleryAmmo = 6;
        nation.ArtilleryLevel = LEVEL;
        nation.Rockets = new Rockets { ammo = 1, level = LEVEL };
        return territory;
    }

    public int Fortify(int territory)
    {
        Game.Map.GetNationWithId(territory).Bunker = new Bunker { health = 3, level = LEVEL };
        return territory;
    }

    /// <param name="luck">From 0 to 1; at 0 the plane is shot down.</param>
    public AirRaidAction RaidThroughFlak(float luck)
    {
        Deal(BEN, CardType.FLAK_TOWER);
        return new AirRaidAction(Game, ANNA, RUSSIA, Deal(ANNA, CardType.AIR_RAID)) { random = luck };
    }
}
