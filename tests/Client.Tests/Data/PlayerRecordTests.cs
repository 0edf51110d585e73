/*
 * Checks the rules that the player's own records carry: onboarding, access to shop and pass,
 * rewards, trophies, tokens, chests, bundles, missions, decks and chat channels. Most tests set a
 * few fields on Me or GameData, call one rule and compare the result, with times placed relative
 * to NOW. Both are shared, and some rules also read values stored on the device, so a test writes
 * what it depends on before it asks. AddReward and AddPoints change several records at once, and
 * their tests look at each of these.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client.Tests;

public sealed class PlayerRecordTests : RecordTest
{
    private static EconomyInfo Economy => Me.economyInfo;

    /// <summary>
    /// Ids 1000 and 1001 with the same version show how accounts are split between variants.
    /// Variants 12 and 13 bring TRAINING; with 11 the protocol decides, TASKS at 44 and MENU_TOUR
    /// at 43. The pass opens at league 0 from protocol 71 on, at league 1 up to 60, and at 64 it
    /// depends on the id. A missing version and an unreadable protocol are treated like an old
    /// account, with 7 daily rewards instead of 30.
    /// </summary>
    [Theory]
    [InlineData(1001, "5.64.3-beta", "72", 12, OnboardingKind.TRAINING, 0, 30)]
    [InlineData(1000, "5.64.3-beta", "72", 13, OnboardingKind.TRAINING, 0, 30)]
    [InlineData(1000, "5.64.2", "40", 13, OnboardingKind.TRAINING, 1, 30)]
    [InlineData(1001, "5.64.2", "40", 12, OnboardingKind.TRAINING, 1, 30)]
    [InlineData(1000, "5.60.0", "72", 12, OnboardingKind.TRAINING, 0, 30)]
    [InlineData(1001, "5.60.0", "72", 12, OnboardingKind.TRAINING, 0, 30)]
    [InlineData(1000, "5.64.1", "71", 11, OnboardingKind.TASKS, 0, 30)]
    [InlineData(1001, "5.64.1", "71", 12, OnboardingKind.TRAINING, 0, 30)]
    [InlineData(1001, "5.63.1", "71", 11, OnboardingKind.TASKS, 0, 30)]
    [InlineData(10, "5.60.0", "64", 11, OnboardingKind.TASKS, 1, 30)]
    [InlineData(11, "5.60.0", "64", 11, OnboardingKind.TASKS, 0, 30)]
    [InlineData(11, "5.63.2", "60", 12, OnboardingKind.TRAINING, 1, 30)]
    [InlineData(10, "5.63.2", "44", 11, OnboardingKind.TASKS, 1, 30)]
    [InlineData(10, "5.63.2", "43", 11, OnboardingKind.MENU_TOUR, 1, 30)]
    [InlineData(11, "5.63.2", "43", 12, OnboardingKind.TRAINING, 1, 30)]
    [InlineData(10, "5.0.0", "31", 11, OnboardingKind.MENU_TOUR, 1, 7)]
    [InlineData(11, null, "abc", 11, OnboardingKind.MENU_TOUR, 1, 7)]
    public void An_account_keeps_the_onboarding_and_the_calendar_that_it_was_made_with(
        long id, string? version, string protocol, int variant, OnboardingKind onboarding, int passLeague, int dailyRewards)
    {
        var account = new AccountInfo { userId = id, startAppVersion = version, protocolVersion = protocol };
        Assert.Equal((variant, onboarding, passLeague, dailyRewards),
            (account.GetTutorialVariant, account.Onboarding, account.GetMinLeagueBattlePass, account.DailyRewardCount));
        Assert.Equal(onboarding == OnboardingKind.TASKS, account.HasTasks);
    }

    /// <summary>
    /// Uses the running version, so the rule must still hold when that version is raised.
    /// </summary>
    [Fact]
    public void Who_begins_with_this_version_gets_the_present_tutorial() =>
        Assert.Equal(13, new AccountInfo { userId = 2, startAppVersion = VersionUtils.ApplicationVersion }.GetTutorialVariant);

    /// <summary>
    /// The lists count finishes by place, with index 0 for first place, so [0, 1] is one second
    /// place. One training match and one battle leave the player in training, while two matches of
    /// either kind complete it. The shop needs one battle; the pass needs that and the end of
    /// training.
    /// </summary>
    [Theory]
    [InlineData("trainingPositions: [1], battlePositions: [1]", true, true, false)]
    [InlineData("trainingPositions: [1], battlePositions: [2]", false, true, true)]
    [InlineData("trainingPositions: [2]", false, false, false)]
    [InlineData("trainingPositions: [2], battlePositions: [0, 1]", false, true, true)]
    public void Training_and_first_matches_open_the_shop_and_the_pass(string stats, bool isTraining, bool hasShop, bool hasPass)
    {
        // Accounts of protocol 72 have pass league 0 in the table above, so a lack of points
        // doesn't keep the pass shut.
        Information.SetUserInfo($"{{ accountInfo: {{ protocolVersion: '72' }}, statsInfo: {{ {stats} }} }}");
        Assert.Equal((isTraining, hasShop, hasPass), (Me.IsTraining(), Me.CanAccessShop(), Me.CanAccessBattlePass()));
    }

    [Fact]
    public void Results_are_counted_from_the_places_and_the_tutorial_from_whoever_is_ahead()
    {
        var stats = new StatsInfo { battlePositions = [3, 2, 1], tutorialStep = 1 };
        // Three first places against 2 + 1 others give a rate of 0.5. Without any team match the
        // rate is 0, not the NaN of a division by zero.
        Assert.Equal((3, 3, 0.5f, 0f), (stats.BattleWins, stats.BattleLosses, stats.BattleWinRate, stats.TeamBattleWinRate));
        Assert.Equal(4, stats.BattleAndTutorialWins);
        PersistentData.SetInt(Variables.TUTORIAL_MATCH_PLAYED, 2);
        // The device's 2 stands for three tutorial matches and is ahead of the server's step 1.
        // That makes 3 + 3 wins, and 6 + 3 matches played.
        Assert.Equal((6, 9), (stats.BattleAndTutorialWins, stats.RankedMatchPlayedWithTutorial));
    }

    [Fact]
    public void A_reward_shows_at_once()
    {
        Economy.ownedSkins = [SkinType.DEFAULT];
        var reward = new RewardInfo
        {
            softReward = 50, newCard = CardType.MEDIC, cards = new() { [CardType.BUNKER] = 5 }, skinType = SkinType.DEFAULT,
            colorType = ColorType.RED, chestType = ChestType.FREE, battlePassSeason = 7, points = -10,
        };
        Me.AddReward(reward);

        Assert.Equal(50, Economy.softCurrency.Value);
        // A card not owned before starts with one copy, so BUNKER has 1 + 5 = 6.
        Assert.Equal([(CardType.MEDIC, 1), (CardType.BUNKER, 6)], Me.newDeckInfo.cards.Select(card => (card.Key, card.Value.quantity)));
        // Only the new card joins the battle deck; copies of a card don't put it there.
        Assert.Equal([CardType.MEDIC], DeckUtils.GetBattleDeckCards());
        Assert.Equal(NOW, DeckUtils.GetModificationTime());
        // The skin was owned already and must not be listed twice.
        Assert.Equal((1, 1, 0), (Economy.ownedSkins.Count, Economy.ownedColors.Count, Economy.ownedMaps.Count));
        Assert.Same(reward, Economy.lastChestRewardInfo);
        Assert.True(Me.GetAvailableBattlePasses() is [{ season: 7, paid: true }]);
    }

    [Fact]
    public void Trophies_open_the_road_and_losing_them_costs_no_league()
    {
        UserSeason season = Me.userSeasons[3] = new UserSeason();
        // Marked as claimed beforehand to show that new points unlock the second reward without
        // resetting the first.
        Economy.rankedRewards["first"] = RankedRewardState.CLAIMED;
        Me.AddPoints(1000);
        Assert.Equal([RankedRewardState.CLAIMED, RankedRewardState.UNLOCKED], GameData.rankedRewards.Select(Economy.GetRankedRewardState));
        // The unlocked reward sits at 1000 trophies, so nothing is left to claim below 999.
        Assert.Equal((true, false), (Economy.HasUnclaimedRankedReward(), Economy.HasUnclaimedRankedRewardBelowTrophies(999)));

        Me.AddPoints(-1500);
        // Points stop at 0 instead of -500. The maximum stays at 1000, and with it league 10.
        Assert.Equal((0, 1000, 10), (Me.statsInfo.points, Me.statsInfo.maxPoints, Me.statsInfo.league));
        Assert.Equal((0, 1000), (season.points, season.maxPoints));
    }

    /// <summary>
    /// The upgrade costs 50, so 49 coins are too few. With one copy the upgrade isn't near, and
    /// level 5 is the card's last, so neither counts even with no coins at all.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 49, true)]
    [InlineData(2, 2, 50, false)]
    [InlineData(2, 1, 0, false)]
    [InlineData(5, 99, 0, false)]
    public void Coins_are_low_when_a_near_upgrade_costs_more(int level, int quantity, int coins, bool isLow)
    {
        Me.newDeckInfo.cards = new() { [CardType.MEDIC] = new() { level = level, quantity = quantity }, [CardType.BUNKER] = new() };
        Economy.softCurrency.Value = coins;
        Assert.Equal(isLow, Me.IsLowOnCoins());
    }

    /// <summary>
    /// In 1500 s two periods of 600 s are complete, so 2 tokens become 4 and the third period has
    /// 300 s left. A stock above the limit is reported as 5, and a period or amount of 0 means no
    /// growth and no wait.
    /// </summary>
    [Theory]
    [InlineData(2, 600, 1, 4, 300)]
    [InlineData(7, 600, 1, 5, 0)]
    [InlineData(2, 0, 1, 2, 0)]
    [InlineData(2, 600, 0, 2, 0)]
    public void Tokens_grow_back_up_to_their_limit(int stored, int period, int amount, int now, int secondsToNext)
    {
        GameData.tokenLimit = 5;
        GameData.tokenRefreshTimeInSeconds = period;
        GameData.tokenRefreshAmount = amount;
        Economy.tokensAvailable = stored;
        Economy.tokensChangeDate = NOW - 1500 * SECOND;
        Assert.Equal((now, secondsToNext), (Economy.GetCurrentTokensAvailable(), Economy.GetSecondsUntilTokenRefresh()));
    }

    /// <summary>
    /// The date moves on by whole cooldowns until it lies ahead: 250 s overdue plus 3 * 100 leaves
    /// 50. Counting from the moment of opening would give 100. A cooldown of 0 must not loop or
    /// divide.
    /// </summary>
    [Theory]
    [InlineData(100, 250, 50)]
    [InlineData(100, 0, 100)]
    [InlineData(0, 250, 0)]
    public void An_opened_chest_comes_back_in_its_rhythm(int cooldown, int secondsOverdue, int secondsToNext)
    {
        GameData.chestsMap[ChestType.FREE].cooldownInSeconds = cooldown;
        Economy.nextFreeChestAvailableDate = NOW - secondsOverdue * SECOND;
        Assert.True(Economy.IsFreeChestAvailable());
        Economy.UpdateNextFreeChestDate();
        Assert.Equal(secondsToNext, Economy.GetSecondsUntilFreeChestAvailable());
    }

    /// <summary>
    /// The window of 30 days ends at day 30 itself. BUNDLE_UNLOCK_CARD_3 can be bought again, and
    /// BUNDLE_TRIPLE_1 is offered long after the window. BUNDLE_TRIPLE_2 isn't offered on its first
    /// day to a player who has bought nothing.
    /// </summary>
    [Theory]
    [InlineData(BUNDLE_UNLOCK_CARD_3, 29, true, true)]
    [InlineData(BUNDLE_UNLOCK_CARD_2, 29, true, false)]
    [InlineData(BUNDLE_STARTER, 29, false, true)]
    [InlineData(BUNDLE_STARTER, 30, false, false)]
    [InlineData(BUNDLE_TRIPLE_1, 99, false, true)]
    [InlineData(BUNDLE_TRIPLE_2, 0, false, false)]
    public void A_bundle_is_offered_within_its_window_and_most_only_once(StoreProductType bundle, int daysAgo, bool isBought, bool isOffered)
    {
        GameData.storeProductsMap[bundle] = new StoreProduct { availableTimeInSeconds = 30 * 86_400 };
        // The activation time is kept on the device and measured with its clock, so it is based on
        // WallClock and not on NOW.
        PersistentData.SetLong($"bundleActivationTime_{bundle}", WallClock.Milliseconds - daysAgo * DAY);
        Economy.purchasedBundles = isBought ? [bundle] : [];
        Assert.Equal(isOffered, Economy.IsBundleAvailable(bundle));
    }

    /// <summary>
    /// After 5400 of 14,400 s, 9000 s or 2.5 hours remain: 25 diamonds at ten an hour, plus one.
    /// The one is still due when the wait has just reached 0, and a second later the price is 0.
    /// </summary>
    [Theory]
    [InlineData(5400, 9_000_000, 26)]
    [InlineData(14_400, 0, 1)]
    [InlineData(14_401, 0, 0)]
    public void The_wait_for_a_mission_has_its_price(int secondsAgo, long wait, int diamonds)
    {
        GameData.missionRefreshTimeInSecondsV2 = 14_400;
        GameData.costToSpeedUpOneHourOfMissionCooldown = 10;
        var slot = new MissionSlot { missionSlotStateType = MissionSlotStateType.MISSION_COMPLETE, modifiedTime = NOW - secondsAgo * SECOND };
        Assert.Equal((wait, diamonds), (slot.CalculateTimeForNewMission(), slot.CalculateHardCurrencyToSpeedUp()));
    }

    [Fact]
    public void A_pass_has_something_to_claim_on_the_tracks_that_are_open()
    {
        var pass = new BattlePass { steps = [new() { freeReward = new() }, new() { paidReward = new() }] };
        // Step 5 lies beyond the two steps of the pass and must not lead outside the list.
        var mine = new UserBattlePass { step = 5, freeRewardsClaimed = [0] };
        // The free reward is claimed and the other one is on the paid track, which is still
        // closed.
        Assert.False(mine.IsAnyStepClaimable(pass));
        mine.paid = true;
        Assert.True(mine.IsAnyStepClaimable(pass));
        Assert.Equal("April 2022", BattlePass.GetSeasonName(11));
    }

    [Fact]
    public void An_account_takes_its_seat_with_the_levels_that_it_owns()
    {
        Me.newDeckInfo.cards[CardType.MEDIC] = new CardInfo { level = 3 };
        var slot = new SlotInfo { cardLevels = [9, 9, 9] };
        slot.SetHuman(Me, "Wolves", ColorType.RED, [CardType.BUNKER, CardType.MEDIC], handicap: 2);
        // The old levels are replaced, length included. BUNKER isn't owned and gets level 1, and
        // the handicap leaves the levels as they are.
        Assert.Equal([1, 3], slot.cardLevels);
        Assert.Equal((SlotState.HUMAN, RulesHost.LocalUserId()), (slot.slotState, slot.userId));
    }

    [Fact]
    public void A_deck_has_the_servers_name_until_it_gets_one_here()
    {
        Me.newDeckInfo.deckNames = ["Siege", "", "Raid"];
        DeckUtils.SetBattleDeckName(2, "Storm");
        // Index 2 is the third deck, where the name given here wins over "Raid". A deck with an
        // empty or missing name shows its number, counted from 1.
        Assert.Equal(["Siege", "2", "Storm", "4", "5"], DeckUtils.GetBattleDeckNames());
    }

    /// <summary>
    /// A private line is filed under the other person, whichever of the two wrote it. A null clan
    /// counts as none and falls back to GLOBAL. For spectators the team is dropped to -1, so they
    /// share one channel for the match.
    /// </summary>
    [Theory]
    [InlineData("userId: 7, recipientUserId: 42", "USER 0 -1 42")]
    [InlineData("userId: 42, recipientUserId: 7", "USER 0 -1 42")]
    [InlineData("clanId: 'wolves'", "CLAN 0 -1 0")]
    [InlineData("clanId: null", "GLOBAL 0 -1 0")]
    [InlineData("matchId: 5, teamId: -1", "MATCH 5 -1 0")]
    [InlineData("matchId: 5, teamId: 1", "MATCH_TEAM 5 1 0")]
    [InlineData("matchId: 5, teamId: 1, spectator: true", "MATCH_SPECTATORS 5 -1 0")]
    public void A_line_of_chat_knows_its_channel(string members, string channel)
    {
        ChatSource source = SharedJson.Read<ChatInfo>($"{{ {members} }}").GetSource();
        Assert.Equal(channel, $"{source.type} {source.matchId} {source.teamId} {source.userId}");
    }
}
