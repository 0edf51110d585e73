/*
 * Seeds the tutorial's cards, and answers a client that is going through the tutorial. The client
 * plays the matches and follows the tasks; the methods here record what it reports in the user's
 * stats and onboarding record, and grant chests and task rewards. A request may come twice, so
 * before granting or counting they look for a trace of the first: an owned card, a match's hash or
 * a task's state.
 */
using System.Security.Cryptography;
using System.Text;

namespace EmberAndOath.Server;

/// <summary>The server's part of the tutorial: its chests, its training matches and its tasks.</summary>
public sealed class Onboarding : Area
{
    private const int FIRST_VARIANT_WITH_TRAINING = 12, MOST_DIAMONDS_FOR_A_TASK = 20;

    /// <summary>All accounts but the guided one have finished the tutorial, so they own its cards and its upgrade.</summary>
    public override void SeedAccount(User user, Account account)
    {
        if (account == Account.GUIDED)
            return;

        user.Cards.GetOrAdd(CardType.PARATROOPERS);
        // The left side runs first and adds the card if it is missing, so the lookup on the right
        // finds it. A level above 2 is kept.
        user.Cards.GetOrAdd(CardType.REINFORCEMENTS).level = Math.Max(2, user.Cards[CardType.REINFORCEMENTS].level);
    }

    /// <summary>Together, the two chests hold the cards and the coins for the upgrades that the tutorial asks for.</summary>
    private static RewardInfo Fill(int chestId) => chestId switch
    {
        1 => Chest(CardType.REINFORCEMENTS, coins: 100, new() { [CardType.REINFORCEMENTS] = 2, [CardType.AIR_RAID] = 3 }),
        4 => Chest(CardType.PARATROOPERS, coins: 150, new() { [CardType.PARATROOPERS] = 1, [CardType.REINFORCEMENTS] = 4 }),
        _ => throw new Refusal(Result.INVALID_DATA),
    };

    private static RewardInfo Chest(CardType newCard, int coins, Dictionary<CardType, int> copies) =>
        new() { type = RewardReasonType.CHEST, chestType = ChestType.BATTLE_SILVER, newCard = newCard, softReward = coins, cards = copies };

    // A client that missed the answer asks again. It gets the same answer, but nothing is granted twice.
    [Handles("/api/chest/openTutorialChest")]
    private Reply OpenTutorialChest(User user, int chestId)
    {
        RewardInfo chest = Fill(chestId);
        // Owning the chest's new card stands for having opened it, so each chest needs a new card
        // that no earlier one contains.
        return Reply.Plain(user.Cards.ContainsKey(chest.newCard) ? chest : Rewards.Grant(user, chest));
    }

    [Handles("SET_TUTORIAL_STEP")]
    private void SetTutorialStep(User user, int tutorialStep, int tutorialVariant, bool newTutorial) => user.Stats.tutorialStep = tutorialStep;

    [Handles("SET_TUTORIAL_COMPLETE")]
    private void SetTutorialComplete(User user) => user.Stats.tutorialComplete = true;

    [Handles("/api/onboarding/fixedMatchResult")]
    private Reply FixedMatchResult(
        User user, int position, GameSettings gameSettings, string gameJson, List<string> matchActions, int tutorialVariant)
    {
        int[] positions = tutorialVariant >= FIRST_VARIANT_WITH_TRAINING ? user.Stats.trainingPositions : user.Stats.battlePositions;
        Require(position >= 0);
        // The game and its actions identify a match, so one that is reported again is answered in
        // full but not counted again.
        string match = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(gameJson + string.Concat(matchActions))));
        // Positions past the end count in the last entry: with four entries, position 6 raises the
        // one at index 3.
        if (user.Part<CountedMatches>().hashes.Add(match))
            positions[Math.Min(position, positions.Length - 1)]++;

        UserOnboarding onboarding = user.info.userOnboarding;
        // Keeps just the latest match with a position above 0; position 0 leaves the stored one
        // alone.
        if (position > 0)
        {
            onboarding.lostFixedMatchGameSettings = gameSettings;
            onboarding.lostFixedMatchGameJson = gameJson;
            onboarding.lostFixedMatchMatchActions = matchActions;
        }
        var matchResultData = new MatchResultData
        {
            position = position, previousPoints = user.Stats.points, previousLeague = user.Stats.league,
        };
        return Reply.Packed(new { userInfo = user.info, matchResultData });
    }

    [Handles("/api/onboarding/getUserOnboarding")]
    private Reply GetUserOnboarding(User user, long userId) => Reply.Packed(World.GetUser(userId).info.userOnboarding);

    // The state of a task only rises, and only a claim sets the last one.
    [Handles("/api/onboarding/changeTaskStates")]
    private void ChangeTaskStates(User user, Dictionary<string, TaskStateType> taskStates)
    {
        // A single claimed state refuses the whole request, before any task is changed.
        Require(!taskStates.ContainsValue(TaskStateType.TASK_CLAIMED));
        Dictionary<string, TaskStateType> tasks = user.info.userOnboarding.tasks;
        // A task without an entry counts as the enum's zero value. Lower states are passed over
        // without a refusal, so a late report doesn't undo a newer one.
        foreach ((string task, TaskStateType state) in taskStates.Where(change => change.Value >= tasks.GetValueOrDefault(change.Key)))
            tasks[task] = state;
    }

    [Handles("/api/onboarding/claimTaskReward")]
    private void ClaimTaskReward(User user, string taskId, int hardReward)
    {
        Dictionary<string, TaskStateType> tasks = user.info.userOnboarding.tasks;
        // The amount comes from the client and must be from 0 to 20. A second claim is refused
        // here, because the first has left the task as claimed.
        Require(tasks.GetValueOrDefault(taskId) == TaskStateType.TASK_COMPLETE && hardReward is >= 0 and <= MOST_DIAMONDS_FOR_A_TASK);
        tasks[taskId] = TaskStateType.TASK_CLAIMED;
        Rewards.Grant(user, new() { hardReward = hardReward });
    }

    private sealed class CountedMatches
    {
        public HashSet<string> hashes = [];
    }
}
