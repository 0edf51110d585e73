/*
 * Maps the name of a request to a rule that tells from the player's records whether the server has
 * carried it out. AccountAnswer invokes Watch when it is created, which notes the values from
 * before, and runs the returned test later, once the record has been fetched. If the test holds,
 * Reply rebuilds the payload that the screen's handler expects. Most entries are built by small
 * helpers that end in Compare, while purchases and accepted invitations have watchers of their
 * own. The properties and lookups read the current records at each call, so a test must not keep
 * their results unless it wants the old value.
 */
namespace EmberAndOath.Client;

/// <summary>
/// Describes how to find out from the records whether the server has carried out a request, in case its answer doesn't say so. Every request
/// that changes the account needs an entry here. A request without an entry is treated as one that changes nothing.
/// </summary>
/// <param name="Watch">Called when the request is sent. Returns a test for whether it was carried out. Null if no record shows it.</param>
/// <param name="Reply">Creates the payload of the missing answer, unless that is a reward or the player's whole record.</param>
internal sealed record AccountChange(Func<object?, Func<bool>>? Watch, Func<object?, object?>? Reply = null)
{
    /// <summary>
    /// The lambdas read no records while the table is built, only when a request is watched or its
    /// reply is made. Keys must match the request names exactly, including case. Since entries are
    /// set through the indexer, a repeated key would silently replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, AccountChange> ALL = new()
    {
        // Account and looks
        ["CHANGE_ALIAS"] = Is((ChangeAliasMessage sent) => Account.alias.Value == sent.alias),
        ["CHANGE_AVATAR"] = Differs(() => (Account.avatarType.Value, Account.displayCountry.Value, Account.frameType.Value)),
        ["CHANGE_COLOR"] = Differs(() => (Account.colorType.Value, Account.secondaryColorType.Value)),
        ["CHANGE_SKIN"] = Differs(() => (Account.skinType.Value, Account.skinTypeVariant.Value)),
        ["CHANGE_EMOTE_DECK"] = Differs(() => string.Join(' ', User.userEmote.emoteDeck)),
        ["SET_TUTORIAL_STEP"] = Is((SetTutorialStepMessage sent) => User.statsInfo.tutorialStep >= sent.tutorialStep),
        ["SET_TUTORIAL_COMPLETE"] = Is(() => User.statsInfo.tutorialComplete),

        // Ways to sign in. Linking answers with the text of a refusal and a reward, of which the record already has its share.
        ["/api/auth/linkWithFacebook"] = Links(() => Account.facebookId),
        ["/api/auth/linkWithGooglePlay"] = Links(() => Account.googlePlayId),
        ["/api/auth/linkWithGameCenter"] = Links(() => Account.gameCenterId),
        ["/api/auth/linkWithAppleSignIn"] = Links(() => Account.appleUserId),
        ["/api/auth/linkWithXsolla"] = Links(() => Account.xsollaEmail),
        ["/api/auth/unlinkFacebook"] = Is(() => string.IsNullOrEmpty(Account.facebookId)),
        ["/api/auth/unlinkGooglePlay"] = Is(() => string.IsNullOrEmpty(Account.googlePlayId)),
        ["/api/auth/unlinkGameCenter"] = Is(() => string.IsNullOrEmpty(Account.gameCenterId)),
        ["/api/auth/unlinkAppleSignIn"] = Is(() => string.IsNullOrEmpty(Account.appleUserId)),
        ["/api/auth/unlinkEmail"] = Is(() => string.IsNullOrEmpty(Account.email)),
        ["/api/discord/linkWithDiscord"] = Is(() => !string.IsNullOrEmpty(User.discordUserId), () => User.discordUserId),
        ["/api/discord/unlinkDiscord"] = Is(() => string.IsNullOrEmpty(User.discordUserId)),

        // Chests and cards
        ["/api/chest/openBattleChest"] = Differs(() => (Economy.battleChestCyclePosition, Economy.lastChestRewardInfo?.id)),
        ["/api/chest/openFreeChest"] = Differs(() => (Economy.IsFreeChestAvailable(), Economy.lastChestRewardInfo?.id)),
        // Each of the two tutorial chests unlocks one of these cards.
        ["/api/chest/openTutorialChest"] = Differs(() => (Has(CardType.REINFORCEMENTS), Has(CardType.PARATROOPERS))),
        ["/api/chest/claimFreeTokens"] = Is(() => User.AreFreeTokensInCooldown()),
        ["/api/chest/duplicateChestRewards"] = Is(() => Economy.lastChestRewardInfo is null),
        ["/api/deck/upgradeCard"] = Rises((AboutCard sent) => User.newDeckInfo.cards.GetValueOrDefault(sent.cardType)?.level ?? 0),

        // Rewards
        ["CLAIM_REWARD"] = Is((ClaimRewardMessage sent) => Economy.availableRewards.All(reward => reward.id != sent.id)),
        ["CLAIM_RANKED_REWARD"] = Is((ClaimRankedRewardMessage sent) =>
            Economy.rankedRewards.GetValueOrDefault(sent.rankedRewardId) == RankedRewardState.CLAIMED),
        ["CLAIM_SEASON_REWARD"] = Is((ClaimSeasonRewardMessage sent) =>
            User.userSeasons.GetValueOrDefault(sent.season) is { rewardClaimed: true }),
        ["CLAIM_REFERRAL_REWARD"] = Is(() => Account.referrerId != 0),
        ["CLAIM_PROMO_CODE"] = NOT_IN_RECORDS,
        ["CLAIM_DAILY_REWARD"] = Differs(() => Economy.dailyRewardsClaimed),
        ["CLAIM_WHEEL_REWARD"] = Differs(() => (User.userWheel.spins, User.userWheel.duplicated)),
        ["CLAIM_REWARDED_OFFER"] = Differs(() => User.userOffer.rewardedOffer?.nextShowDate),
        ["CLAIM_CASUAL_GAME_REWARDS"] = Differs(() => User.userCasualGame.matchesComplete),
        ["DISMISS_NOTIFICATION"] = Is((DismissNotificationMessage sent) =>
            !User.userNews.notifications.Exists(each => each.notificationId == sent.notificationId)),
        ["DISMISS_NEWS"] = Is((DismissNewsMessage sent) => User.userNews.dismissedNews.Contains(sent.newsId)),
        ["/api/onboarding/claimTaskReward"] = Is((AboutTask sent) =>
            User.userOnboarding.tasks.GetValueOrDefault(sent.taskId) == TaskStateType.TASK_CLAIMED),

        // The pass and missions
        ["/api/battlePass/claimBattlePassReward"] = Is((AboutPassStep sent) => PassOf(sent.season)?.IsClaimed(sent.step, sent.paid) == true),
        ["/api/battlePass/skipBattlePassStep"] = Differs((AboutPass sent) => PassOf(sent.season)?.step),
        ["/api/battlePass/claimBattlePassEndReward"] = Differs((AboutPass sent) => PassOf(sent.season)?.progress),
        ["/api/mission/claimMissionXp"] = Differs((AboutMission sent) => SlotAt(sent.slot)?.missionSlotStateType),
        ["/api/mission/changeMission"] = Differs(
            (AboutMission sent) => (SlotAt(sent.slot)?.mission.type, SlotAt(sent.slot)?.modifiedTime), _ => Missions),
        ["/api/mission/speedUpMissionCooldown"] = Differs((AboutWaitingMission sent) => SlotAt(sent.slot)?.missionSlotStateType, _ => Missions),

        // The shop
        ["BUY_VIRTUAL_CURRENCY_PRODUCT"] = new(sent => WatchPurchase(((BuyVirtualCurrencyProductMessage)sent!).productType)),
        ["BUY_COSMETIC_OFFER"] = new(sent => WatchPurchase(ProductOf((BuyCosmeticOfferMessage)sent!))),
        ["CLAIM_DAILY_OFFER"] = Is((ClaimDailyOfferMessage sent) => sent.softCurrencyOffer
            ? User.userOffer.dailyOffers?.softCurrencyOffers.ElementAtOrDefault(sent.index) is { claimed: true }
            : User.userOffer.dailyOffers?.dailyOffers.ElementAtOrDefault(sent.index) is { claimed: true }),
        ["CLAIM_FREE_CARDS"] = Is((ClaimFreeCardsMessage sent) => Economy.freeCardSlots.ElementAtOrDefault(sent.slot) is { claimed: true }),
        ["CLAIM_STARTER_BUNDLE"] = Is(() => !Economy.claimableStarterBundle),
        ["CLAIM_BASIC_BUNDLE"] = Is(() => !Economy.claimableBasicBundle),
        ["CLAIM_UNLOCK_CARD_BUNDLE"] = Is(() => !Economy.claimableUnlockCardBundle),

        // Events
        ["JOIN_GAME_EVENT"] = Differs((JoinGameEventMessage sent) => LastEntry(sent.gameEventType)?.serie, sent =>
            (SharedJson.Write(LastEntry(sent.gameEventType)), SharedJson.Write(FirstPhase(sent.gameEventType)))),
        ["JOIN_ELIMINATION_EVENT"] = Differs((JoinEliminationEventMessage sent) => LastEntry(sent.gameEventType)?.serie, sent =>
            SharedJson.Write(LastEntry(sent.gameEventType))),
        ["BUY_GAME_EVENT_TICKET"] = Differs((BuyGameEventTicketMessage sent) => LastEntry(sent.gameEventType)?.ticketsPurchased.Sum()),
        ["CLAIM_GAME_EVENT_REWARD"] = Is((ClaimGameEventRewardMessage sent) =>
            User.GetUserGameEvent(sent.gameEventType, sent.serie) is { } entry
            && entry.rewards.ElementAtOrDefault(entry.userIds.IndexOf(Account.userId))
                ?.ElementAtOrDefault(sent.rewardIndex) is { claimed: true }),
        ["INVITE_TO_GAME_EVENT"] = Is((InviteToGameEventMessage sent) => OwnInvitation(sent.gameEventType) is not null, sent =>
            (OwnInvitation(sent.gameEventType)!.id, SharedJson.Write(OwnInvitation(sent.gameEventType)), 0L)),
        ["ACCEPT_GAME_EVENT_INVITATION"] = new(sent => WatchAcceptance(((AcceptGameEventInvitationMessage)sent!).invitationId), _ =>
            (false, (string?)null, (string?)null)),
        ["REJECT_GAME_EVENT_INVITATION"] = Is((RejectGameEventInvitationMessage sent) =>
            OwnAnswerTo(sent.invitationId) is null or GameEventInvitationState.REJECTED),
        ["CANCEL_GAME_EVENT_INVITATION"] = Is((CancelGameEventInvitationMessage sent) =>
            Invitations.All(each => each.id != sent.invitationId)),
        ["JOIN_GAME_EVENT_AUTO_MATCH"] = Is((JoinGameEventAutoMatchMessage sent) => WishFor(sent.gameEventType) is not null, sent =>
            WishFor(sent.gameEventType)),
        ["CANCEL_GAME_EVENT_AUTO_MATCH"] = Is((CancelGameEventAutoMatchMessage sent) => WishFor(sent.gameEventType) is null),

        // Other players
        ["/api/social/addFriend"] = Differs((AboutUser sent) => FriendshipWith(sent)?.state, sent =>
            (false, SharedJson.Write(FriendshipWith(sent)), (string?)null)),
        ["/api/social/removeFriend"] = Is((AboutUser sent) => FriendshipWith(sent) is null),
        ["/api/policy/blockUser"] = Is((AboutUser sent) => User.policyInfo.blockedUserIds.Contains(sent.userId)),
        ["/api/policy/unblockUser"] = Is((AboutUser sent) => !User.policyInfo.blockedUserIds.Contains(sent.userId)),

        // From the player to a clan
        ["/api/clan/createClan"] = Is(() => IsInClan, () => (Record, ClanRecord)),
        ["/api/clan/joinClan"] = Is((AboutClan sent) => IsInClan || IsPending(sent), _ => (IsInClan, Record, ClanRecord, Records.UserPresences)),
        ["/api/clan/acceptClanInvitation"] = Is(() => IsInClan, () => (Record, ClanRecord, Records.UserPresences)),
        ["/api/clan/cancelClanJoinRequest"] = Is((AboutClan sent) => !IsPending(sent)),
        ["/api/clan/rejectClanInvitation"] = Is((AboutClan sent) => !IsPending(sent)),
        ["/api/clan/leaveClan"] = Is(() => !IsInClan),

        // Within the clan
        ["/api/clan/updateClan"] = Is((AboutClanForm sent) => sent == new AboutClanForm(
            Clan.name, Clan.description, Clan.shieldAvatarType, Clan.shieldColor, Clan.joinType, Clan.requiredPoints, Clan.language)),
        ["/api/clan/inviteUserToClan"] = Is(
            (AboutUser sent) => IsMember(sent) || CandidateOf(sent) is not null, sent => (IsMember(sent), IsMember(sent) ? null : CandidateOf(sent))),
        ["/api/clan/acceptClanJoinRequest"] = Is((AboutUser sent) => IsMember(sent), _ => (ClanRecord, Records.UserPresences)),
        ["/api/clan/rejectClanJoinRequest"] = Is((AboutUser sent) => CandidateOf(sent) is null),
        ["/api/clan/cancelClanInvitation"] = Is((AboutUser sent) => CandidateOf(sent) is null),
        ["/api/clan/removeUserFromClan"] = Is((AboutUser sent) => !IsMember(sent), _ => ClanRecord),
        ["/api/clan/setUserClanRole"] = Is((AboutRole sent) => FindMember(sent.userId)?.userClan.role == sent.clanRole),
        ["/api/clan/createClanCardRequest"] = Differs(() => OwnCardRequest?.id, () => OwnCardRequest),
        ["/api/clan/donateCard"] = Differs(() => User.userClan.donatedCards),
    };

