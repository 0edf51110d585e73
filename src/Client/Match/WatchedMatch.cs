/*
 * Turns a map name from the command line into the data of a match without human players. AskedMap
 * reads and checks the name, and Prepare wraps the settings from CreateSettings in a Data marked
 * as a mock game. The seats follow from COLORS alone: the position in that array gives a seat its
 * team, its persona and its colour.
 */
namespace EmberAndOath.Client;

/// <summary>A match of six computer players, started with <c>--watch MAP</c> on the command line.</summary>
public static class WatchedMatch
{
    public const string ARGUMENT = "--watch";

    private const int ROUNDS = 15;

    private static readonly ColorType[] COLORS =
        [ColorType.BLUE, ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.MAGENTA, ColorType.CYAN];

    /// <summary>The map named on the command line; null if there is none or it doesn't exist.</summary>
    public static MapType? AskedMap =>
        Enum.TryParse(PersistentData.GetArg(ARGUMENT), ignoreCase: true, out MapType map) && MapView.mapTypes.Contains(map) ? map : null;

    public static Data Prepare(MapType map) => new() { mockGame = true, gameSettings = CreateSettings(map) };

    public static GameSettings CreateSettings(MapType map) => new()
    {
        gameName = "Watched",
        mapType = map,
        difficulty = (int)AIDifficulty.HARD,
        initialReinforcementCount = 8,
        initialTroopCountPerNation = 1,
        troopsPerNation = 0.5f,
        minReinforcementCount = 4,
        luckModifier = Game.DEFAULT_LUCK_MODIFIER,
        maxAttackRounds = ROUNDS,
        slotInfos = [.. COLORS.Select(CreateSeat)],
    };

    private static SlotInfo CreateSeat(ColorType color, int seat)
    {
        // The index is cast straight to a persona, so another colour in COLORS also needs an
        // AIPlayer with that value. Seat 2, for example, is YELLOW, team 2 and the persona with
        // the value 2.
        var persona = (AIPlayer)seat;
        List<CardType> deck = persona.GetCardDeck(AIDifficulty.HARD);
        var slot = new SlotInfo { teamId = seat };
        // The first argument counts from 1, although teamId counts from 0. ConvertAll keeps the
        // order, so the level at an index belongs to the card at the same index of the deck.
        slot.SetCpu(seat + 1, persona.GetName(), persona.GetAvatar(), persona.GetCountry(), color, persona.GetSkin(), 0,
            deck, deck.ConvertAll(card => card.GetMaxLevel()));
        return slot;
    }
}
