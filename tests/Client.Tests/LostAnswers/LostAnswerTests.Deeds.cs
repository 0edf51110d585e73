/*
 * Lists for each area the requests that the tests send, each with the steps on the screens that
 * cause it. The test takes the deeds of one area in order, in one session and on one account, so a
 * deed may rely on what an earlier one left behind. The helpers below open a screen, wait until it
 * can be used, and pick a fitting entry from the player's or the clan's record. An action only
 * starts its request; Try confirms the questions that follow and compares the records.
 */
using static EmberAndOath.Rules.GameEventType;

namespace EmberAndOath.Client.Tests;

// The requests, by area. Purchases with money have tests of their own, because their receipts can be sent again.
public sealed partial class LostAnswerTests
{
    private const string HOME = "home", REWARDS = "rewards", MISSIONS = "missions", SHOP = "shop", EVENTS = "events", FRIENDS = "friends",
        CLAN = "clan", GUEST = "guest of clans";

    /// <summary>
    /// The user whom the deeds invite to the cup, block and unblock. Blocking comes before
    /// unblocking in the list, so the second has something to undo.
    /// </summary>
    private const long ROBIN = 102;

    /// <summary>
    /// Cases makes tests from these names, so an area that is missing here is never tried. The
    /// first one meets each mishap even in a normal run. A name without an arm of its own in
    /// DeedsOf gets the deeds of the guest.
    /// </summary>
    private static readonly string[] AREAS = [HOME, REWARDS, MISSIONS, SHOP, EVENTS, FRIENDS, CLAN, GUEST];

    private static ProfileStatsViewController Looks => Screens.Get<ProfileViewController>().profileStatsViewController;

    /// <summary>
    /// Found in the scene at each access, so it must be read only after the missions are shown, as
    /// OpenMissions does.
    /// </summary>
    private static MissionListViewController Missions => Scenes.FindFirst<MissionListViewController>()!;

    private static GameEventViewController Events => Screens.Get<GameEventViewController>();

    private static GameEventInvitationViewController Team => Screens.Get<GameEventInvitationViewController>();

