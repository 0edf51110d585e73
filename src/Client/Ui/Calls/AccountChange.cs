using Watch = System.Func<EmberAndOath.Client.Members, System.Func<bool>>;

namespace EmberAndOath.Client;

/// <summary>
/// Describes how to find out from the records whether the server has carried out a request, in case its answer is lost. Every request that
/// changes the account needs an entry here. A request without an entry is treated as one that changes nothing.
/// </summary>
/// <param name="Watch">Called when the request is sent. Returns a test for whether it was carried out. Null if no record shows it.</param>
/// <param name="Reply">Creates the payload of the lost answer, unless that is a reward or the player's whole record.</param>
internal sealed record AccountChange(Watch? Watch, Func<Members, object?>? Reply = null)
{
    private static readonly Dictionary<string, AccountChange> ALL = new()
    {
        // Account and looks
        ["CHANGE_ALIAS"] = Is(sent => Account.alias.Value == sent.Get<string>("alias")),
        ["CHANGE_AVATAR"] = Differs(_ => (Account.avatarType.Value, Account.displayCountry.Value, Account.frameType.Value)),
        ["CHANGE_COLOR"] = Differs(_ => (Account.colorType.Value, Account.secondaryColorType.Value)),
        ["CHANGE_SKIN"] = Differs(_ => (Account.skinType.Value, Account.skinTypeVariant.Value)),
        ["CHANGE_EMOTE_DECK"] = Differs(_ => string.Join(' ', User.userEmote.emoteDeck)),
        ["SET_TUTORIAL_STEP"] = Is(sent => User.statsInfo.tutorialStep >= sent.Get<int>("tutorialStep")),
        ["SET_TUTORIAL_COMPLETE"] = Is(_ => User.statsInfo.tutorialComplete),

        // Chests and cards
        ["/api/chest/openBattleChest"] = Differs(_ => (Economy.battleChestCyclePosition, Economy.lastChestRewardInfo?.id)),
        ["/api/chest/openFreeChest"] = Differs(_ => (Economy.IsFreeChestAvailable(), Economy.lastChestRewardInfo?.id)),
        // Each of the two tutorial chests unlocks one of these cards.
        ["/api/chest/openTutorialChest"] = Differs(_ => (Has(CardType.REINFORCEMENTS), Has(CardType.PARATROOPERS))),
        ["/api/chest/claimFreeTokens"] = Is(_ => User.AreFreeTokensInCooldown()),
        ["/api/chest/duplicateChestRewards"] = Is(_ => Economy.lastChestRewardInfo is null),
        ["/api/deck/upgradeCard"] = Rises(sent => User.newDeckInfo.cards.GetValueOrDefault(sent.Get<CardType>("cardType"))?.level ?? 0),

        // Rewards
        ["CLAIM_REWARD"] = Is(sent => !Economy.availableRewards.Any(reward => reward.id == sent.Get<long>("id"))),
        ["CLAIM_RANKED_REWARD"] = Is(sent =>
            Economy.rankedRewards.GetValueOrDefault(sent.Get<string>("rankedRewardId")) == RankedRewardState.CLAIMED),
        ["CLAIM_SEASON_REWARD"] = Is(sent => User.userSeasons.GetValueOrDefault(sent.Get<int>("season")) is { rewardClaimed: true }),
        ["CLAIM_REFERRAL_REWARD"] = Differs(_ => Economy.availableRewards.Count),
        ["CLAIM_PROMO_CODE"] = NOT_IN_RECORDS,
        ["CLAIM_DAILY_REWARD"] = Differs(_ => Economy.dailyRewardsClaimed),
        ["CLAIM_WHEEL_REWARD"] = Differs(_ => (User.userWheel.spins, User.userWheel.duplicated)),
        ["CLAIM_REWARDED_OFFER"] = Differs(_ => User.userOffer.rewardedOffer?.nextShowDate),
        ["CLAIM_CASUAL_GAME_REWARDS"] = Differs(_ => User.userCasualGame.matchesComplete),
        ["DISMISS_NOTIFICATION"] = Is(sent => !User.userNews.notifications.Exists(each => each.notificationId == sent.Get<long>("notificationId"))),
        ["DISMISS_NEWS"] = Is(sent => User.userNews.dismissedNews.Contains(sent.Get<string>("newsId"))),
        ["/api/onboarding/claimTaskReward"] = Is(sent =>
            User.userOnboarding.tasks.GetValueOrDefault(sent.Get<string>("taskId")) == TaskStateType.TASK_CLAIMED),

        // The pass and missions
        ["/api/battlePass/claimBattlePassReward"] = Is(sent => PassOf(sent)?.IsClaimed(sent.Get<int>("step"), sent.Get<bool>("paid")) == true),
        ["/api/battlePass/skipBattlePassStep"] = Differs(sent => PassOf(sent)?.step),
        ["/api/battlePass/claimBattlePassEndReward"] = Differs(sent => PassOf(sent)?.progress),
        ["/api/mission/claimMissionXp"] = Differs(sent => SlotOf(sent)?.missionSlotStateType),
        ["/api/mission/changeMission"] = Differs(sent => (SlotOf(sent)?.mission.type, SlotOf(sent)?.modifiedTime), _ => Missions),
        ["/api/mission/speedUpMissionCooldown"] = Differs(sent => SlotOf(sent)?.missionSlotStateType, _ => Missions),

        // The shop
        ["BUY_VIRTUAL_CURRENCY_PRODUCT"] = Differs(_ => (Economy.softCurrency.Value, Economy.hardCurrency.Value)),
        ["BUY_COSMETIC_OFFER"] = Differs(_ =>
            Economy.ownedSkins.Count + Economy.ownedColors.Count + Economy.ownedAvatars.Count + Economy.ownedFrames.Count),
        ["CLAIM_DAILY_OFFER"] = Is(IsDailyOfferClaimed),
        ["CLAIM_FREE_CARDS"] = Is(sent => Economy.freeCardSlots.ElementAtOrDefault(sent.Get<int>("slot")) is { claimed: true }),
        ["CLAIM_STARTER_BUNDLE"] = Is(_ => !Economy.claimableStarterBundle),
        ["CLAIM_BASIC_BUNDLE"] = Is(_ => !Economy.claimableBasicBundle),
        ["CLAIM_UNLOCK_CARD_BUNDLE"] = Is(_ => !Economy.claimableUnlockCardBundle),

        // Events
        ["JOIN_GAME_EVENT"] = Differs(sent => LastEntryOf(sent)?.serie, sent =>
            (SharedJson.Write(LastEntryOf(sent)), SharedJson.Write(User.GetUserGameEventPhase(TypeOf(sent), LastEntryOf(sent)!.serie, 0)))),
        ["JOIN_ELIMINATION_EVENT"] = Differs(sent => LastEntryOf(sent)?.serie, sent => SharedJson.Write(LastEntryOf(sent))),
        ["BUY_GAME_EVENT_TICKET"] = Differs(sent => LastEntryOf(sent)?.ticketsPurchased.Sum()),
        ["CLAIM_GAME_EVENT_REWARD"] = Is(IsEventRewardClaimed),
        ["INVITE_TO_GAME_EVENT"] = Is(
            sent => OwnInvitationTo(sent) is not null, sent => (OwnInvitationTo(sent)!.id, SharedJson.Write(OwnInvitationTo(sent)), 0L)),
        ["ACCEPT_GAME_EVENT_INVITATION"] = Differs(StateOfInvitation, _ => (false, (string?)null, (string?)null)),
        ["REJECT_GAME_EVENT_INVITATION"] = Differs(StateOfInvitation),
        ["CANCEL_GAME_EVENT_INVITATION"] = Is(sent => Invitations.All(each => each.id != sent.Get<string>("invitationId"))),
        ["JOIN_GAME_EVENT_AUTO_MATCH"] = Is(sent => WishFor(sent) is not null, WishFor),
        ["CANCEL_GAME_EVENT_AUTO_MATCH"] = Is(sent => WishFor(sent) is null),

        // Other players
        ["/api/social/addFriend"] = Differs(sent => FriendshipWith(sent)?.state, sent =>
            (false, SharedJson.Write(FriendshipWith(sent)), (string?)null)),
        ["/api/social/removeFriend"] = Is(sent => FriendshipWith(sent) is null),
        ["/api/policy/blockUser"] = Is(sent => User.policyInfo.blockedUserIds.Contains(UserIdOf(sent))),
        ["/api/policy/unblockUser"] = Is(sent => !User.policyInfo.blockedUserIds.Contains(UserIdOf(sent))),

        // From the player to a clan
        ["/api/clan/createClan"] = Is(_ => IsInClan, _ => (Record, ClanRecord)),
        ["/api/clan/joinClan"] = Is(sent => IsInClan || IsPending(sent), _ => (IsInClan, Record, ClanRecord, Records.UserPresences)),
        ["/api/clan/acceptClanInvitation"] = Is(_ => IsInClan, _ => (Record, ClanRecord, Records.UserPresences)),
        ["/api/clan/cancelClanJoinRequest"] = Is(sent => !IsPending(sent)),
        ["/api/clan/rejectClanInvitation"] = Is(sent => !IsPending(sent)),
        ["/api/clan/leaveClan"] = Is(_ => !IsInClan),

        // Within the clan
        ["/api/clan/updateClan"] = Differs(_ => (Clan.name, Clan.description, Clan.shieldAvatarType, Clan.shieldColor, Clan.joinType,
            Clan.requiredPoints, Clan.language)),
        ["/api/clan/inviteUserToClan"] = Is(
            sent => IsMember(sent) || CandidateOf(sent) is not null, sent => (IsMember(sent), IsMember(sent) ? null : CandidateOf(sent))),
        ["/api/clan/acceptClanJoinRequest"] = Is(IsMember, _ => (ClanRecord, Records.UserPresences)),
        ["/api/clan/rejectClanJoinRequest"] = Is(sent => CandidateOf(sent) is null),
        ["/api/clan/cancelClanInvitation"] = Is(sent => CandidateOf(sent) is null),
        ["/api/clan/removeUserFromClan"] = Is(sent => !IsMember(sent), _ => ClanRecord),
        ["/api/clan/setUserClanRole"] = Is(sent => FindMember(sent)?.userClan.role == sent.Get<ClanRole>("clanRole")),
        ["/api/clan/createClanCardRequest"] = Differs(_ => OwnCardRequest?.id, _ => OwnCardRequest),
        ["/api/clan/donateCard"] = Differs(_ => User.userClan.donatedCards),
    };

