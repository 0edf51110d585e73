/*
 * Keeps paid bundles open until the player has chosen their contents. StorePurchases calls
 * HoldForClaim on delivery, which sets a claimable flag on the user's economy and lists the
 * product. A later claim request checks that flag, grants the choices and clears it. Starter and
 * basic claims also give a shop chest with the bundle's own coins and diamonds, while a card
 * bundle gives just the card.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Server;

/// <summary>Bundles whose contents the client chooses after they were paid for.</summary>
public sealed class Bundles : Area
{
    /// <summary>Lets the user claim a bundle that was paid for. False for any other product.</summary>
    public bool HoldForClaim(User user, StoreProductType product)
    {
        EconomyInfo economy = user.Economy;
        if (product is BUNDLE_STARTER or BUNDLE_STARTER_2)
            economy.claimableStarterBundle = true;
        else if (product is BUNDLE_BASIC)
            economy.claimableBasicBundle = true;
        else if (product is BUNDLE_UNLOCK_CARD_1 or BUNDLE_UNLOCK_CARD_2 or BUNDLE_UNLOCK_CARD_3)
            economy.claimableUnlockCardBundle = true;
        else
            return false;

        // Removing before adding moves a repeated purchase to the end without a second entry. With
        // STARTER and STARTER_2 listed, buying STARTER again leaves STARTER_2, STARTER, and
        // ClaimStarter then takes STARTER as the latest.
        economy.purchasedBundles.Remove(product);
        economy.purchasedBundles.Add(product);
        return true;
    }

    [Handles("CLAIM_STARTER_BUNDLE")]
    private Reply ClaimStarter(User user, SkinType skinType, ColorType colorType, AvatarType avatarType)
    {
        Require(user.Economy.claimableStarterBundle);
        // GrantLooks refuses invalid choices by itself, so it runs before the flag is cleared and
        // a refused claim can be tried again.
        GrantLooks(user, skinType, colorType, avatarType);
        user.Economy.claimableStarterBundle = false;
        return OpenChestOf(
            user, user.Economy.purchasedBundles.LastOrDefault(bundle => bundle is BUNDLE_STARTER or BUNDLE_STARTER_2, BUNDLE_STARTER));
    }

    [Handles("CLAIM_BASIC_BUNDLE")]
    private Reply ClaimBasic(User user, SkinType skinType, ColorType colorType, AvatarType avatarType, CardType newCard)
    {
        // The card is checked before anything is granted, so a card the user already has costs
        // them neither the looks nor the claim.
        Require(user.Economy.claimableBasicBundle && IsLocked(user, newCard));
        GrantLooks(user, skinType, colorType, avatarType);
        Rewards.Grant(user, new() { newCard = newCard });
        user.Economy.claimableBasicBundle = false;
        return OpenChestOf(user, BUNDLE_BASIC);
    }

    [Handles("CLAIM_UNLOCK_CARD_BUNDLE")]
    private void ClaimCard(User user, CardType newCard)
    {
        Require(user.Economy.claimableUnlockCardBundle && IsLocked(user, newCard));
        Rewards.Grant(user, new() { newCard = newCard });
        user.Economy.claimableUnlockCardBundle = false;
    }

    private bool IsLocked(User user, CardType card) => !user.Cards.ContainsKey(GameData.Get(card).type);

    private void GrantLooks(User user, SkinType skinType, ColorType colorType, AvatarType avatarType)
    {
        // Values up to and including UNSUPPORTED are refused, so the player must choose one of
        // each kind.
        Require(skinType > SkinType.UNSUPPORTED && colorType > ColorType.UNSUPPORTED && avatarType > AvatarType.UNSUPPORTED);
        Rewards.Grant(user, new() { skinType = skinType, colorType = colorType, avatarType = avatarType });
    }

    private Reply OpenChestOf(User user, StoreProductType bundle) => Reply.Plain(Rewards.Give(user, new()
    {
        type = RewardReasonType.CHEST, chestType = ChestType.SHOP,
        softReward = GameData.Get(bundle).softCurrencyReward, hardReward = GameData.Get(bundle).hardCurrencyReward,
    }));
}
