/*
 * Each sample reaches the editor by way of the practice home screen, and those of card details
 * then call ViewCard on the controller.
 */
namespace EmberAndOath.Client;

/// <summary>The editor of the practice deck, and the details of cards with all their parts.</summary>
internal static class PracticeDeckSamples
{
    [Sample]
    public static void Editor(TestStage stage) => Open(stage);

    [Sample]
    public static void AlmostEmpty(TestStage stage)
    {
        // This must come before Open, because the controller reads the deck when it opens and
        // works with its own copy from then on.
        DeckUtils.SetOfflineDeck([CardType.SKELETON_ARMY]);
        Open(stage);
    }

    /// <summary>
    /// The card must be outside the deck, or AddCardToDeck finds no item and does nothing. With a
    /// full deck, the balloon appears.
    /// </summary>
    [Sample]
    public static void Full(TestStage stage) => Open(stage).AddCardToDeck(CardType.MEDIC);

    [Sample]
    public static void DetailsWithDemo(TestStage stage) => Details(stage, CardType.ARTILLERY);

    [Sample]
    public static void DetailsOfBunker(TestStage stage) => Details(stage, CardType.BUNKER);

    [Sample]
    public static void DetailsOfObstruction(TestStage stage) => Details(stage, CardType.STEAL_CARD);

    [Sample]
    public static void DetailsWithoutDemo(TestStage stage) => Details(stage, CardType.ATTACK_BONUS);

    private static void Details(TestStage stage, CardType card) => Open(stage).ViewCard(card, unlocked: true, card.GetMaxLevel(), 0);

    private static OfflineDeckViewController Open(TestStage stage)
    {
        OfflineHomeViewController home = PracticeSamples.Open(stage);
        home.EditDeck();
        stage.StepSeconds(0.5);
        return Screens.Get<OfflineDeckViewController>();
    }
}
