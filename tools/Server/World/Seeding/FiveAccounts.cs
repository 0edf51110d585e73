/*
 * Gives each fixed account its name and country, then runs the one seeding method that fits it.
 * Veteran, admin, recruit and banned start from a career that Careers invents, and fixed values
 * then replace the random ones that matter. The guided account skips that and only gets an old
 * protocol, app version and creation date. Friends, clan and claimable rewards are shared by the
 * veteran and the admin.
 */
namespace EmberAndOath.Server;

/// <summary>Seeds the records of the five accounts. Other areas add their own data afterwards.</summary>
public sealed class FiveAccounts : Area
{
    public override int Order => EARLY;

    public override void SeedAccount(User user, Account account)
    {
        (user.Account.alias, user.Account.displayCountry) = account switch
        {
            Account.VETERAN => ("Aurelia", Country.IT),
            Account.RECRUIT => ("Rookie Robin", Country.GB),
            Account.GUIDED => ("Old Gideon", Country.CA),
            Account.ADMIN => ("Warden", Country.SE),
            _ => ("Black Sheep", Country.INTERNATIONAL),
        };
        Action<User> seed = account switch
        {
            Account.VETERAN => SeedVeteran,
            Account.RECRUIT => SeedRecruit,
            Account.GUIDED => SeedGuided,
            Account.ADMIN => SeedAdmin,
            _ => SeedBanned,
        };
        seed(user);
    }

    private void SeedVeteran(User user)
    {
        Get<Careers>().Invent(user, points: 3460);
        Get<Careers>().Dress(user, items: 30);
        // The fixed look and balances have to follow Invent and Dress, which pick a random look
        // and may add currency through rewards.
        user.Account.avatarType = AvatarType.ATHENA;
        user.Account.colorType = ColorType.BLUE;
        user.Account.skinType = SkinType.DEFAULT;
        user.Account.legacySeasons = FeatureFlag.ENABLED;
        user.Economy.softCurrency = 12480;
        user.Economy.hardCurrency = 860;
        user.Economy.tokenBoostAmount = 120;
        // Careers reads the need at level - 1, so index 3 belongs to level 4: the card can be
        // upgraded with 7 to spare.
        user.Cards[CardType.AIR_RAID] = new() { level = 4, quantity = GameData.Get(CardType.AIR_RAID).upgradeCards[3] + 7 };
        // Puts the avatar selected above among the owned ones; an avatar already there isn't added
        // twice.
        Rewards.Grant(user, new() { avatarType = AvatarType.ATHENA });
        JoinClan(user, World.clans.Values.First());
        MakeFriends(user);
        LeaveThingsToClaim(user);
    }

    private void SeedAdmin(User user)
    {
        // Repeats the veteran's steps with new random draws, so the two accounts differ in cards
        // and friends but join the same clan.
        SeedVeteran(user);
        user.Account.admin = true;
        user.Account.avatarType = AvatarType.CROWN;
        Rewards.Grant(user, new() { avatarType = AvatarType.CROWN });
    }

    private void SeedRecruit(User user)
    {
        Get<Careers>().Invent(user, points: 30);
        // Replaces the invented counts, in the career and the season, with a single match that was
        // won.
        user.Stats.battlePositions = [1, 0, 0, 0];
        user.SeasonOf(GameData.CurrentSeason).battlePositions = [1, 0, 0, 0];
        // Undoes what Invent set, so that the free name change is still on offer.
        user.Economy.usedFreeNameChange = false;
        user.Economy.battleChestTokens = 20;
    }

    /// <summary>71 is the last protocol whose accounts have tasks, and 5.60.0 is older than the short tutorial.</summary>
    private void SeedGuided(User user)
    {
        user.Account.protocolVersion = "71";
        user.Account.startAppVersion = "5.60.0";
        user.info.activityInfo.creationDate = Now - Time.Days(400);
    }

    private void SeedBanned(User user)
    {
        Get<Careers>().Invent(user, points: 520);
        // Gives one penalty of each type above UNSUPPORTED, all starting now and lasting three
        // days. Only the warning and the chat ban also leave a notification.
        foreach (PenaltyType type in Enum.GetValues<PenaltyType>().Where(type => type > PenaltyType.UNSUPPORTED))
        {
            var penalty = new PenaltyInfo { penaltyId = World.NextId(), penaltyType = type, startDate = Now, endDate = Now + Time.Days(3) };
            user.info.policyInfo.penalties.Add(penalty);
            if (type is PenaltyType.BEHAVIOR_WARNING or PenaltyType.BEHAVIOR_CHAT_BAN)
                user.info.userNews.notifications.Add(new()
                {
                    notificationId = World.NextId(), notificationType = NotificationType.PENALTY, parameters = [$"{type}", penalty.endDate],
                });
        }
    }

    private void JoinClan(User user, Clan clan)
    {
        user.info.userClan = new()
        {
            clanId = clan.id, role = ClanRole.ADMIN, joinDate = Now - Time.Days(210), donatedCards = 340, requestedCards = 96,
        };
        // The founder is the veteran even when the admin is the one who joins.
        clan.founderUserId = (long)Account.VETERAN;
        World.Recount(clan);
    }

    /// <summary>Ten friends, two received requests and a sent one.</summary>
    private void MakeFriends(User user)
    {
        // Numbers 0 to 9 become friends, 10 and 11 are requests from others, and 12 is the one
        // this user sent.
        foreach ((int number, User other) in Chance.PickSome(World.MadeUpUsers, 13).Index())
        {
            (User inviter, User invited) = number == 12 ? (user, other) : (other, user);
            user.info.userFriendships[other.Id] = new()
            {
                id = World.NextTextId(), inviterUserId = inviter.Id, invitedUserId = invited.Id,
                state = number < 10 ? FriendshipState.ACCEPTED : FriendshipState.INVITED,
            };
            // Both sides need a record, as in Friendships.Keep, but seeding pushes nothing.
            other.info.userFriendships[user.Id] = user.info.userFriendships[other.Id] with { };
        }
    }

    private void LeaveThingsToClaim(User user)
    {
        EconomyInfo economy = user.Economy;
        // These steps were unlocked by the points from Invent. The last two stay unlocked, to be
        // claimed.
        foreach (string step in economy.rankedRewards.Keys.SkipLast(2).ToList())
            economy.rankedRewards[step] = RankedRewardState.CLAIMED;
        economy.battleChestTokens = GameData.Get(economy.currentBattleChestType).tokensRequired + 10;
        economy.dailyRewardsClaimed = 4;

        UserBattlePass pass = Rewards.AddPassProgress(user, 545);
        // Leaves the latest steps unclaimed: at step 8, steps 0 to 4 are claimed and 5 to 8 are
        // not. The step must be at least 3, or Range throws.
        pass.freeRewardsClaimed = [.. Enumerable.Range(0, pass.step - 3)];

        UserSeason lastSeason = user.SeasonOf(GameData.CurrentSeason - 1);
        lastSeason.hardCurrencyReward = GameData.seasonHardCurrencyReward[^2];
        // Invent marks past seasons as claimed, so this one is reopened.
        lastSeason.rewardClaimed = false;
        // Held rather than granted, so it waits in the menu until claimed.
        Rewards.Hold(user, new() { type = RewardReasonType.LEVEL_UP, softReward = 500, hardReward = 20 });
    }
}
