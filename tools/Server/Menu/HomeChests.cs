/*
 * Each handler checks tokens or time against the user's economy record, changes the record, and
 * lets Rewards open a chest where there is one. The checks come first, so a refused request has
 * changed nothing.
 */
namespace EmberAndOath.Server;

/// <summary>The chests of the home page, and its free tokens.</summary>
public sealed class HomeChests : Area
{
    private const int FREE_TOKENS_MINUTES = 5;

    [Handles("/api/chest/openBattleChest")]
    private Reply OpenBattleChest(User user)
    {
        EconomyInfo economy = user.Economy;
        ChestType chest = economy.currentBattleChestType;
        Require(economy.battleChestTokens >= GameData.Get(chest).tokensRequired, Result.INSUFFICIENT_CHEST_TOKENS);

        economy.battleChestTokens -= GameData.Get(chest).tokensRequired;
        // The sequence starts again after its last chest. The reply still opens the chest read
        // above, not the next one.
        economy.battleChestCyclePosition = (economy.battleChestCyclePosition + 1) % GameData.chestSequence.Length;
        economy.currentBattleChestType = GameData.chestSequence[economy.battleChestCyclePosition];
        return Reply.Plain(Rewards.OpenChest(user, chest));
    }

    [Handles("/api/chest/openFreeChest")]
    private Reply OpenFreeChest(User user)
    {
        long overdue = Now - user.Economy.nextFreeChestAvailableDate;
        Require(overdue >= 0, Result.CHEST_IN_COOLDOWN);

        long cooldown = Time.Seconds(GameData.Get(ChestType.FREE).cooldownInSeconds);
        // Moves the date by whole cooldowns until it is past now, so missed chests do not add up.
        // With a cooldown of 4 hours and 9 overdue, 9 / 4 + 1 = 3 cooldowns, so the next chest
        // comes in 3 hours.
        user.Economy.nextFreeChestAvailableDate += (overdue / cooldown + 1) * cooldown;
        return Reply.Plain(Rewards.OpenChest(user, ChestType.FREE));
    }

    [Handles("/api/chest/claimFreeTokens")]
    private void ClaimFreeTokens(User user)
    {
        Require(Now - user.Economy.lastFreeTokensClaimDate > Time.Minutes(FREE_TOKENS_MINUTES), Result.FREE_TOKENS_IN_COOLDOWN);
        Require(user.Economy.battleChestTokens < GameData.battleChestTokenLimit);

        user.Economy.battleChestTokens += GameData.freeTokensAmount;
        user.Economy.lastFreeTokensClaimDate = Now;
    }
}
