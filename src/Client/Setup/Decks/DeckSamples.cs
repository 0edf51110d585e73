/*
 * Samples of the deck page and of the card details opened from it. Each goes through Open, which
 * enters the menu with a named account, lets a sample adjust the user's data first, and returns
 * the controller once the page is open.
 */
namespace EmberAndOath.Client;

internal static class DeckSamples
{
    [Sample]
    public static void Editor(TestStage stage) => Open(stage, "veteran", user =>
    {
        user.newDeckInfo.deckNames[0] = "Blitz";
        PersistentData.SetBool(Variables.NEW_CARD + CardType.MEDIC, true);
        user.newDeckInfo.cards[CardType.MEDIC] = new CardInfo();
    });

    [Sample]
    public static void OfARecruit(TestStage stage) => Open(stage, "recruit");

    /// <summary>
    /// The subscription is needed for the later names, because the tabs of decks that aren't open
    /// show a lock and no text. The last call opens the text field over the first tab.
    /// </summary>
    [Sample]
    public static void LongNames(TestStage stage) => Open(stage, "veteran", user =>
    {
        user.economyInfo.vipSubscriptionActive.Value = true;
        user.newDeckInfo.deckNames = ["Winter offensive", "Hammer and anvil", "<b>Bold</b>", "الهجوم الكبير", "5"];
    }).view.deckSelectorView.ButtonClick_EditDeckName(0);

    [Sample]
    public static void Full(TestStage stage)
    {
        DeckViewController deck = Open(stage, "veteran");
        // The card is taken from the collection's items, because AddCardToDeck ignores a card that
        // has none there. With a full deck, this shows the balloon.
        deck.AddCardToDeck(deck.view.cardCollectionPool.GetActiveItems()[0].CardType);
    }

    [Sample]
    public static void ReadyToUpgrade(TestStage stage) => Open(stage, "veteran").ViewCard(CardType.AIR_RAID, unlocked: true, 4, 67);

    [Sample]
    public static void TooFewCopies(TestStage stage)
    {
        Open(stage, "veteran", user => user.newDeckInfo.cards[CardType.BUNKER] = new CardInfo())
            .ViewCard(CardType.BUNKER, unlocked: true, 1, 1);
        // The details must be on screen before the upgrade is tried with a single copy.
        stage.StepSeconds(0.5);
        Screens.Get<CardInfoViewController>().UpgradeCard();
    }

    [Sample]
    public static void LongestDetails(TestStage stage) => Open(stage, "veteran").ViewCard(CardType.STEAL_CARD, unlocked: true, 2, 3);

    [Sample]
    public static void NotFoundYet(TestStage stage) => Open(stage, "recruit").ViewCard(CardType.ROCKETS, unlocked: false, 1, 0);

    private static DeckViewController Open(TestStage stage, string account, Action<UserInfo>? arrange = null)
    {
        stage.OpenMenu(account, arrange).ButtonClick_Deck();
        stage.StepSeconds(0.6);
        return Screens.Get<DeckViewController>();
    }
}