    /// <summary>
    /// The whole array of an area is made at once, before its first deed runs. The actions look up
    /// screens and records only when they are called, but the Given objects are computed here, with
    /// the clock and the game data of that moment. So the player must have entered before this is
    /// called. A request may be listed more than once, which is why Try counts from the number it
    /// finds beforehand.
    /// </summary>
    private Deed[] DeedsOf(string area) => area switch
    {
        HOME =>
        [
            new("/api/chest/openBattleChest", () => Menu.Home.OpenBattleChest()),
            new("/api/chest/openFreeChest", () => Menu.Home.OpenFreeChest()),
            new("/api/chest/claimFreeTokens", () => Menu.Home.GetFreeTokens()) { Given = new { economyInfo = new { vipSubscriptionActive = true } } },
            new("CHANGE_ALIAS", () =>
            {
                Menu.Present<ChangeAliasViewController>();
                Screens.Get<ChangeAliasViewController>().view.inputField.Text = "Roberta";
                Screens.Get<ChangeAliasViewController>().ButtonClick_Change();
            }) { Given = new { economyInfo = new { usedFreeNameChange = true } } },
            new("CHANGE_COLOR", () =>
            {
                Menu.Home.ShowProfile();
                Looks.ChangeColor();
                Stage.See<ColorPickerItem>(item => item.Choice == ColorType.GREEN).selectButton.Submit();
            }),
            new("CHANGE_SKIN", () =>
            {
                Menu.Home.ShowProfile();
                Looks.ChangeSkin();
                // Takes an owned skin that isn't worn, so that the request really changes the
                // record. An account with a single skin would make First throw, and the deed would
                // be listed as a fault.
                SkinType other = Me.economyInfo.ownedSkins.First(skin => skin != Me.accountInfo.skinType.Value);
                Screens.Get<SkinPickerViewController>().OnSelectSkin.Invoke(other, null);
            }),
            new("CHANGE_AVATAR", () =>
            {
                Menu.Home.ShowProfile();
                Looks.ChangeAvatar();
                Screens.Get<AvatarPickerViewController>().OnSelectCountry.Invoke(Country.JP);
            }),
            new("CHANGE_EMOTE_DECK", () =>
            {
                Menu.Home.ShowProfile();
                Looks.ChangeEmote();
                // The slot is found by the emote in it, the first of the deck in the record, and
                // so doesn't depend on where the screen puts it.
                Stage.See<EmoteDeckItem>(slot => slot.Emote == Me.userEmote.emoteDeck[0]).removeButton.Submit();
                UIFocusController.Instance.GoBack();
            }),
            new("/api/deck/upgradeCard", () =>
            {
                // Level 3 and quantity 400 repeat what Given writes to the server. Change them
                // together, or the screen shows a card that the record doesn't have.
                Screens.Get<CardInfoViewController>().Show(CardType.AIR_RAID, true, 3, 400, false, Menu);
                Screens.Get<CardInfoViewController>().UpgradeCard();
            }) { Given = new { newDeckInfo = new { cards = new { AIR_RAID = new { level = 3, quantity = 400 } } } } },
        ],
        REWARDS =>
        [
            new("CLAIM_REWARD", () => Open<RewardViewController>().view.claimButton.Submit()),
            new("CLAIM_SEASON_REWARD", () => Open<SeasonRewardsViewController>().view.claimButton.Submit()),
            new("CLAIM_DAILY_REWARD", () => Open<DailyRewardsViewController>().view.scrollRect.Items
                .Find(leaf => leaf.claimButton.Active)!.claimButton.Submit()),
            new("DISMISS_NOTIFICATION", () => Open<GenericNotificationViewController>().ButtonClick_Dismiss())
            {
                Given = new
                {
                    userNews = new
                    {
                        notifications = new[] { new { notificationId = 5, notificationType = "BASIC", parameters = new object[] { "Hi", false } } },
                    },
                },
            },
            new("/api/onboarding/claimTaskReward", () => Screens.Get<UserOnboardingController>().ClaimTask(OnboardingTasks.COMPLETE_TRAINING))
            {
                Given = new
                {
                    userOnboarding = new { tasks = new Dictionary<string, string> { [OnboardingTasks.COMPLETE_TRAINING] = "TASK_COMPLETE" } },
                },
            },
            new("CLAIM_REWARDED_OFFER", () => Open<RewardedViewController>().view.claimButton.Submit())
            {
                Given = new { economyInfo = new { vipSubscriptionActive = true } },
            },
            new("CLAIM_WHEEL_REWARD", () =>
            {
                // The prize is taken from the record's first reward index and shown without a
                // spin. The reward screen then gets half a second before its button is pressed.
                Open<MinigamesViewController>().ShowReward(Me.userWheel.rewardIndexes[0]);
                Stage.StepSeconds(0.5);
                Screens.Get<MinigameRewardViewController>().view.claimButton.Submit();
            }),
            new("CLAIM_RANKED_REWARD", () => Open<LeagueRoadViewController>().view.rewardItems.GetActiveItems()
                .First(item => item.claimStand.State == RewardState.READY).claimStand.stand.Submit()),
            new("/api/battlePass/claimBattlePassReward", () => Enumerable.Range(0, 60)
                .Select(step => Open<BattlePassViewController>().view.GetBattlePassItem(step).StandOf(paidReward: false))
                .First(stand => stand.State == RewardState.READY).stand.Submit()),
            new("/api/battlePass/skipBattlePassStep", () => Open<BattlePassViewController>().view.skipButton.Submit()),
            new("/api/battlePass/claimBattlePassEndReward", () => Open<BattlePassViewController>().view.ButtonClick_ClaimEndReward())
            {
                Given = FinishedPass,
            },
            new("CLAIM_GAME_EVENT_REWARD", () =>
            {
                GameEventRewardsViewController rewards = Screens.Get<GameEventRewardsViewController>();
                // Gives the entry whose rewards are shown next. Without one the deed fails here,
                // and not later with a less telling error.
                Assert.True(rewards.ShouldShow(out UserGameEvent? entry));
                rewards.ShowUserGameEvent(entry, Menu);
                rewards.Claim(0);
            }),
        ],
        MISSIONS =>
        [
            new("/api/mission/claimMissionXp", () => OpenMissions().Claim(0)) { Given = Mission(progress: 99) },
            new("/api/mission/changeMission", () => OpenMissions().Change(0)) { Given = Mission() },
            new("/api/mission/changeMission", () => OpenMissions().Change(0)) { Given = Mission(freeIn: ServerClock.HOUR) },
            new("/api/mission/speedUpMissionCooldown", () => OpenMissions().Accelerate(0)) { Given = Mission(isWaiting: true) },
        ],
        SHOP =>
        [
            new("CLAIM_DAILY_OFFER", () => Offer<DailyOfferItem>().ButtonClick_Claim())
            {
                // Nothing in Try takes a given change back, so the subscription stays active for
                // the deeds after this one. The next deed sends the same request from another kind
                // of tile.
                Given = new { economyInfo = new { vipSubscriptionActive = true } },
            },
            new("CLAIM_DAILY_OFFER", () => Offer<ShopCardGoldItem>().ButtonClick_Buy()),
            new("BUY_VIRTUAL_CURRENCY_PRODUCT", () =>
                Tiles<ShopVirtualCoinsItem>(OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES))[0].ButtonClick_Buy()),
            new("BUY_VIRTUAL_CURRENCY_PRODUCT", () =>
                Tiles<ShopVirtualSkinOfferItem>(OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS))[0].ButtonClick_Buy()),
            new("BUY_COSMETIC_OFFER", () =>
                Tiles<ShopVirtualColorItem>(OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS))[1].ButtonClick_Buy()),
            new("CLAIM_STARTER_BUNDLE", () =>
            {
                // This screen must be told which product it shows, so it is opened by its own Show
                // and not by Open, which presents a screen without arguments.
                Screens.Get<StarterBundleViewController>().Show(StoreProductType.BUNDLE_STARTER, Menu);
                Screens.Get<StarterBundleViewController>().Claim();
            }) { Given = new { economyInfo = new { claimableStarterBundle = true } } },
            new("CLAIM_BASIC_BUNDLE", () => Open<BasicBundleViewController>().Claim())
            {
                Given = new { economyInfo = new { claimableBasicBundle = true } },
            },
            new("CLAIM_UNLOCK_CARD_BUNDLE", () => Open<UnlockCardBundleViewController>().Claim())
            {
                Given = new { economyInfo = new { claimableUnlockCardBundle = true } },
            },
            new("CLAIM_PROMO_CODE", () => OpenTab<ShopPromoCodeSectionViewController>(ShopTab.PROMO_CODES).Claim("ember")) { IsUncertain = true },
        ],
        EVENTS =>
        [
            new("JOIN_GAME_EVENT", () => OpenEvent(TOURNAMENT).ButtonClick_PlayJoinOrRewards()),
            new("BUY_GAME_EVENT_TICKET", () =>
            {
                // The ticket screen needs the event, so it is shown directly, without the way
                // through the events page.
                PurchaseEventTicketsViewController tickets = Screens.Get<PurchaseEventTicketsViewController>();
                tickets.Show(GameData.gameEventsMap[TOURNAMENT], Menu, () => { });
                tickets.ButtonClick_BuyTicket();
            }),
            new("REJECT_GAME_EVENT_INVITATION", () => OpenTeam().view.invitationsPool.Items.Single().rejectButtonGo.Submit()),
            new("INVITE_TO_GAME_EVENT", () => OpenTeam().Invite([ROBIN])),
            new("CANCEL_GAME_EVENT_INVITATION", () =>
                OpenTeam().view.invitationsPool.Items.First(item => item.cancelButtonGo.Active).cancelButtonGo.Submit()),
            new("JOIN_GAME_EVENT_AUTO_MATCH", () => OpenTeam().ButtonClick_JoinAutoMatch()),
            new("CANCEL_GAME_EVENT_AUTO_MATCH", () => OpenTeam().ButtonClick_CancelAutoMatch()),
            new("JOIN_ELIMINATION_EVENT", () =>
            {
                // The server's clock goes six hours forward before the cup is joined. This deed is
                // the last of its area, so the others still run at the earlier time; a deed added
                // below it would not.
                Server.AdvanceClock(TimeSpan.FromHours(6));
                OpenEvent(ELIMINATION_1V1).ButtonClick_PlayJoinOrRewards();
            }),
        ],
        FRIENDS =>
        [
            new("/api/social/removeFriend", () => Relations.RemoveFriend(Menu, SomebodyWho(FriendshipState.ACCEPTED), () => { })),
            new("/api/social/addFriend", () => Relations.AddFriend(Menu, SomebodyWho(FriendshipState.INVITED), () => { })),
            new("/api/policy/blockUser", () => TooltipManager.Instance.CreateBlockTooltipOption(ROBIN).callback!()) { Success = LocKey.USER_BLOCKED },
            new("/api/policy/unblockUser", () => TooltipManager.Instance.CreateUnblockTooltipOption(ROBIN).callback!()) { Success = LocKey.USER_UNBLOCKED },
        ],
        CLAN =>
        [
            new("/api/clan/createClanCardRequest", () => ClanPage<ClanTradesViewController>(ClanTab.TRADES).CardSelected(CardType.AIR_RAID)),
            new("/api/clan/donateCard", () => ClanPage<ClanTradesViewController>(ClanTab.TRADES).DonateCard(FindCardRequest(), 1)),
            new("/api/clan/inviteUserToClan", () => ClanPage<RecommendedUsersViewController>(ClanTab.RECOMMENDED_PLAYERS).view.list.Items
                .First(item => item.inviteButton.Active).inviteButton.Submit()),
            new("/api/clan/cancelClanInvitation", () => new Recruiting(Menu, (_, _, _) => { }).CancelInvitation(
                OwnClan.Info.requests.First(request => request.type == ClanRequestType.INVITATION).userId)),
            new("/api/clan/acceptClanJoinRequest", () => JoinRequest().yesButton.Submit()),
            new("/api/clan/rejectClanJoinRequest", () => JoinRequest().noButton.Submit()),
            new("/api/clan/setUserClanRole", () =>
                ClanPage<ClanMembersInfoViewController>(ClanTab.MEMBERS).PromoteMember(AnyMember(), ClanRole.ELDER)),
            new("/api/clan/removeUserFromClan", () => ClanPage<ClanMembersInfoViewController>(ClanTab.MEMBERS).KickMember(AnyMember())),
            new("/api/clan/updateClan", () =>
            {
                // This only opens the form; the request leaves with the submit button. Leaving the
                // clan must stay below the other deeds of this area, because they need a clan to
                // work on.
                ClanPage<ClanInfoViewController>(ClanTab.INFO).UpdateClan();
                Stage.See<ClanForm>().nameInputField.Text = "Ashen Guard";
                Stage.See<ClanForm>().submitButton.Submit();
            }),
            new("/api/clan/leaveClan", () => ClanPage<ClanInfoViewController>(ClanTab.INFO).LeaveClan())
            {
                Given = new { userClan = new { role = "MEMBER" } },
            },
        ],
        _ =>
        [
            new("/api/clan/joinClan", () => Joining.JoinClan(FindClan(ClanJoinType.INVITE_ONLY))),
            new("/api/clan/cancelClanJoinRequest", () => Joining.CancelJoinRequest(FindClan(ClanJoinType.INVITE_ONLY))),
            new("/api/clan/rejectClanInvitation", () => Joining.RejectInvitation(FindInviting())),
            new("/api/clan/acceptClanInvitation", () => Joining.AcceptInvitation(FindInviting())),
            new("/api/clan/leaveClan", () => ClanPage<ClanInfoViewController>(ClanTab.INFO).LeaveClan()),
            new("/api/clan/joinClan", () => Joining.JoinClan(FindClan(ClanJoinType.OPEN))),
            new("/api/clan/leaveClan", () => ClanPage<ClanInfoViewController>(ClanTab.INFO).LeaveClan()),
            new("/api/clan/createClan", () =>
            {
                // Creating a clan needs a player without one, and the deeds above see to that: a
                // request to join is sent and taken back, one invitation is rejected and another
                // accepted, that clan is left, an open clan is joined and left as well. Moving one
                // of these steps breaks those after it.
                ClanPage<RecommendedClansViewController>(ClanTab.RECOMMENDED_CLANS);
                Menu.Present<CreateClanViewController>();
                Stage.See<ClanForm>().nameInputField.Text = "Paupers";
                Stage.See<ClanForm>().submitButton.Submit();
            }),
        ],
    };

    /// <summary>
    /// Made anew for each deed, with callbacks that do nothing, because the tests judge by the
    /// records and alerts.
    /// </summary>
    private static ClanJoining Joining => new(Menu, () => { }, (_, _) => { });

    /// <summary>
    /// Describes a record with a single mission slot, so index 0 in Claim, Change and Accelerate is
    /// always this one. Progress 99 is for a mission whose reward is to be claimed, and isWaiting
    /// puts the slot into the state whose cooldown can be sped up.
    /// </summary>
    private static object Mission(int progress = 0, long freeIn = 0, bool isWaiting = false)
    {
        var slot = new
        {
            mission = new { type = MissionType.PLAY_FFA, xp = 10, tokens = 20 }, progress, isVipOnly = false,
            missionSlotStateType = isWaiting ? MissionSlotStateType.MISSION_COMPLETE : MissionSlotStateType.MISSION_AVAILABLE,
            modifiedTime = ServerClock.Now,
        };
        // With freeIn 0 the time is 0, which is long past, so the change is free at once. With
        // ServerClock.HOUR it lies an hour ahead, so the same request is also tried while no free
        // change is due.
        return new { userMission = new { missionSlots = new[] { slot }, freeMissionChangeTime = freeIn == 0 ? 0 : ServerClock.Now + freeIn } };
    }

    /// <summary>
    /// A pass at its last step, with just the progress that the end reward requires. Steps count
    /// from 0, so a pass of 30 steps gets step 29. The season is the key, written as text. Game
    /// data must be loaded when this is read.
    /// </summary>
    private static object FinishedPass => new
    {
        userBattlePasses = new Dictionary<string, object>
        {
            [$"{GameData.battlePass!.season}"] = new
            {
                step = GameData.battlePass.steps.Count - 1, progress = GameData.battlePassEndRewardProgressRequired,
            },
        },
    };

    /// <summary>
    /// Presents the screen only if it isn't open, so it may be called repeatedly. The search for a
    /// ready battle pass reward does so: it calls this for each step it looks at, up to 60 times,
    /// and stops at the first stand that is ready. Each call lets half a second pass.
    /// </summary>
    private T Open<T>() where T : UIModalViewController, new()
    {
        if (!Screens.Get<T>().IsOpen())
            Menu.Present<T>();
        Stage.StepSeconds(0.5);
        return Screens.Get<T>();
    }

    /// <summary>
    /// The half second lets the page appear before Missions searches the scene for it.
    /// </summary>
    private MissionListViewController OpenMissions()
    {
        Menu.Home.ShowMissions();
        Stage.StepSeconds(0.5);
        return Missions;
    }

    /// <summary>
    /// Takes the first tile of this kind on the offers tab, so the shop must have at least one.
    /// </summary>
    private T Offer<T>() where T : Widget => Tiles<T>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS))[0];

    /// <summary>
    /// Opens the events screen, turns to the event of this type and returns its page, ready for its
    /// button to be pressed.
    /// </summary>
    private EventPageView OpenEvent(GameEventType type)
    {
        // Set before the screen opens, so that the warning counts as seen and doesn't come between
        // the deed and the page.
        PersistentData.SetBool(Variables.GAME_EVENT_WARNING_SEEN, true);
        Menu.ButtonClick_Events();
        WaitUntil(() => Events.IsOpen() && Events.tabBarController.IsOpen());
        Events.activeEvents.ShowGameEvent(GameData.gameEventsMap[type]);
        // Waits for the event to be current and for open answers to arrive, so that the deed's
        // request doesn't mix with those of the page.
        WaitUntil(() => Events.activeEvents.currentGameEvent?.type == type && !WebSocketManager.Instance.IsAwaitingAnswer);
        Stage.StepSeconds(0.5);
        return Events.activeEvents.view.PageFor(type);
    }

    /// <summary>
    /// Reaches the team screen by the button of the 2v2 cup, which therefore must lead there in
    /// each state the deeds produce. Their order matters: the one invitation received is rejected,
    /// then Robin is invited, then that invitation is cancelled, and only then the automatic match
    /// is joined and cancelled.
    /// </summary>
    private GameEventInvitationViewController OpenTeam()
    {
        OpenEvent(ELIMINATION_2V2).ButtonClick_PlayJoinOrRewards();
        WaitUntil(Team.IsOpen);
        return Team;
    }

    /// <summary>
    /// Opens a tab of the clan screen and returns its page. The receiver of a call is evaluated
    /// before its arguments, so in DonateCard(FindCardRequest(), 1) the request is picked only
    /// after the page is open and up to date.
    /// </summary>
    private TPage ClanPage<TPage>(ClanTab tab) where TPage : UIViewController
    {
        ClanViewController clan = Screens.Get<ClanViewController>();
        Menu.ButtonClick_Clan();
        WaitUntil(() => clan.IsOpen() && clan.tabBarController.IsOpen());
        clan.tabBarController.Open((int)tab);
        // The number of the tab is also the index of its controller, so the enum and the list must
        // keep the same order. The cast throws if TPage doesn't belong to the tab.
        var page = (TPage)clan.tabBarController.viewControllers[(int)tab];
        WaitUntil(page.IsOpen);
        // Lets requests that the page sends on opening finish, before a deed picks an entry or
        // sends its own.
        WaitForAnswer();
        return page;
    }

    /// <summary>
    /// Returns the buttons of the first join request on the info page. Accepting uses one up, so
    /// rejecting gets the next, and the clan needs at least two.
    /// </summary>
    private YesNo JoinRequest()
    {
        ClanPage<ClanInfoViewController>(ClanTab.INFO);
        return Stage.See<ClanInfoView>().joinRequestPool.GetActiveItems()[0].answer;
    }

    /// <summary>
    /// Finds a request of somebody else that still lacks cards and that the player can serve. A
    /// request with 5 of 5 donated is passed over. The player must own at least 3 of the card; for
    /// a card not in the deck info the quantity is null, null &gt; 2 is false, and the request is
    /// skipped.
    /// </summary>
    private static UserClanCardRequest FindCardRequest() => OwnClan.Info.cardRequests.First(request =>
        request.requestedAmount > request.donatedAmount && request.userId != Me.accountInfo.userId
        && Me.newDeckInfo.cards.GetValueOrDefault(request.cardType)?.quantity > 2);

    /// <summary>
    /// Looks for a plain member other than the player at each call. The member promoted to elder by
    /// one deed no longer matches, so the next deed removes a different one. The clan thus needs
    /// two plain members.
    /// </summary>
    private static long AnyMember() => OwnClan.Info.members.First(member =>
        member.userClan.role == ClanRole.MEMBER && member.accountInfo.userId != Me.accountInfo.userId).accountInfo.userId;

    /// <summary>A user with this state of friendship, whom the player hasn't invited.</summary>
    private static long SomebodyWho(FriendshipState isSoFar) => Me.userFriendships.First(other =>
        other.Value.state == isSoFar && other.Value.inviterUserId != Me.accountInfo.userId).Key;

    /// <summary>
    /// Finds a clan that would take the player: not full, and requiring no more points than the
    /// player has, which is 1500 for the guest. Joining and cancelling each search anew, so both
    /// rely on the same clan being the first match.
    /// </summary>
    private Clan FindClan(ClanJoinType type) => Clans(invitations: false)
        .First(clan => clan.joinType == type && !clan.IsFull && clan.requiredPoints <= Me.statsInfo.points);

    /// <summary>
    /// The first clan in the list of those that invite the player. After one invitation is
    /// rejected, this must yield another for the deed that accepts.
    /// </summary>
    private Clan FindInviting() => Clans(invitations: true)[0];

    /// <summary>
    /// Turns the service's callback into a return value by way of Ask. Only the first 20 clans are
    /// requested, full ones included, so FindClan must leave those out itself, and a match further
    /// down isn't seen.
    /// </summary>
    private List<Clan> Clans(bool invitations) => Ask<List<Clan>>(done => ClanService.GetClans(
        requests: false, invitations, "", null, null, hideFull: false, limit: 20, skip: 0, (_, clans, _) => done(clans!)));
}
