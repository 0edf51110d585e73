/*
 * Puts the chest screen and a few present pop-ups into fixed states as samples. Each chest sample
 * describes a reward; Open gives it to the sample player, shows the chest and steps it forward.
 * The first step opens the chest and shows the first reward, and later steps show the next ones,
 * so with 0 taps the chest stays closed.
 */
namespace EmberAndOath.Client;

/// <summary>Each step of opening a chest, and the pop-ups of small presents.</summary>
internal static class ChestSamples
{
    private static readonly CardType[] CARDS =
        [CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.ARTILLERY, CardType.CHEMICAL_WARFARE, CardType.MEDIC, CardType.BLITZKRIEG];

    [Sample]
    public static void Closed(TestStage stage) => Open(stage, new() { chestType = ChestType.BATTLE_SILVER, softReward = 120 }, taps: 0);

    [Sample]
    public static void Coins(TestStage stage) =>
        Open(stage, new() { chestType = ChestType.FREE, softReward = 120, cards = Stacks(2) }, taps: 1);

    [Sample]
    public static void Doublers(TestStage stage) => Open(stage, new() { chestType = ChestType.VIP, tokenBoostAmount = 12000 }, taps: 1);

    [Sample]
    public static void NewCard(TestStage stage) =>
        Open(stage, new() { chestType = ChestType.SHOP, newCard = CardType.PARATROOPERS, cards = Stacks(2) }, taps: 1);

    [Sample]
    public static void Skin(TestStage stage) => Open(stage, new() { chestType = ChestType.GIFT, skinType = SkinType.PIRATES }, taps: 1);

    [Sample]
    public static void Pass(TestStage stage) => Open(stage, new() { chestType = ChestType.PROMO_CODE, battlePassSeason = 60 }, taps: 1);

    [Sample]
    public static void CardsToDouble(TestStage stage) =>
        Open(stage, new() { chestType = ChestType.BATTLE_SILVER, cards = Stacks(3) }, taps: 3);

    [Sample]
    public static void ManyCards(TestStage stage) => Open(stage, new() { chestType = ChestType.SHOP, cards = Stacks(6) }, taps: 6);

    [Sample]
    public static void Present(TestStage stage) => stage.OpenMenu().Present<RewardViewController>();

    [Sample]
    public static void SeasonPresent(TestStage stage) => stage.OpenMenu().Present<SeasonRewardsViewController>();

    [Sample]
    public static void ForAVideo(TestStage stage) => stage.OpenMenu().Present<RewardedViewController>();

    /// <summary>
    /// Takes the first entries of CARDS and gives them falling amounts by whole division, 14 /
    /// (index + 1): a count of 6 yields 14, 7, 4, 3, 2 and 2. A count above the length of CARDS
    /// throws.
    /// </summary>
    private static Dictionary<CardType, int> Stacks(int count) =>
        CARDS[..count].Index().ToDictionary(each => each.Item, each => 14 / (each.Index + 1));

    private static void Open(TestStage stage, RewardInfo reward, int taps)
    {
        MenuViewController menu = stage.OpenMenu(arrange: user => user.AddReward(reward));
        ChestRewardViewController chest = Screens.Get<ChestRewardViewController>();
        chest.ShowChestReward(reward, menu);
        for (int tap = 0; tap < taps; tap++)
        {
            // Steps the view directly instead of clicking its button, so the claim signal is not
            // raised on the way.
            chest.view.ShowNextStep();
            // The view ignores steps while its chest is opening, so time must pass in between, and
            // more of it after the first step.
            stage.StepSeconds(tap == 0 ? 2.6 : 1.2);
        }
    }
}