    /// <summary>
    /// Evaluated at each use, like the properties that build on it, so a test made before sending
    /// sees the records that are current when it runs.
    /// </summary>
    private static InformationController Records => InformationController.Instance;

    private static UserInfo User => Records.UserInfo;

    private static AccountInfo Account => User.accountInfo;

    private static EconomyInfo Economy => User.economyInfo;

    /// <summary>
    /// Without a clan record, each read gives a new ClanInfo, so that the clan lookups needn't
    /// check for null. It serves for reading only, as anything written to it would be lost.
    /// </summary>
    private static ClanInfo ClanInfo => Records.ClanInfo ?? new ClanInfo();

    private static Clan Clan => ClanInfo.clan;

    /// <summary>
    /// Judged by the player's own record, not by ClanInfo, so the answer doesn't depend on whether
    /// a clan record is loaded.
    /// </summary>
    private static bool IsInClan => User.userClan.clanId.Value is not null;

    /// <summary>
    /// Written out at the moment of the call. Replies use it only after the test has succeeded, so
    /// the text already contains the change.
    /// </summary>
    private static string Record => SharedJson.Write(User);

    private static string ClanRecord => SharedJson.Write(ClanInfo);

    private static string Missions => SharedJson.Write(User.userMission);

    /// <summary>
    /// Flattens three nested dictionaries into one sequence over all events and series, because
    /// requests about an existing invitation carry only its id.
    /// </summary>
    private static IEnumerable<UserGameEventInvitation> Invitations =>
        User.userGameEventInvitations.Values.SelectMany(series => series.Values).SelectMany(invitations => invitations.Values);

