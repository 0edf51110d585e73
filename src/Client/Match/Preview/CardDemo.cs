using static EmberAndOath.Rules.CardType;

namespace EmberAndOath.Client;

/// <summary>The demonstration of a card: the name of a prepared match, and the actions that are played in it one after the other.</summary>
internal sealed record CardDemo(string Match, params CardDemo.Move[] Moves)
{
    // The ids of territories on the preview's map.
    private const int SCANDINAVIA = 1, SPAIN = 2, RUSSIA = 3, ITALY = 4, BRITAIN = 5, GERMANY = 6, ARABIA = 14, ALGERIA = 40;

    // The zoom for actions that reach as far as Russia.
    private const float WIDE = 0.25f;

    // The user ids in the prepared matches.
    private const long ANNA = 1, BEN = 2, CARL = 3;

    private static readonly Dictionary<CardType, CardDemo> ALL = new()
    {
        [AIR_RAID] = new("air_strike", new Move(game => new AirRaidAction(game, ANNA, SPAIN, 1))),
        [NUCLEAR_BOMB] = new("nuclear", new Move(game => new NuclearAction(game, ANNA, SPAIN, 1))),
        [REINFORCEMENTS] = new("reinforcements", new Move(_ => new ReinforcementsAction(ANNA, SPAIN, 1))),
        [FORCED_ALIANCE] = new("blockade", Attack(CARL, GERMANY, SPAIN, 4, isCanceled: true)),
        [KILL_THE_GENERAL] = new("sniper", new Move(_ => new KillTheGeneralAction(ANNA, SPAIN, 1)),
            Attack(ANNA, SPAIN, GERMANY, 4, isCanceled: true)),
        [AIR_TRANSPORT] =
            new("air_transport", new Move(_ => new AirTransportAction(ANNA, SPAIN, RUSSIA, 4, 1))) { Middle = GERMANY, Zoom = WIDE },
        [BLOCKADE] = new("blockade", new Move(_ => new BlockadeAction(ANNA, SPAIN, 1)), Attack(CARL, GERMANY, SPAIN, 4, isCanceled: true)),
        [CHEMICAL_WARFARE] = new("chemical_warfare", new Move(_ => new ChemicalWarfareAction(ANNA, SPAIN, 1))),
        [KAMIKAZE] = new("kamikaze", new Move(game => new KamikazeAction(game, ANNA, SPAIN, GERMANY, 1))),
        [ARTILLERY] = new("artillery", new Move(game => new ArtilleryAttackAction(game, ANNA, SPAIN))),
        [MINEFIELD] = new("minefield", new Move(_ => new MinefieldAction(ANNA, SPAIN, 1)), Attack(CARL, GERMANY, SPAIN, 4)),
        [INSURGENCE] = new("insurgence", new Move(_ => new InsurgenceAction(ANNA, SPAIN, 1))),
        [PARATROOPERS] = new("paratroopers", new Move(game => new ParatroopersAction(game, ANNA, SPAIN, 1))),
        [BLITZKRIEG] =
            new("blitzkrieg", [.. Around(GERMANY, 2, SCANDINAVIA, SPAIN, RUSSIA, ITALY, BRITAIN)]) { Middle = GERMANY, Zoom = WIDE },
        [COMMS_HACK] = new("comms_hack", new Move(_ => new CommsHackAction(BEN, SPAIN, GERMANY, 1))),
        [SKELETON_ARMY] =
            new("undead", new Move(_ => new SkeletonArmyAction(ANNA, [RUSSIA, ARABIA, ALGERIA], 1))) { Middle = ITALY, Zoom = 0 },
        [ROCKETS] = new("rockets", new Move(game => new RocketAttackAction(game, ANNA, SPAIN, RUSSIA))) { Middle = GERMANY, Zoom = WIDE },
        [BUNKER] = new("bunker", new Move(game => new BunkerAction(game, ANNA, SPAIN, 1)),
            new Move(game => new AirRaidAction(game, CARL, SPAIN, 2)), Attack(CARL, GERMANY, SPAIN, 4)),
    };

    /// <summary>Attacks in all directions by the player who wears the skin.</summary>
    public static readonly CardDemo SKIN = new("skin", [.. Around(GERMANY, 3, SPAIN, RUSSIA, ITALY, BRITAIN)]);

    public const long SKIN_WEARER = ANNA;
    public const int SKIN_TERRITORY = GERMANY;

    /// <summary>The territory in the middle of the view.</summary>
    public int Middle { get; private init; } = SPAIN;

    public float Zoom { get; private init; } = 0.8f;

    /// <summary>Null for a card that has no demonstration.</summary>
    public static CardDemo? Of(CardType card) => ALL.GetValueOrDefault(card);

    private static IEnumerable<Move> Around(int from, int troops, params int[] targets) =>
        targets.Select(target => Attack(ANNA, from, target, troops));

    private static Move Attack(long player, int from, int to, int troops, bool isCanceled = false) =>
        new(game => new AttackOrTransferAction(game, player, from, to, troops), isCanceled);

    /// <param name="Plan">Creates the action just before it is played, because its constructor rolls the dice.</param>
    /// <param name="IsCanceled">Shows that the action fails.</param>
    internal readonly record struct Move(Func<Game, PlayerAction> Plan, bool IsCanceled = false);
}
