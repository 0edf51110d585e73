namespace EmberAndOath.Client;

/// <summary>The chest on the home page, and the number of tokens that open it.</summary>
internal static class BattleChest
{
    private const int FIRST_CARDS = 1, LAST_CARDS = 4;

    /// <summary>The tutorial chest that a new player may open next, without tokens. Null if the player has the cards of all of them.</summary>
    public static int? TutorialChestId =>
        !User.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS) ? FIRST_CARDS
        : User.accountInfo.Onboarding == OnboardingKind.TRAINING && !User.newDeckInfo.cards.ContainsKey(CardType.PARATROOPERS) ? LAST_CARDS
        : null;

    public static int TokensRequired =>
        InformationController.Instance.GameData.chestsMap.GetValueOrDefault(User.economyInfo.currentBattleChestType)?.tokensRequired ?? 0;

    private static UserInfo User => InformationController.Instance.UserInfo;
}