    /// <summary>
    /// Takes the player's last request in the list, as there may be several. A new request is
    /// noticed when this id goes from null to a value, or from one value to another.
    /// </summary>
    private static UserClanCardRequest? OwnCardRequest => ClanInfo.cardRequests.FindLast(request => request.userId == Account.userId);

    /// <summary>
    /// With Watch null, AccountAnswer has no test, so it never turns a lost answer into a success
    /// and doesn't offer to send the request again. This is a property because a static field
    /// declared here would still be null while ALL is being filled.
    /// </summary>
    private static AccountChange NOT_IN_RECORDS => new(Watch: null);

    /// <summary>
    /// Gives null for a name without an entry.
    /// </summary>
    public static AccountChange? Find(string request) => ALL.GetValueOrDefault(request);

    /// <summary>The request was carried out if this is true.</summary>
    private static AccountChange Is<T>(Func<T, bool> test, Func<T, object?>? reply = null) =>
        Compare<T, bool>(test, static (_, now) => now, reply);

    /// <inheritdoc cref="Is{T}"/>
    private static AccountChange Is(Func<bool> test, Func<object?>? reply = null) => Is<object?>(_ => test(), ForAny(reply));

    /// <summary>The request was carried out if this value has changed.</summary>
    private static AccountChange Differs<T>(Func<T, object?> value, Func<T, object?>? reply = null) =>
        Compare(value, static (before, now) => !Equals(before, now), reply);

