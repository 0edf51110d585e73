namespace EmberAndOath.Client;

/// <summary>Which chest stands on the home page, and what it takes.</summary>
internal static class BattleChest
{
    private const int FIRST_CARDS = 1, LAST_CARDS = 4;

    /// <summary>The chest with a newcomer's next cards; null for who has them all.</summary>
    public static int? TutorialChestId =>
        !User.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS) ? FIRST_CARDS
        : User.accountInfo.Onboarding == OnboardingKind.TRAINING && !User.newDeckInfo.cards.ContainsKey(CardType.PARATROOPERS) ? LAST_CARDS
        : null;

    public static int TokensRequired =>
        InformationController.Instance.GameData.chestsMap.GetValueOrDefault(User.economyInfo.currentBattleChestType)?.tokensRequired ?? 0;

    private static UserInfo User => InformationController.Instance.UserInfo;
}
