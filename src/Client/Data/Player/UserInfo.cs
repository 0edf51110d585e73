namespace EmberAndOath.Client;

/// <summary>
/// Everything that the server stores about a player. Updates of the signed-in player change the existing objects, so screens may stay
/// bound to any part of them. For other players, only the public parts are filled.
/// </summary>
public sealed partial class UserInfo : IClearable
{
    public ActivityInfo activityInfo = new();
    public AccountInfo accountInfo = new();
    public StatsInfo statsInfo = new();
    public PolicyInfo policyInfo = new();
    public EconomyInfo economyInfo = new();
    public DeckInfo newDeckInfo = new();
    public UserClan userClan = new();

    // By season
    public Dictionary<int, UserSeason> userSeasons = [];
    public Dictionary<int, UserBattlePass> userBattlePasses = [];

    // By event and serie. Phases are also by number, and invitations by id.
    public Dictionary<GameEventType, Dictionary<int, UserGameEvent>> userGameEvents = [];
    public Dictionary<GameEventType, Dictionary<int, Dictionary<int, UserGameEventPhase>>> userGameEventPhases = [];
    public Dictionary<GameEventType, Dictionary<int, Dictionary<string, UserGameEventInvitation>>> userGameEventInvitations = [];
    public Dictionary<GameEventType, Dictionary<int, UserGameEventAutoMatch>> userGameEventAutoMatches = [];

    // By the other player's id
    public Dictionary<long, UserFriendship> userFriendships = [];
    public Dictionary<long, UserConversation> userConversations = [];

    public List<UserFeedback> userFeedbacks = [];
    public List<UserAward> userAwards = [];
    public List<MatchRequest> matchRequests = [];
    public List<UserClanRequest> userClanRequests = [];
    public UserAchievement userAchievement = new();
    public UserOnboarding userOnboarding = new();
    public UserWheel userWheel = new();
    public UserOffer userOffer = new();
    public UserCasualGame userCasualGame = new();
    public UserMission userMission = new();
    public UserSetting userSetting = new();
    public UserNews userNews = new();
    public UserEmote userEmote = new();
    public string? discordUserId;

    /// <summary>Whether by now the server has renewed offers, free cards, the wheel or the season. It doesn't say so by itself.</summary>
    public bool IsOutdated =>
        ServerClock.HasPassed(userOffer.dailyOffers?.nextRefreshDate) || ServerClock.HasPassed(userOffer.cosmeticOffers?.nextRefreshDate)
        || ServerClock.HasPassed(economyInfo.nextFreeCardsRefreshDate) || ServerClock.HasPassed(GameData.GetCurrentSeason()?.endDate)
        || (!userWheel.IsAvailable() && ServerClock.HasPassed(userWheel.nextRefreshDate));

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>The league for the most trophies ever held, so that whatever was unlocked stays unlocked.</summary>
    private int BestLeague => GameData.GetLeagueFromPoints(statsInfo.maxPoints);

    public void Clear()
    {
        economyInfo.Clear();
        newDeckInfo.Clear();
    }

    public UserSeason? GetCurrentUserSeason() =>
        GameData.GetCurrentSeason() is { } current ? userSeasons.GetValueOrDefault(current.season) : null;

    /// <summary>The last two, the older one first.</summary>
    public List<UserBattlePass> GetAvailableBattlePasses() => [.. userBattlePasses.Values.OrderBy(pass => pass.season).TakeLast(2)];

    public int GetChestUnlockableCardsCount() =>
        GameData.cardStatsMap.Values.Count(stat => stat.available && stat.chestEnabled && !newDeckInfo.cards.ContainsKey(stat.type));

    public List<KeyValuePair<CardType, CardInfo>> GetNonMaxedCards() =>
        [.. newDeckInfo.cards.Where(card => card.Value.level < GameData.cardStatsMap.GetValueOrDefault(card.Key)?.GetMaxLevel())];

    /// <summary>Whether the player has at least half of the copies for an upgrade, but not the coins for it.</summary>
    public bool IsLowOnCoins() => GetNonMaxedCards().Exists(card =>
    {
        CardStat stat = GameData.cardStatsMap[card.Key];
        int step = card.Value.level - 1;
        return card.Value.quantity >= stat.upgradeCards.ElementAtOrDefault(step) / 2
            && stat.upgradeSoftCosts.ElementAtOrDefault(step) > economyInfo.softCurrency.Value;
    });
}