    /// <inheritdoc cref="Differs{T}"/>
    private static AccountChange Differs(Func<object?> value, Func<object?>? reply = null) => Differs<object?>(_ => value(), ForAny(reply));

    /// <summary>The request was carried out if this value is higher. It may drop, if the server lacks a new player's first card.</summary>
    private static AccountChange Rises<T>(Func<T, int> value) => Compare(value, static (before, now) => now > before, reply: null);

    /// <summary>
    /// Takes a function instead of the string, since the identity has to be read again when the
    /// test runs. The reply is a pair of text and number, whose types must match what the handler
    /// of a linking request asks for.
    /// </summary>
    private static AccountChange Links(Func<string?> identity) =>
        Is(() => !string.IsNullOrEmpty(identity()), static () => ((string?)null, 0));

    // The cast fails at once if a request is sent as something else, not only when an answer is lost.
    private static AccountChange Compare<T, TValue>(Func<T, TValue> read, Func<TValue, TValue, bool> isDone, Func<T, object?>? reply) => new(
        sent =>
        {
            // Entries whose lambdas take no parameter use object? as T, so null passes here for
            // requests that send nothing.
            var request = (T)sent!;
            // Must be read before the server can have acted, and must be a value that later
            // updates don't alter. A mutable list might be compared with itself and never differ,
            // which is why the emote deck is joined to a string. Several values go into a tuple,
            // which Equals compares item by item. For example, if a card has level 3 here, Rises
            // reports success at 4 but not at 3.
            TValue before = read(request);
            // Can be run repeatedly, after each fetch, and compares with the same earlier value
            // each time. It reads through the same request object, so that must not be changed
            // after sending.
            return () => isDone(before, read(request));
        }, reply is null ? null : sent => reply((T)sent!));

