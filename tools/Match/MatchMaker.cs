/*
 * Creates the setup of each match from the options, one per call of NextMatch. The maps are read
 * once, at construction; a running number then chooses the map, unless the rules are varied, and
 * shifts mixed difficulties over the seats. Varied settings begin as the usual ones and have parts
 * replaced by random draws. These draws come from RulesHost.Random, which must have its seed
 * before the first NextMatch, and adding or moving one changes what follows from the same seed.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Sets up one match after the other, with the usual rules or with random ones.</summary>
public sealed class MatchMaker(MatchOptions options)
{
    private static readonly CardType[] playableCards =
        [.. Enum.GetValues<CardType>().Except(DeckUtils.UNSUPPORTED_CARDS)];

    // These two are for duels and lessons. Nobody can choose them for more players.
    private static readonly MapType[] smallMaps = [MapType.VERSUS, MapType.TUTORIAL];

    /// <summary>
    /// Read while the object is constructed, so a missing map shows up there as an
    /// ArgumentException and not in the middle of a run.
    /// </summary>
    private readonly List<MapData> maps = LoadMaps(options);
    private int number;

    public MatchSetup NextMatch()
    {
        // Raised before anything else, since both the map and GetDifficulty depend on it. The
        // first match has number 1, so of several maps the second comes first; a single map always
        // has index 0.
        number++;
        var map = options.IsVaried ? Pick(maps) : maps[number % maps.Count];
        var settings = options.IsVaried
            ? CreateVariedSettings(map)
            : CreateSettings(map, options.Players ?? Game.MAX_PLAYERS, options.Teams, options.Cards);
        // User ids begin at 1, as in CreateSeat. The dictionary covers the highest possible number
        // of seats, even if fewer play.
        return new MatchSetup(map, settings, Enumerable.Range(0, Game.MAX_PLAYERS).ToDictionary(seat => seat + 1L, GetDifficulty));
    }

    private static List<MapData> LoadMaps(MatchOptions options)
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "assets", "Maps");
        // A map named in the options is taken whatever the number of players. Otherwise the small
        // maps drop out only if more than two players were asked for.
        var wanted = options.Map is { } one ? [one] : Enum.GetValues<MapType>().Except(options.Players > 2 ? smallMaps : []);
        // Map types without a file are left out silently; it is an error only if none remains.
        var files = wanted
            .Select(type => Path.Combine(folder, $"{type}.json")).Where(File.Exists).ToList();
        return files.Count > 0
            ? files.ConvertAll(file => RulesJson.Read<MapData>(File.ReadAllText(file)))
            : throw new ArgumentException($"There is no map {options.Map} in {folder}");
    }

    // What the setup screen offers to a player who changes nothing.
    private GameSettings CreateSettings(MapData map, int players, int teams, bool cards) => new()
    {
        gameName = "Terminal",
        mapType = Enum.Parse<MapType>(map.id),
        difficulty = (int)(options.Difficulty ?? AIDifficulty.MEDIUM),
        initialReinforcementCount = 8,
        initialTroopCountPerNation = 1,
        troopsPerNation = 0.5f,
        minReinforcementCount = 4,
        luckModifier = Game.DEFAULT_LUCK_MODIFIER,
        maxAttackRounds = options.Rounds,
        objectives = map.objectives.Count >= players,
        selectCards = cards && players == 2,
        teamGame = teams > 0,
        teamAmount = teams,
        teamPlayerAmount = teams > 0 ? players / teams : 0,
        slotInfos = [.. Enumerable.Range(0, players).Select(seat => CreateSeat(seat, teams, cards))],
    };

    /// <summary>
    /// Teams are dealt in turn: with two teams, seats 0 to 5 get 0, 1, 0, 1, 0, 1. Without teams
    /// each seat is a team of its own. The levels run parallel to the deck, each card at its
    /// highest.
    /// </summary>
    private SlotInfo CreateSeat(int seat, int teams, bool cards)
    {
        var slot = new SlotInfo { teamId = teams > 0 ? seat % teams : seat };
        var persona = (AIPlayer)seat;
        List<CardType> deck = cards ? persona.GetCardDeck(GetDifficulty(seat)) : [];
        slot.SetCpu(
            seat + 1, $"Player {seat + 1}", persona.GetAvatar(), persona.GetCountry(), ColorType.RED + seat, persona.GetSkin(), 0,
            deck, deck.ConvertAll(card => card.GetMaxLevel()));
        return slot;
    }

    /// <summary>
    /// Mixed difficulties move on by one per match, so that no seat keeps the same one. The cast
    /// relies on the values of AIDifficulty counting up from 0 without gaps.
    /// </summary>
    private AIDifficulty GetDifficulty(int seat) =>
        options.Difficulty ?? (AIDifficulty)((seat + number) % Enum.GetValues<AIDifficulty>().Length);

    // Anything that the setup screens can offer, as long as the map has room for it.
    private GameSettings CreateVariedSettings(MapData map)
    {
        // The upper bound of Next is exclusive, hence the + 1 to include a full table.
        int players = RulesHost.Random.Next(2, Game.MAX_PLAYERS + 1);
        // Only splits into equal teams are offered: four players as 2 x 2, six as 2 x 3 or 3 x 2,
        // other numbers without teams.
        int teams = Pick<int>(players switch { 4 => [0, 2], 6 => [0, 2, 3], _ => [0] });
        var settings = CreateSettings(map, players, teams, cards: Maybe());

        // The decks made by CreateSettings serve here only to tell who has cards; those seats get
        // random ones, and empty decks stay empty.
        foreach (var slot in settings.slotInfos.Where(slot => slot.cards.Count > 0))
            DealAnyCards(slot);
        settings.handicap = Maybe();
        if (settings.handicap)
            foreach (var slot in settings.slotInfos)
                slot.handicap = RulesHost.Random.Next(6);
        settings.initialEnergy = Pick([0, 50, Player.MAX_ENERGY]);
        // The division keeps the total within the map: 42 territories and 6 players allow 1 to 7
        // each, at most 42 together.
        settings.initialTerritories = Maybe() ? 0 : RulesHost.Random.Next(1, map.territories.Count / players + 1);
        settings.initialTroopCountPerNation = RulesHost.Random.Next(1, 5);
        settings.selectNations = Maybe();
        settings.withCommandCenter = Maybe();
        settings.autoPlaceCommandCenter = Maybe();
        // The random draw is made only if the map has enough objectives, so the map also
        // influences the draws after it.
        settings.objectives = map.objectives.Count >= players && Maybe();
        settings.collectMapItems = Maybe();
        settings.maxAttackRounds = RulesHost.Random.Next(2, 20);
        settings.luckModifier = Pick([0f, 0.3f, Game.DEFAULT_LUCK_MODIFIER, 1f]);

        // Without luck, two equals can take the same territories from each other for ever.
        settings.suddenDeath = settings.luckModifier > 0 && Maybe();
        settings.fogType = Pick([FogType.NONE, FogType.BASIC]);
        return settings;
    }

    private static void DealAnyCards(SlotInfo slot)
    {
        // GetItems can draw the same card twice. Distinct removes the repeats, so a deck may have
        // fewer cards than slots.
        slot.cards = [.. RulesHost.Random.GetItems(playableCards, Card.DECK_SLOTS).Distinct()];
        // One level per card in the same order, so this must follow the new deck. A highest level
        // of 3 gives 1, 2 or 3.
        slot.cardLevels = slot.cards.ConvertAll(card => RulesHost.Random.Next(card.GetMaxLevel()) + 1);
    }

    private static bool Maybe() => RulesHost.Random.Next(2) == 0;

    private static T Pick<T>(List<T> choices) => choices[RulesHost.Random.Next(choices.Count)];
}
