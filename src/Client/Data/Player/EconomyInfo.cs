/*
 * Holds what the player has and the dates of the next free items, and works out from the server
 * clock what is available now. Tokens are stored as a number with its date, and the refill since
 * then is computed at each call without changing either field, so the two must be set together.
 * Chest dates are stored too, but move only when their update methods are called. Cooldowns,
 * refill steps and limits come from GameData.
 */
namespace EmberAndOath.Client;

/// <summary>What the player owns, and when the next free items are available. All changes are decided by the server.</summary>
public sealed partial class EconomyInfo : IClearable
{
    /// <summary>Coins.</summary>
    public ObservableInt softCurrency = new();

    /// <summary>Diamonds.</summary>
    public ObservableInt hardCurrency = new();
    public ObservableInt tokenBoostAmount = new();

    public ObservableBool vipSubscriptionActive = new();
    public SubscriptionInfo vipSubscriptionInfo = new();
    public bool specialVip;

    public List<ColorType> ownedColors = [];
    public List<MapType> ownedMaps = [];
    public List<SkinType> ownedSkins = [];
    public List<AvatarType> ownedAvatars = [];
    public List<FrameType> ownedFrames = [];
    public bool usedFreeNameChange;

    /// <summary>Rewards that were granted, but not yet shown and claimed.</summary>
    public ObservableList<RewardInfo> availableRewards = [];

    /// <summary>By the reward's id. A reward without an entry is locked.</summary>
    public Dictionary<string, RankedRewardState> rankedRewards = [];

    /// <summary>The number at <see cref="tokensChangeDate"/>. Use <see cref="GetCurrentTokensAvailable"/>.</summary>
    public int tokensAvailable;
    public long tokensChangeDate;
    public long lastFreeTokensClaimDate;

    public int battleChestTokens;
    public int battleChestCyclePosition;
    public ChestType currentBattleChestType;
    public long nextFreeChestAvailableDate;
    public long nextVipChestAvailableDate;
    public int oldUserChestCount;
    public RewardInfo? lastChestRewardInfo;

    public FreeCardSlotInfo[] freeCardSlots = [];
    public long nextFreeCardsRefreshDate;
    public long nextDailyOffersDate;
    public int dailyRewardsClaimed;
    public long nextDailyRewardAvailableDate;

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>
    /// Empties the pending rewards only, and without an event, since ObservableList doesn't hide
    /// Clear. Everything else keeps its value.
    /// </summary>
    public void Clear() => availableRewards.Clear();

    public bool IsFreeChestAvailable() => ServerClock.Now >= nextFreeChestAvailableDate;

    public int GetSecondsUntilFreeChestAvailable() => ServerClock.SecondsUntil(nextFreeChestAvailableDate);

    public void UpdateNextFreeChestDate() => nextFreeChestAvailableDate = NextOpening(ChestType.FREE, nextFreeChestAvailableDate);

    public bool IsVipChestAvailable() => ServerClock.Now >= nextVipChestAvailableDate;

    public int GetSecondsUntilVipChestAvailable() => ServerClock.SecondsUntil(nextVipChestAvailableDate);

    public void UpdateNextVipChestDate() => nextVipChestAvailableDate = NextOpening(ChestType.VIP, nextVipChestAvailableDate);

    public int GetSecondsUntilFreeCardsRefresh() => ServerClock.SecondsUntil(nextFreeCardsRefreshDate);

    public int GetDailyRewardRemainingTimeSeconds() => ServerClock.SecondsUntil(nextDailyRewardAvailableDate);

    /// <summary>Includes the tokens that were refilled since the server sent their number.</summary>
    public int GetCurrentTokensAvailable()
    {
        long elapsedSeconds = (ServerClock.Now - tokensChangeDate) / ServerClock.SECOND;
        // Whole steps only; a started one adds nothing yet. A refresh time of 0 means no refill
        // and would otherwise divide by zero.
        long steps = GameData.tokenRefreshTimeInSeconds == 0 ? 0 : elapsedSeconds / GameData.tokenRefreshTimeInSeconds;
        // With 3 tokens, 2 more every 600 seconds and a limit of 10, 1500 seconds give 2 steps and
        // 7 tokens. The sum is a long, capped before the cast.
        return (int)Math.Min(tokensAvailable + steps * GameData.tokenRefreshAmount, GameData.tokenLimit);
    }

    /// <summary>When tokens were last refilled.</summary>
    public long GetCurrentTokensChangeDate()
    {
        // Nothing is refilled then, and the division below would have a zero divisor.
        if (GameData.tokenRefreshAmount == 0)
            return tokensChangeDate;
        // Turns the gained tokens back into steps. Rounding up counts a step that the limit cut
        // short: from 3 to 10 by 2 is 3.5, so the fourth step filled the last place.
        long steps = (long)MathF.Ceiling((GetCurrentTokensAvailable() - tokensAvailable) / (float)GameData.tokenRefreshAmount);
        return tokensChangeDate + steps * GameData.tokenRefreshTimeInSeconds * ServerClock.SECOND;
    }

    /// <summary>
    /// At the limit no refill is due. Otherwise the next one comes a full step after the last: with
    /// steps of 600 seconds and 1500 elapsed, the last was at 1200, so 300 remain.
    /// </summary>
    public int GetSecondsUntilTokenRefresh() => GetCurrentTokensAvailable() == GameData.tokenLimit
        ? 0
        : ServerClock.SecondsUntil(GetCurrentTokensChangeDate() + GameData.tokenRefreshTimeInSeconds * ServerClock.SECOND);

    public RankedRewardState GetRankedRewardState(RankedReward rankedReward) =>
        rankedRewards.GetValueOrDefault(rankedReward.id, RankedRewardState.LOCKED);

    public bool HasUnclaimedRankedReward() => HasUnclaimedRankedRewardBelowTrophies(int.MaxValue);

    /// <summary>
    /// The bound is inclusive. UNLOCKED is the state of a reward that can be claimed but hasn't
    /// been.
    /// </summary>
    public bool HasUnclaimedRankedRewardBelowTrophies(int trophies) =>
        GameData.rankedRewards.Exists(reward => reward.pointsRequired <= trophies && GetRankedRewardState(reward) == RankedRewardState.UNLOCKED);

    /// <summary>Adds cooldowns to the date until it is in the future.</summary>
    private static long NextOpening(ChestType chest, long date)
    {
        // A chest that GameData doesn't know has no cooldown, so its date stays as it is.
        long cooldown = (GameData.chestsMap.GetValueOrDefault(chest)?.cooldownInSeconds ?? 0) * ServerClock.SECOND;
        long overdue = ServerClock.Now - date;
        // Whole cooldowns keep the old rhythm, however late the call. With a cooldown of 100 and
        // 250 overdue, 250 / 100 + 1 = 3 cooldowns put the date 50 ahead. The added 1 keeps it in
        // the future even if the overdue time is 0 or an exact multiple.
        return cooldown <= 0 || overdue < 0 ? date : date + (overdue / cooldown + 1) * cooldown;
    }
}
