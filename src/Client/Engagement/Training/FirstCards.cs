using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gets a new player the cards for the training matches, without asking: it opens the first chest and upgrades the air raid.</summary>
internal sealed class FirstCards(Component owner)
{
    /// <summary>The price that is reported to the statistics.</summary>
    private const int UPGRADE_COINS = 250;

    public static bool AreFetched => Cards.ContainsKey(CardType.REINFORCEMENTS) && Cards.GetValueOrDefault(CardType.AIR_RAID) is { level: > 1 };

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static Dictionary<CardType, CardInfo> Cards => User.newDeckInfo.cards;

    /// <summary>Adds the card if it is missing, since an update from the server may replace the player's cards at any time.</summary>
    private static CardInfo AirRaid
    {
        get
        {
            GiveAirRaid();
            return Cards[CardType.AIR_RAID];
        }
    }

    /// <summary>All players get this card in the tutorial match, but the server may not know of it.</summary>
    public static void GiveAirRaid() => Cards.TryAdd(CardType.AIR_RAID, new CardInfo { level = 1, quantity = 1 });

    /// <summary>Calls back with an error, or with the reward.</summary>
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
        if (!Cards.ContainsKey(CardType.REINFORCEMENTS))
            yield return MenuGuide.UntilItSucceeds(owner, _OpenTutorialChest);
        if (AirRaid.level == 1)
            yield return MenuGuide.UntilItSucceeds(owner, _UpgradeAirStrike);
        DeckUtils.TryAddCardToDeck(CardType.REINFORCEMENTS);
    }

    private static void PutAirRaidIntoDeck()
    {
        GiveAirRaid();
        DeckUtils.TryAddCardToDeck(CardType.AIR_RAID);
    }

    // A chest without the card counts as an error, since the training needs it.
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
