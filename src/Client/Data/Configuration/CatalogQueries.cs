namespace EmberAndOath.Client;

/// <summary>Properties of cards and skins that the server's configuration decides.</summary>
public static class CatalogQueries
{
    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>How many copies of a card a member may ask of the clan. The fewer upgrades a card has, the rarer it is.</summary>
    public static int GetClanCardRequestAmount(this CardType type, int level)
    {
        List<int> amounts = GameData.cardStatsMap.GetValueOrDefault(type)?.GetMaxLevel() switch
        {
            4 => GameData.clanCardRequestAmount3UpgradesList,
            8 => GameData.clanCardRequestAmount7UpgradesList,
            _ => GameData.clanCardRequestAmount5UpgradesList,
        };
        return amounts[Math.Clamp(level - 1, 0, amounts.Count - 1)];
    }

    public static bool IsBattlePassSkin(this SkinType skin) => GameData is { battlePassEnabled: true, battlePass: { } pass }
        && pass.steps.Exists(step => step.freeReward?.skinType == skin || step.paidReward?.skinType == skin);
}
