/*
 * Sets up the signed-in state that derived tests read and change. The constructor puts an
 * InformationController on a new stage and initializes it with a user and the parsed
 * Configuration; Information, Me and GameData then reach that state through
 * InformationController.Instance and keep no copy here. xUnit creates the class anew for each test
 * and disposes it afterwards, so a stage lives for one test.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>A test with a signed-in player whose record is empty except for the id, a small configuration, and a clock that doesn't move.</summary>
public abstract class RecordTest : IDisposable
{
    /// <summary>A Wednesday, 12:00 UTC. The device's clock shows another time.</summary>
    protected const long NOW = 1_798_027_200_000;
    /// <summary>
    /// Counted in milliseconds, as NOW is, so that a test can write NOW + 2 * HOUR.
    /// </summary>
    protected const long SECOND = 1000, MINUTE = 60 * SECOND, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
    protected const long MY_ID = 7;

    protected RecordTest()
    {
        // Must come before Initialize, because the next line already looks the controller up
        // through its static Instance.
        Stage.Root.AddChild(new SceneObject("Records", new InformationController()));
        Information.Initialize(new UserInfo { accountInfo = { userId = MY_ID } }, SharedJson.Read<GameData>(Configuration()), 0, []);
    }

    protected TestStage Stage { get; } = new();

    protected static InformationController Information => InformationController.Instance;

    protected static UserInfo Me => Information.UserInfo;

    protected static GameData GameData => Information.GameData;

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Builds a new tree on each call, so a test can alter a value before reading it and leave
    /// other tests alone. Several tables are texts that hold JSON themselves, such as "[1000,
    /// 2000,-3000]", so their content needs a parse of its own after the outer object.
    /// </summary>
    protected static JObject Configuration() => JObject.FromObject(new
    {
        serverTime = NOW,
        rankedPointsV3 = "[1000, 2000,-3000]", teamRankedPoints = "[1]", rankedPoints1V1 = "[1]",
        gameEventPointsV2 = "[1]", teamGameEventPoints = "[1]", seasonHardCurrencyReward = "[1]",
        rankedLeagueStepsV3 = "[100, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1100]",
        rankedLossMultiplierV2 = "[0.5, 1.25]", rankedLossMultiplier1V1 = "[1]", chestRewardMultiplierV2 = "[1]",
        chestSequence = "[BATTLE_SILVER, FREE]",
        clanCardRequestAmount3Upgrades = "[3]", clanCardRequestAmount5Upgrades = "[5, 50]", clanCardRequestAmount7Upgrades = "[7]",
        deviceSafeAreas = "{'Slate': {'x': 10, 'y': 20, 'w': 300, 'h': 400}}",
        casualGameRewards = "[{'softCurrency': 5}]",
        chests = new[] { new { type = "FREE", cooldownInSeconds = 100 }, new { type = "OF_TOMORROW", cooldownInSeconds = 1 } },
        cardStats = new[] { new { type = "MEDIC", upgradeCards = new[] { 2, 4, 10, 20 }, upgradeSoftCosts = new[] { 5, 50, 500, 5000 } } },
        seasons = new[] { new { season = 3 } },
        rankedRewards = new[] { new { _id = "first", pointsRequired = 500 }, new { _id = "second", pointsRequired = 1000 } },
    });
}