    /// <summary>
    /// Null has to stay null. RecreateReply falls back to the reward or the whole record only if
    /// there is no Reply, and a wrapper that returned null would suppress that.
    /// </summary>
    private static Func<object?, object?>? ForAny(Func<object?>? reply) => reply is null ? null : _ => reply();

    // The balance alone doesn't tell, as it may have changed for another reason.
    private static Func<bool> WatchPurchase(VirtualCurrencyProductType type)
    {
        // The product and the four amounts are noted when the request is sent. The test below
        // compares with these copies and not with later amounts.
        VirtualCurrencyProduct product = Records.GameData.virtualCurrencyProductsMap.GetValueOrDefault(type) ?? new();
        (int coins, int diamonds) = (Economy.softCurrency.Value, Economy.hardCurrency.Value);
        (int doublers, int chests) = (Economy.tokenBoostAmount.Value, Economy.availableRewards.Count);
        // The first matching case decides, so the order matters for a product with several of
        // these properties. Cosmetics and maps only need to be owned, while a chest must add to
        // the waiting rewards. Coins need both sides of the trade: with 500 coins and 100 diamonds
        // before, a product of 200 coins counts as bought at 700 coins or more and fewer than 100
        // diamonds. Whatever matches none of these must raise the number of token doublers.
        return () => product switch
        {
            { skinType: { } skin } => Economy.ownedSkins.Contains(skin),
            { colorType: { } color } => Economy.ownedColors.Contains(color),
            { avatarType: { } avatar } => Economy.ownedAvatars.Contains(avatar),
            { frameType: { } frame } => Economy.ownedFrames.Contains(frame),
            { mapType: { } map } => Economy.ownedMaps.Contains(map),
            { chestType: not null } => Economy.availableRewards.Count > chests,
            { softCurrencyReward: > 0 } => Economy.softCurrency.Value >= coins + product.softCurrencyReward && Economy.hardCurrency.Value < diamonds,
            _ => Economy.tokenBoostAmount.Value > doublers,
        };
    }

    /// <summary>
    /// A card counts as owned as soon as it has an entry, whatever its level.
    /// </summary>
    private static bool Has(CardType card) => User.newDeckInfo.cards.ContainsKey(card);

    /// <summary>
    /// Null if the player has no pass for that season. Entries that compare values then count the
    /// appearance of a pass as a change, while the claim of a step treats null as not done.
    /// </summary>
    private static UserBattlePass? PassOf(int season) => User.userBattlePasses.GetValueOrDefault(season);

    /// <summary>
    /// Null if the index is outside the list. To notice a changed mission, its entry compares both
    /// type and modified time, so a difference in either is enough.
    /// </summary>
    private static MissionSlot? SlotAt(int slot) => User.userMission.missionSlots.ElementAtOrDefault(slot);

    /// <summary>
    /// Null if there is no friendship. Adding a friend compares the state, so both a new entry and
    /// a move from one state to another count, while removal requires null.
    /// </summary>
    private static UserFriendship? FriendshipWith(AboutUser sent) => User.userFriendships.GetValueOrDefault(sent.userId);

    /// <summary>
    /// The entry with the highest serie, or null if the player has none for this event. Joining
    /// shows as a change of that number, for instance from null to 4 or from 3 to 4.
    /// </summary>
    private static UserGameEvent? LastEntry(GameEventType type) =>
        User.userGameEvents.GetValueOrDefault(type)?.Values.MaxBy(entry => entry.serie);

