using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Sets up one match after the other: all alike, or, when no map was chosen, every one different.</summary>
public sealed class MatchMaker(MatchOptions options)
{
    private static readonly CardType[] playableCards =
        [.. Enum.GetValues<CardType>().Except(DeckUtils.UNSUPPORTED_CARDS)];

    private readonly List<MapData> maps = LoadMaps(options.Map);

    public (MapData Map, GameSettings Settings) NextMatch()
    {
        var map = Pick(maps);
        return (map, options.Map != null ? CreateSettings(options) : CreateVariedSettings(map));
    }

    private static List<MapData> LoadMaps(MapType? wanted)
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "Maps");
        var files = (wanted is { } one ? [one] : Enum.GetValues<MapType>())
            .Select(type => Path.Combine(folder, $"{type}.json")).Where(File.Exists).ToList();
        return files.Count > 0
            ? files.ConvertAll(file => RulesJson.Read<MapData>(File.ReadAllText(file)))
            : throw new ArgumentException($"There is no map {wanted} in {folder}");
    }

    private static GameSettings CreateSettings(MatchOptions options) => new()
    {
        gameName = "Terminal",
        mapType = options.Map ?? MapType.CLASSIC_WORLD,
        difficulty = (int)options.Difficulty,
        initialReinforcementCount = 8,
        initialTroopCountPerNation = 2,
        troopsPerNation = 0.5f,
        minReinforcementCount = 3,
        luckModifier = Game.DEFAULT_LUCK_MODIFIER,
        maxAttackRounds = options.Rounds,
        initialEnergy = options.Cards ? 50 : 0,
        selectCards = options.Cards && options.Players == 2,
        teamGame = options.Teams > 0,
        teamAmount = options.Teams,
        teamPlayerAmount = options.Teams > 0 ? options.Players / options.Teams : 0,
        slotInfos = [.. Enumerable.Range(0, options.Players).Select(seat => CreateSeat(seat, options))],
    };

    private static SlotInfo CreateSeat(int seat, MatchOptions options)
    {
        var slot = new SlotInfo { teamId = options.Teams > 0 ? seat % options.Teams : seat };
        List<CardType> deck = options.Cards ? [.. RulesHost.Random.GetItems(playableCards, Card.DECK_SLOTS).Distinct()] : [];
        slot.SetCpu(
            seat + 1, $"Player {seat + 1}", AvatarType.AVATAR_0, Country.INTERNATIONAL, ColorType.RED + seat, SkinType.DEFAULT, 0,
            deck, deck.ConvertAll(card => RulesHost.Random.Next(card.GetMaxLevel()) + 1));
        return slot;
    }

    // Anything that the setup screens can offer, as long as the map has room for it.
    private GameSettings CreateVariedSettings(MapData map)
    {
        int players = RulesHost.Random.Next(2, Game.MAX_PLAYERS + 1);
        int teams = Pick<int>(players switch { 4 => [0, 2], 6 => [0, 2, 3], _ => [0] });
        var settings = CreateSettings(options with { Players = players, Teams = teams, Cards = Maybe() });

        settings.mapType = Enum.Parse<MapType>(map.id);
        settings.initialTerritories = Maybe() ? 0 : RulesHost.Random.Next(1, map.territories.Count / players + 1);
        settings.initialTroopCountPerNation = RulesHost.Random.Next(1, 5);
        settings.selectNations = Maybe();
        settings.withCommandCenter = Maybe();
        settings.autoPlaceCommandCenter = Maybe();
        settings.objectives = map.objectives.Count >= players && Maybe();
        settings.collectMapItems = Maybe();
        settings.suddenDeath = Maybe();
        settings.maxAttackRounds = RulesHost.Random.Next(2, 20);
        settings.luckModifier = Pick([0f, 0.3f, Game.DEFAULT_LUCK_MODIFIER, 1f]);
        settings.fogType = Pick([FogType.NONE, FogType.BASIC]);
        return settings;
    }

    private static bool Maybe() => RulesHost.Random.Next(2) == 0;

    private static T Pick<T>(List<T> choices) => choices[RulesHost.Random.Next(choices.Count)];
}
