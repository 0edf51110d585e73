/*
 * Turns the raw texts and lists of the server's configuration into typed lists and lookup maps.
 * Json.NET calls Unpack when it has filled an object; Unpack parses the plain lists, then the JSON
 * texts, then indexes the catalogs by key, and finally starts the server clock. The plain lists
 * are required and throw when missing, whereas texts read through Optional fall back to a default.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.Serialization;
using SkiaSharp;

namespace EmberAndOath.Client;

// Fills the fields that the game reads from the texts and lists that the server sends.
public sealed partial class GameData
{
    /// <summary>
    /// Empties the collections in place, so whoever holds a reference to one sees it empty too. Raw
    /// texts, numbers and the battle pass keep their values.
    /// </summary>
    public void Clear()
    {
        // The non-generic interfaces let collections of different element types share one loop. A
        // collection is emptied only if it is listed here or among the maps below.
        IList[] lists =
        [
            rankedPointsList, teamRankedPointsList, rankedPoints1V1List, gameEventPointsList, teamGameEventPointsList,
            rankedLeagueStepsList, rankedLossMultiplierList, rankedLossMultiplier1V1List, chestSequenceList, chestRewardMultiplierList,
            clanCardRequestAmount5UpgradesList, clanCardRequestAmount3UpgradesList, clanCardRequestAmount7UpgradesList,
            seasonHardCurrencyRewardList, casualGameRewardsList, gameModeRotationList, friendlyDraftExcludedCards,
            virtualCurrencyProducts, storeProducts, gameEvents, matchSettings, news, chests, cardStats, rankedRewards, seasons, offers,
        ];
        IDictionary[] maps = [virtualCurrencyProductsMap, storeProductsMap, gameEventsMap, matchSettingsMap, chestsMap, cardStatsMap];
        Array.ForEach(lists, list => list.Clear());
        Array.ForEach(maps, map => map.Clear());
    }

    /// <summary>
    /// Runs after the members are set, because the steps read the raw texts and catalogs. An object
    /// made with new doesn't pass through here and keeps its empty collections.
    /// </summary>
    [OnDeserialized]
    private void Unpack(StreamingContext context)
    {
        UnpackLists();
        UnpackJson();
        IndexCatalogs();
        // Stores the received time unchanged; the purpose is to record the device's time along
        // with it, from which GetServerTimestamp counts.
        SetServerTime(serverTime);
    }

    /// <summary>
    /// Assigns new lists instead of refilling the old ones. An exception in one line leaves the
    /// lists after it unfilled.
    /// </summary>
    private void UnpackLists()
    {
        rankedPointsList = Integers(rankedPointsV3);
        teamRankedPointsList = Integers(teamRankedPoints);
        rankedPoints1V1List = Integers(rankedPoints1V1);
        gameEventPointsList = Integers(gameEventPointsV2);
        teamGameEventPointsList = Integers(teamGameEventPoints);
        rankedLeagueStepsList = Integers(rankedLeagueStepsV3);
        rankedLossMultiplierList = Decimals(rankedLossMultiplierV2);
        rankedLossMultiplier1V1List = Decimals(rankedLossMultiplier1V1);
        // Accepts a chest type's exact name or its number; an unknown name throws.
        chestSequenceList = Pieces(chestSequence, Enum.Parse<ChestType>);
        chestRewardMultiplierList = Decimals(chestRewardMultiplierV2);
        clanCardRequestAmount5UpgradesList = Integers(clanCardRequestAmount5Upgrades);
        clanCardRequestAmount3UpgradesList = Integers(clanCardRequestAmount3Upgrades);
        clanCardRequestAmount7UpgradesList = Integers(clanCardRequestAmount7Upgrades);
        seasonHardCurrencyRewardList = Integers(seasonHardCurrencyReward);
    }

    /// <summary>
    /// Optional gets the field's current value as its default, which on a new object is the empty
    /// collection from the initializer. The safe areas and the casual rewards are read without such
    /// a default.
    /// </summary>
    private void UnpackJson()
    {
        deviceSafeAreasMap = SharedJson.Read<Dictionary<string, SKRect>>(deviceSafeAreas);
        disableAdsMap = Optional(disableAds, disableAdsMap);
        amplitudeAnalyticsEventFilterMap = Optional(amplitudeAnalyticsEventFilter, amplitudeAnalyticsEventFilterMap);
        gameModeRotationList = Optional(gameModeRotation, gameModeRotationList);
        friendlyDraftExcludedCards = Optional(friendlyDraftExcludedCardTypes, friendlyDraftExcludedCards);
        casualGameRewardsList = SharedJson.Read<List<CasualGameReward>>(casualGameRewards);
    }

    /// <summary>
    /// Entries whose type is UNSUPPORTED stay in the lists but are missing from the maps, so a loop
    /// over a list may meet them where a lookup can't.
    /// </summary>
    private void IndexCatalogs()
    {
        virtualCurrencyProductsMap = Index(virtualCurrencyProducts, product => product.type, VirtualCurrencyProductType.UNSUPPORTED);
        storeProductsMap = Index(storeProducts, product => product.type, StoreProductType.UNSUPPORTED);
        gameEventsMap = Index(gameEvents, gameEvent => gameEvent.type, GameEventType.UNSUPPORTED);
        // No name equals null, so no setting is left out.
        matchSettingsMap = Index(matchSettings, setting => setting.name, unknown: null);
        chestsMap = Index(chests, chest => chest.type, ChestType.UNSUPPORTED);
        cardStatsMap = Index(cardStats, stat => stat.type, CardType.UNSUPPORTED);
    }

    private static List<int> Integers(string? text) => Pieces(text, piece => int.Parse(piece, CultureInfo.InvariantCulture));

    /// <summary>
    /// The invariant culture keeps "1.5" readable on devices whose language writes a decimal comma.
    /// </summary>
    private static List<float> Decimals(string? text) => Pieces(text, piece => float.Parse(piece, CultureInfo.InvariantCulture));

    /// <summary>Parses "[1, 2, 3]". Throws if the list is missing or empty, since the game can't run without it.</summary>
    private static List<T> Pieces<T>(string? text, Func<string, T> parse) =>
        [.. string.Concat((text ?? "").Split('[', ']', ' ')).Split(',').Select(parse)];

    /// <summary>Returns the default if the text is missing or empty, since the game can run without it.</summary>
    private static T Optional<T>(string? json, T otherwise) => json?.Trim() is null or "" or "null" ? otherwise : SharedJson.Read<T>(json);

    /// <summary>
    /// Maps each entry by its key, except those whose key equals the unknown one. An empty catalog
    /// gives an empty map.
    /// </summary>
    private static Dictionary<TKey, T> Index<TKey, T>(List<T> catalog, Func<T, TKey> keyOf, TKey? unknown) where TKey : notnull
    {
        Dictionary<TKey, T> index = [];
        // Assigning through the indexer lets the last entry with a key win, where Add would throw
        // on a duplicate.
        foreach (T entry in catalog.Where(entry => !keyOf(entry).Equals(unknown)))
            index[keyOf(entry)] = entry;
        return index;
    }
}