    private static InformationController Records => InformationController.Instance;

    private static UserInfo User => Records.UserInfo;

    private static AccountInfo Account => User.accountInfo;

    private static EconomyInfo Economy => User.economyInfo;

    private static ClanInfo ClanInfo => Records.ClanInfo ?? new ClanInfo();

    private static Clan Clan => ClanInfo.clan;

    private static bool IsInClan => User.userClan.clanId.Value is not null;

    private static string Record => SharedJson.Write(User);

    private static string ClanRecord => SharedJson.Write(ClanInfo);

    private static string Missions => SharedJson.Write(User.userMission);

    private static IEnumerable<UserGameEventInvitation> Invitations =>
        User.userGameEventInvitations.Values.SelectMany(series => series.Values).SelectMany(invitations => invitations.Values);

    private static UserClanCardRequest? OwnCardRequest => ClanInfo.cardRequests.FindLast(request => request.userId == Account.userId);

    private static AccountChange NOT_IN_RECORDS => new(Watch: null);

    public static AccountChange? Find(string request) => ALL.GetValueOrDefault(request);

    /// <summary>The request was carried out if this value has changed.</summary>
    private static AccountChange Differs(Func<Members, object?> value, Func<Members, object?>? reply = null) => new(
        sent =>
        {
            object? before = value(sent);
            return () => !Equals(value(sent), before);
        }, reply);