    /// <summary>
    /// Requires an entry, since the result of LastEntry is used without a check. The only caller is
    /// the reply of JOIN_GAME_EVENT, which runs after the last serie was seen to change.
    /// </summary>
    private static UserGameEventPhase? FirstPhase(GameEventType type) => User.GetUserGameEventPhase(type, LastEntry(type)!.serie, 0);

    // The records keep those of earlier series.
    private static int SerieOf(GameEventType type) => Records.GameData.gameEventsMap.GetValueOrDefault(type)?.LastSerie ?? 0;

    /// <summary>
    /// Looks only at the latest serie in the game data, or at 0 if the event isn't there. Joining
    /// the auto match is done when this is found, cancelling when it is null.
    /// </summary>
    private static UserGameEventAutoMatch? WishFor(GameEventType type) => User.GetUserGameEventAutoMatch(type, SerieOf(type));

    /// <summary>
    /// The invitation that the player has sent, not one received. The reply of INVITE_TO_GAME_EVENT
    /// relies on its test having found one, and reads it again without a check.
    /// </summary>
    private static UserGameEventInvitation? OwnInvitation(GameEventType type) =>
        User.GetUserGameEventInvitations(type, SerieOf(type)).Find(each => each.userId == Account.userId);

    /// <summary>
    /// Searches received and sent invitations alike, and gives null once the id is no longer in the
    /// records.
    /// </summary>
    private static UserGameEventInvitation? FindInvitation(string id) => Invitations.FirstOrDefault(each => each.id == id);

    /// <summary>
    /// The lists invitedUserIds and states run in parallel. If the ids are 12, 40 and 7 and the
    /// player is 40, the answer is states[1]. Null means that the invitation is gone or that the
    /// player isn't among those invited. A rejection accepts null as done, an acceptance doesn't.
    /// </summary>
    private static GameEventInvitationState? OwnAnswerTo(string id) =>
        FindInvitation(id) is { } invitation && invitation.invitedUserIds.IndexOf(Account.userId) is >= 0 and var own ? invitation.states[own] : null;

    // When the team is complete, there is an entry in place of the invitation.
    private static Func<bool> WatchAcceptance(string id)
    {
        // Looked up before the request takes effect, because the event and serie are needed later,
        // when the invitation may have left the records.
        UserGameEventInvitation? invitation = FindInvitation(id);
        // If no invitation was found at the start, only the first condition can succeed.
        return () => OwnAnswerTo(id) == GameEventInvitationState.ACCEPTED
            || (invitation is not null && User.GetUserGameEvent(invitation.gameEventType, invitation.serie) is not null);
    }

    /// <summary>
    /// Turns the position in the offers into a product type while the request is being sent, so a
    /// later change of the offers can't make the test watch another product. The flags are checked
    /// in the order skin, color, avatar, and without any of them the frames are used. Missing
    /// offers or an index out of range give NONE.
    /// </summary>
    private static VirtualCurrencyProductType ProductOf(BuyCosmeticOfferMessage sent) => User.userOffer.cosmeticOffers is not { } all
        ? VirtualCurrencyProductType.NONE
        : (sent.skinOffer ? all.skinOffers : sent.colorOffer ? all.colorOffers : sent.avatarOffer ? all.avatarOffers : all.frameOffers)
            .ElementAtOrDefault(sent.index)?.virtualCurrencyProductType ?? VirtualCurrencyProductType.NONE;

    /// <summary>
    /// One list holds the player's own join requests and the invitations from clans, so cancelling
    /// the one and rejecting the other are both done when the clan's id is gone. Joining counts as
    /// done with an entry here too, since a clan may first have to agree.
    /// </summary>
    private static bool IsPending(AboutClan sent) => User.userClanRequests.Exists(request => request.clanId == sent.clanId);

    /// <summary>
    /// Null if the user isn't a member or no clan record is loaded. The entry for roles then
    /// compares null with the role that was sent.
    /// </summary>
    private static UserInfo? FindMember(long userId) => ClanInfo.members.Find(member => member.accountInfo.userId == userId);

    private static bool IsMember(AboutUser sent) => FindMember(sent.userId) is not null;

    /// <summary>
    /// The clan's side of pending requests, covering both players who asked to join and those it
    /// invited. Rejecting and cancelling are done when this is null. An invitation also counts as
    /// done if the user is already a member, and its reply then carries no candidate.
    /// </summary>
    private static ClanRequestInfo? CandidateOf(AboutUser sent) => ClanInfo.requests.Find(request => request.userId == sent.userId);
}
