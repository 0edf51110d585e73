namespace EmberAndOath.Client;

/// <summary>What all screens that hand something out do alike.</summary>
public static class Claims
{
    /// <summary>Adds what the server has granted to the player's record. A chest then opens over the screen, if that is still there.</summary>
    public static void Receive(RewardInfo reward, ServerCall call, UIViewController screen)
    {
        Add(reward);
        if (reward.type == RewardReasonType.CHEST && call.IsWanted)
            ShowChest(reward, screen);
    }

    /// <summary>The same without showing anything.</summary>
    public static void Add(RewardInfo reward)
    {
        if (reward.type == RewardReasonType.CHEST)
            ReportChest(reward.chestType);

        InformationController.Instance.UserInfo.AddReward(reward);
    }

    /// <summary>Lets a reward that the player has got already come out of its chest.</summary>
    /// <returns>For a routine, which goes on when the chest has closed.</returns>
    public static IWait ShowChest(RewardInfo reward, UIViewController screen)
    {
        ChestRewardViewController chest = Screens.Get<ChestRewardViewController>();
        chest.ShowChestReward(reward, screen);
        return Wait.While(chest.IsOpen);
    }

    /// <summary>The same for cards alone, which come in a pack. Without any there is nothing to wait for.</summary>
    public static IWait? ShowCards(Dictionary<CardType, int>? cards, UIViewController screen) => cards is { Count: > 0 }
        ? ShowChest(new RewardInfo { type = RewardReasonType.AD_REWARD, chestType = ChestType.CARDS, cards = new(cards) }, screen)
        : null;

    /// <param name="chestType">A <see cref="ChestType"/>, or the name of a chest that has none.</param>
    public static void ReportChest(object chestType) =>
        AnalyticsController.Instance.LogEvent(AnalyticsController.OPEN_CHEST, new() { [AnalyticsController.CHEST_TYPE] = chestType });

    /// <summary>Marks a card as new in the collection, and tells whoever counts such things.</summary>
    public static void AnnounceCard(CardType card)
    {
        PersistentData.SetBool(Variables.NEW_CARD + card, true);
        PersistentData.Save();
        EventsManager.Instance.OnCardUnlocked.Invoke(card);
    }

    /// <summary>The sound of the first currency that there is some of; false if there is none.</summary>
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

    /// <summary>Shows an advertisement, and goes on only if it was watched to its end.</summary>
    public static void AfterVideo(string placement, Component owner, Action earned) =>
        RewardedAdController.Instance.ShowRewarded(placement, wasWatched =>
        {
            if (wasWatched)
                earned();
        }, owner.SceneObject);

    /// <summary>Goes on at once for a VIP, and for anybody else after buying the subscription.</summary>
    public static void AsVip(UIViewController screen, Action then)
    {
        if (InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value)
            then();
        else
            Screens.Get<PurchaseSubscriptionViewController>().Show(screen, then);
    }
}
