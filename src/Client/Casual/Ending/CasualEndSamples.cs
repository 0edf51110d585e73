/*
 * Shows the ending with different rewards and results. End starts a real game, signs in a made-up
 * user and lets one side conquer the map, so that the screen finds the end by itself.
 */
namespace EmberAndOath.Client;

internal static class CasualEndSamples
{
    private static readonly CasualGameReward[] ROAD =
    [
        new() { softCurrency = 100 }, new() { tokenBoostAmount = 50 }, new() { softCurrency = 250 }, new() { hardCurrency = 15 },
        new() { chestType = ChestType.BATTLE_GOLD },
    ];

    [Sample]
    public static void Victory(TestStage stage) => End(stage, ROAD, claimed: 2, hasWon: true);

    [Sample]
    public static void Defeat(TestStage stage) => End(stage, ROAD, claimed: 1, hasWon: false);

    /// <summary>
    /// Eleven rewards with 5 claimed make the next one index 5, the golden chest of the first ROAD.
    /// </summary>
    [Sample]
    public static void LongRoadForVip(TestStage stage) =>
        End(stage, [new() { softCurrency = 250000 }, .. ROAD, .. ROAD], claimed: 5, hasWon: true, isVip: true);

    [Sample]
    public static void WithoutRewards(TestStage stage) => End(stage, [], claimed: 0, hasWon: true);

    private static void End(TestStage stage, CasualGameReward[] rewards, int claimed, bool hasWon, bool isVip = false)
    {
        CasualGameViewController screen =
            CasualSamples.Enter(stage, CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, 0));
        var user = new UserInfo { userCasualGame = { matchesComplete = claimed }, economyInfo = { vipSubscriptionActive = { Value = isVip } } };
        // Comes after Enter, which prepares the services, and before the conquest, as the ending
        // reads the user and the rewards when it opens.
        InformationController.Instance.Initialize(user, new GameData { casualGameRewardsList = [.. rewards] }, 0, null);
        // A hit of 99 is above the usual limit of 50 troops, so one is enough for each territory.
        // The human sits at index 0.
        screen.Game!.Territories.ForEach(territory => territory.Damage(screen.Game.Players[hasWon ? 0 : 1], 99));
        stage.StepSeconds(3);
    }
}