    /// <summary>The request was carried out if this value is higher. It may drop, if the server lacks a new player's first card.</summary>
    private static AccountChange Rises(Func<Members, int> value) => new(sent =>
    {
        int before = value(sent);
        return () => value(sent) > before;
    });

    /// <summary>The request was carried out if this is true.</summary>
    private static AccountChange Is(Func<Members, bool> test, Func<Members, object?>? reply = null) => new(sent => () => test(sent), reply);

    private static bool Has(CardType card) => User.newDeckInfo.cards.ContainsKey(card);

    private static long UserIdOf(Members sent) => sent.Get<long>("userId");

    private static GameEventType TypeOf(Members sent) => sent.Get<GameEventType>("gameEventType");

    private static UserBattlePass? PassOf(Members sent) => User.userBattlePasses.GetValueOrDefault(sent.Get<int>("season"));

    private static MissionSlot? SlotOf(Members sent) => User.userMission.missionSlots.ElementAtOrDefault(sent.Get<int>("slot"));

    private static UserFriendship? FriendshipWith(Members sent) => User.userFriendships.GetValueOrDefault(UserIdOf(sent));

    private static UserGameEvent? LastEntryOf(Members sent) =>
        User.userGameEvents.GetValueOrDefault(TypeOf(sent))?.Values.MaxBy(entry => entry.serie);

    private static UserGameEventAutoMatch? WishFor(Members sent) =>
        User.userGameEventAutoMatches.GetValueOrDefault(TypeOf(sent))?.Values.LastOrDefault();

    private static UserGameEventInvitation? OwnInvitationTo(Members sent) =>
        Invitations.LastOrDefault(each => each.userId == Account.userId && each.gameEventType == TypeOf(sent));

    // The invitation is deleted when the team is complete.
    private static object? StateOfInvitation(Members sent) => Invitations.FirstOrDefault(each => each.id == sent.Get<string>("invitationId"))
        is { } invitation ? invitation.states.ElementAtOrDefault(invitation.invitedUserIds.IndexOf(Account.userId)) : null;

    private static bool IsDailyOfferClaimed(Members sent)
    {
        ShopDailyOffers? offers = User.userOffer.dailyOffers;
        int index = sent.Get<int>("index");
        return sent.Get<bool>("softCurrencyOffer")
            ? offers?.softCurrencyOffers.ElementAtOrDefault(index) is { claimed: true }
            : offers?.dailyOffers.ElementAtOrDefault(index) is { claimed: true };
    }

    private static bool IsEventRewardClaimed(Members sent) =>
        User.GetUserGameEvent(TypeOf(sent), sent.Get<int>("serie")) is { } entry
        && entry.rewards.ElementAtOrDefault(entry.userIds.IndexOf(Account.userId))
            ?.ElementAtOrDefault(sent.Get<int>("rewardIndex")) is { claimed: true };

    private static bool IsPending(Members sent) => User.userClanRequests.Exists(request => request.clanId == sent.Get<string>("clanId"));

    private static UserInfo? FindMember(Members sent) => ClanInfo.members.Find(member => member.accountInfo.userId == UserIdOf(sent));

    private static bool IsMember(Members sent) => FindMember(sent) is not null;

    private static ClanRequestInfo? CandidateOf(Members sent) => ClanInfo.requests.Find(request => request.userId == UserIdOf(sent));
}
