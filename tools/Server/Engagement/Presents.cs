/*
 * Pays out a player's rewards on request. Each handler works alone on the user's saved records: it
 * checks that the reward is due, uses up the claim, and only then pays, so repeating the request
 * finds nothing left to claim. Most payments go through Rewards.Grant, while season diamonds are
 * added to the balance directly.
 */
namespace EmberAndOath.Server;

/// <summary>Rewards that players claim in the menu: held ones, the diamonds of a season, and those for watching an advertisement.</summary>
public sealed class Presents : Area
{
    private const int HOURS_BETWEEN_OFFERS = 4, OFFERED_DOUBLERS = 40, OFFERED_CARDS = 6;

    [Handles("CLAIM_REWARD")]
    private Reply ClaimReward(User user, long id)
    {
        RewardInfo? held = user.Economy.availableRewards.Find(reward => reward.id == id);
        Require(held != null);
        user.Economy.availableRewards.Remove(held);
        Rewards.Grant(user, held);
        return Reply.Packed(user.info);
    }

    [Handles("CLAIM_SEASON_REWARD")]
    private static void ClaimSeasonReward(User user, int season)
    {
        UserSeason? record = user.info.userSeasons.GetValueOrDefault(season);
        Require(record is { hardCurrencyReward: > 0, rewardClaimed: false });
        record.rewardClaimed = true;
        user.Economy.hardCurrency += record.hardCurrencyReward;
    }

    [Handles("CLAIM_REWARDED_OFFER")]
    private Reply ClaimRewardedOffer(User user)
    {
        RewardedOffer offer = user.info.userOffer.rewardedOffer;
        Require(Now >= offer.nextShowDate);

        // After cards come 40 tokens, and after tokens or coins come 6 copies of one picked card.
        RewardedOffer next = offer.type == RewardedAdType.CARDS
            ? new() { type = RewardedAdType.TOKENS, amount = OFFERED_DOUBLERS }
            : new() { type = RewardedAdType.CARDS, cardType = Get<ChestFilling>().PickCards(user, 1)[0], amount = OFFERED_CARDS };
        // Counted from the moment of claiming, so offers don't pile up while the player is away.
        next.nextShowDate = Now + Time.Hours(HOURS_BETWEEN_OFFERS);
        user.info.userOffer.rewardedOffer = next;

        // Pays the offer that was just replaced, which is still held in the local variable.
        return Reply.Plain(Rewards.Grant(user, new()
        {
            type = RewardReasonType.AD_REWARD,
            softReward = offer.type == RewardedAdType.COINS ? offer.amount : 0,
            tokenBoostAmount = offer.type == RewardedAdType.TOKENS ? offer.amount : 0,
            cards = offer.type == RewardedAdType.CARDS ? new() { [offer.cardType] = offer.amount } : [],
        }));
    }

    [Handles("/api/chest/duplicateChestRewards")]
    private Reply DuplicateChestRewards(User user, int hardCurrency)
    {
        RewardInfo? chest = user.Economy.lastChestRewardInfo;
        Require(chest is { chestType: ChestType.FREE or ChestType.BATTLE_SILVER });
        // The amount sent must be 0 or exactly the configured price, and the player must own it.
        Require(hardCurrency == 0 || (hardCurrency == GameData.duplicateRewardsHardCurrency && user.Economy.hardCurrency >= hardCurrency));
        user.Pay(diamonds: hardCurrency);
        // Forgetting the chest lets it be duplicated only once. Only its cards are repeated, not
        // its currencies.
        user.Economy.lastChestRewardInfo = null;
        return Reply.Plain(Rewards.Grant(user, new() { type = RewardReasonType.AD_REWARD, cards = chest.cards }));
    }
}
