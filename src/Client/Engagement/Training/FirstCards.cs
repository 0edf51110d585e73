using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gets a newcomer the two cards of his training, without a word: it opens his first chest, and upgrades the air raid for him.</summary>
internal sealed class FirstCards(Component owner)
{
    /// <summary>What the statistics count for the first upgrade.</summary>
    private const int UPGRADE_COINS = 250;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static Dictionary<CardType, CardInfo> Cards => User.newDeckInfo.cards;

    /// <summary>A push may replace the player's cards at any time, so it is given whenever it is missing.</summary>
    private static CardInfo AirRaid
    {
        get
        {
            GiveAirRaid();
            return Cards[CardType.AIR_RAID];
        }
    }

    /// <summary>Everybody has it from the tutorial, whatever the server says.</summary>
    public static void GiveAirRaid() => Cards.TryAdd(CardType.AIR_RAID, new CardInfo { level = 1, quantity = 1 });

    /// <summary>Calls back with an error, or with what the player has been given.</summary>
    public static void OpenChest(int chestId, Action<LocKey?, RewardInfo?> done) => ChestService.OpenTutorialChest(chestId, (result, reward) =>
    {
        if (result != ChestServiceResult.SUCCESS)
        {
            done(result.GetLocKey(), null);
            return;
        }

        AnalyticsController.Instance.LogEvent(AnalyticsController.OPEN_CHEST, new()
        {
            [AnalyticsController.CHEST_TYPE] = $"TUTORIAL_{chestId}",
        });
        User.AddReward(reward!);
        done(null, reward);
    });

    public IEnumerator Fetch()
    {
        PutAirRaidIntoDeck();
        while (!Cards.ContainsKey(CardType.REINFORCEMENTS))
            yield return MenuGuide.TryOnce(owner, _OpenTutorialChest);
        while (AirRaid.level == 1)
            yield return MenuGuide.TryOnce(owner, _UpgradeAirStrike);
        DeckUtils.TryAddCardToDeck(CardType.REINFORCEMENTS);
    }

    private static void PutAirRaidIntoDeck()
    {
        GiveAirRaid();
        DeckUtils.TryAddCardToDeck(CardType.AIR_RAID);
    }

    // A chest without its card counts as an error, or it would be opened again and again.
    private static void _OpenTutorialChest(Action<LocKey?> done) => OpenChest(User.accountInfo.GetTutorialChestId,
        (error, _) => done(error ?? (Cards.ContainsKey(CardType.REINFORCEMENTS) ? null : LocKey.ERROR_UNKNOWN_ERROR)));

    private static void _UpgradeAirStrike(Action<LocKey?> done) => DeckService.UpgradeCard(CardType.AIR_RAID, result =>
    {
        if (result == DeckServiceResult.SUCCESS)
        {
            CardInfo card = AirRaid;
            card.level = 2;
            card.quantity = 0;
            FinishUpgrade(done);
        }
        else
        {
            done(result.GetLocKey());
        }
    });

    private static void FinishUpgrade(Action<LocKey?> done)
    {
        AnalyticsController.Instance.LogEvent(AnalyticsController.UPGRADE_CARD, new()
        {
            [AnalyticsController.CARD_TYPE] = nameof(CardType.AIR_RAID),
            [AnalyticsController.CARD_LEVEL] = 2,
            [AnalyticsController.VIRTUAL_CURRENCY] = UPGRADE_COINS,
        });
        done(null);
    }
}
