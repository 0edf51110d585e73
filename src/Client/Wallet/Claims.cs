namespace EmberAndOath.Client;

/// <summary>For every screen that gives the player a reward: adds it to the record, opens its chest, plays its sound.</summary>
public static class Claims
{
    /// <summary>
    /// Adds a reward from the server to the player's record. If it is a chest, it opens over the screen, unless the player has left the
    /// screen.
    /// </summary>
    public static void Receive(RewardInfo reward, ServerCall call, UIViewController screen)
    {
        Add(reward);
        if (reward.type == RewardReasonType.CHEST && call.IsWanted)
            ShowChest(reward, screen);
    }

    /// <summary>Adds a reward to the player's record without showing it.</summary>
    public static void Add(RewardInfo reward)
    {
        if (reward.type == RewardReasonType.CHEST)
            ReportChest(reward.chestType);

        InformationController.Instance.UserInfo.AddReward(reward);
    }

    /// <summary>Shows a chest being opened. Its reward must be in the player's record already.</summary>
    /// <returns>A wait for routines. It ends when the chest has closed.</returns>
    public static IWait ShowChest(RewardInfo reward, UIViewController screen)
    {
        ChestRewardViewController chest = Screens.Get<ChestRewardViewController>();
        chest.ShowChestReward(reward, screen);
        return Wait.While(chest.IsOpen);
    }

    /// <summary>Shows a pack of cards being opened, for cards that don't come from a chest. Returns null if there are none.</summary>
    public static IWait? ShowCards(Dictionary<CardType, int>? cards, UIViewController screen) => cards is { Count: > 0 }
        ? ShowChest(new RewardInfo { type = RewardReasonType.AD_REWARD, chestType = ChestType.CARDS, cards = new(cards) }, screen)
        : null;

    /// <param name="chestType">A <see cref="ChestType"/>, or a name for a chest that has no such value.</param>
    public static void ReportChest(object chestType) =>
        AnalyticsController.Instance.LogEvent(AnalyticsController.OPEN_CHEST, new() { [AnalyticsController.CHEST_TYPE] = chestType });

    /// <summary>Marks an unlocked card as new in the collection, and raises <see cref="EventsManager.OnCardUnlocked"/>.</summary>
    public static void AnnounceCard(CardType card)
    {
        PersistentData.SetBool(Variables.NEW_CARD + card, true);
        PersistentData.Save();
        EventsManager.Instance.OnCardUnlocked.Invoke(card);
    }

    /// <summary>Plays the sound of the first currency whose amount isn't 0. False if all are 0.</summary>
    public static bool PlaySound(int coins, int diamonds, int tokenDoublers)
    {
        if (coins > 0)
            SoundController.Instance.PlayClaimedSoftCurrency();
        else if (diamonds > 0)
            SoundController.Instance.PlayClaimedHardCurrency();
        else if (tokenDoublers > 0)
            SoundController.Instance.PlayClaimedTokens();
        else
            return false;

        return true;
    }

    /// <summary>Shows an advertisement, and calls back only if the player has watched it to its end.</summary>
    public static void AfterVideo(string placement, Component owner, Action earned) =>
        RewardedAdController.Instance.ShowRewarded(placement, wasWatched =>
        {
            if (wasWatched)
                earned();
        }, owner.SceneObject);

    /// <summary>Calls back at once if the player is a VIP. Otherwise it offers the subscription, and calls back after the purchase.</summary>
    public static void AsVip(UIViewController screen, Action then)
    {
        if (InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value)
            then();
        else
            Screens.Get<PurchaseSubscriptionViewController>().Show(screen, then);
    }
}
