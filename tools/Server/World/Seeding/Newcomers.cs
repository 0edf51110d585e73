namespace EmberAndOath.Server;

/// <summary>Makes users, with what everybody has on the first day.</summary>
public sealed class Newcomers : Area
{
    private const int DECKS = 5, FREE_EMOTE_SLOTS = 5;

    public User Create(long userId, string alias)
    {
        Belongings start = Section<Belongings>("newcomer");
        var user = new User
        {
            info = new()
            {
                activityInfo = new() { creationDate = Now, lastActiveDate = Now },
                accountInfo = new() { userId = userId, alias = alias },
                economyInfo = StartEconomy(start),
                newDeckInfo = new()
                {
                    cards = start.cards.ToDictionary(card => card.Key, card => new CardInfo { quantity = card.Value }),
                    decks = [.. Enumerable.Range(0, DECKS).Select(_ => start.cards.Keys.ToList())],
                    deckNames = [.. Enumerable.Range(1, DECKS).Select(number => $"{number}")],
                    modificationTime = Now,
                },
                userEmote = new() { userId = userId, emoteDeck = start.emotes[..FREE_EMOTE_SLOTS], ownedEmotes = [.. start.emotes] },
                userAchievement = new() { userId = userId },
                userWheel = new() { userId = userId },
                userOffer = new() { userId = userId },
                userCasualGame = new() { userId = userId },
                userMission = new() { userId = userId },
            },
        };
        World.users.Add(userId, user);
        Realm.Tell(area => area.Welcome(user));
        return user;
    }

    private EconomyInfo StartEconomy(Belongings start) => new()
    {
        softCurrency = start.coins,
        hardCurrency = start.diamonds,
        ownedColors = [.. start.colors],
        ownedAvatars = [.. start.avatars],
        ownedSkins = [SkinType.DEFAULT],
        ownedFrames = [FrameType.DEFAULT],
        ownedMaps = [MapType.CLASSIC_WORLD],
        tokensAvailable = GameData.tokenLimit,
        tokensChangeDate = Now,
        currentBattleChestType = GameData.chestSequence[0],
        nextFreeChestAvailableDate = Now,
        nextVipChestAvailableDate = Now,
        nextDailyRewardAvailableDate = Now,
        newCardThreshold = start.newCardThreshold,
        newCardCounter = start.newCardThreshold - 1,   // the first chest has a new card
    };

    public sealed class Belongings
    {
        public int coins, diamonds, newCardThreshold;
        public Dictionary<CardType, int> cards = [];
        public List<ColorType> colors = [];
        public List<AvatarType> avatars = [];
        public List<EmoteType> emotes = [];
    }
}
