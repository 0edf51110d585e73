/*
 * Takes a clan from its founding to the departure of a member, with two games that act on each
 * other. Play founds the clan, gives cards and promotes, while JoinAndLeave joins, asks for cards
 * and leaves. Found and LookAround must be done before the second game starts, because it searches
 * for the finished clan. From then on the two sides take turns through the notes "asked",
 * "promoted" and "left", and Play ends by looking for the whole history in the clan's log.
 */
namespace EmberAndOath.Playthrough;

internal sealed class ClanStory : OnlineStory
{
    /// <summary>
    /// The two player names must equal those the game shows for the accounts, as rows and log
    /// sentences are found by them.
    /// </summary>
    private const string CLAN = "Night Lanterns", FOUNDER = "Aurelia", GUEST = "Rookie Robin";
    private const CardType CARD = CardType.AIR_RAID;

    public override string Title => "One founds a clan; another joins it, is given cards, rises and leaves";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        Found(game);
        LookAround(game);
        game.Join(2, JoinAndLeave);

        game.WaitForNote("asked");
        Revisit(game, LocKey.TRADES);
        ClanCardRequestItem request = game.See<ClanCardRequestItem>(GUEST);
        game.TakePicture("Request");
        game.Press(request.donate10Button);
        game.Read(LocKey.CARD_REQUEST_COMPLETE);

        game.Press(LocKey.MEMBERS, within: game.See<ClanView>().tabs);
        game.Press(game.See<ClanMemberInfoItem>(GUEST));
        game.Press(LocKey.PROMOTE_TO_ELDER);
        game.Press(LocKey.YES);
        // The note below may be set only after the new role shows, since the other game relies on
        // it.
        game.See<ClanMemberInfoItem>(item => item.Member.userClan.role == ClanRole.ELDER);
        game.TakePicture("Promoted");
        game.Notes["promoted"] = "yes";

        game.WaitForNote("left");
        Revisit(game, LocKey.CLAN_LOG);
        game.See<ClanLogItem>();
        game.TakePicture("Chronicle");
        // The log calls the role ELDER "Officer". The sentences are searched for one by one, so
        // their order isn't tested.
        string[] history = [$"{FOUNDER} founded", $"{GUEST} joined", $"{GUEST} is now Officer, by order of {FOUNDER}", $"{GUEST} left"];
        foreach (string sentence in history)
            Check(Eyes.Texts(game.See<ClanLogView>()).Any(text => text.Contains(sentence)));
    }

    protected override void Arrange()
    {
        // A founder must not belong to a clan yet, and the one who joins needs at least the 100
        // points that Found makes the clan require.
        Server.Change(Accounts.VETERAN, new { userClan = new { clanId = (string?)null, role = "NONE" } });
        Server.Change(Accounts.RECRUIT, new { statsInfo = new { points = 600, maxPoints = 600 } });
    }

    private static void Found(LiveGame game)
    {
        long coins = Me.economyInfo.softCurrency.Value;
        game.Press<MenuView>(menu => menu.clanTab);
        game.See<ClanItem>();
        game.TakePicture("Recommended");
        game.Press(LocKey.CREATE_CLAN_HEADER);
        ClanForm form = game.See<ClanForm>();
        game.Type(form.nameInputField, CLAN);
        game.Type(form.descriptionInputField, "We march at dusk.");
        game.Press(form.changeShieldButton);
        // ElementAtOrDefault gives null until the picker holds eight items, so WaitFor goes on
        // until the shield exists.
        game.Press(game.WaitFor(() => Eyes.All<ClanShieldPickerItem>().ElementAtOrDefault(7), "a shield"));
        game.Press(form.changeAvatarButton);
        game.Press(game.WaitFor(() => Eyes.All<AvatarPickerItem>().ElementAtOrDefault(2), "an emblem"));
        game.Press(form.requiredTrophies.nextArrow);
        game.TakePicture("Form");
        game.Press(form.submitButton);
        game.Read(CLAN, within: game.See<ClanInfoView>());
        game.TakePicture("Founded");
        // The item at index 7 is shield color 8, and one press on the arrow has raised the
        // required points to 100.
        Check(OwnClan.Info.clan
            is { shieldColor: 8, shieldAvatarType: not AvatarType.AVATAR_0, requiredPoints: 100, description: "We march at dusk." });
        Check(Me.economyInfo.softCurrency.Value == coins - InformationController.Instance.GameData.clanCreationPriceSoftCurrency);
    }

    private static void LookAround(LiveGame game)
    {
        game.Press(LocKey.CLAN_CHAT);
        game.See<ChatView>();
        game.Press(Key.ESCAPE);
        SideTabs tabs = game.See<ClanView>().tabs;
        game.Press(LocKey.STATS, within: tabs);
        game.Press(game.See<ClanMemberStatsItem>(FOUNDER).row);
        game.Read(LocKey.WIN_RATE);
        game.Press(LocKey.SEASON, within: tabs);
        game.Read(FOUNDER, within: game.See<ClanMembersSeasonView>());
        game.Press(LocKey.RECOMMENDED_PLAYERS, within: tabs);
        // The row is kept in a variable, so the invitation is withdrawn from the same player who
        // got it. The return of the invite button shows that nothing stays open.
        RecommendedUserItem recruit = game.See<RecommendedUserItem>(item => item.inviteButton.Active);
        game.Press(recruit.inviteButton);
        game.Press(LocKey.YES);
        game.Press(recruit.cancelButton);
        game.Press(LocKey.YES);
        game.StepUntil(() => recruit.inviteButton.Active);
    }

    private static void JoinAndLeave(LiveGame game)
    {
        game.ReachHome();
        game.Press<MenuView>(menu => menu.clanTab);
        game.Press(LocKey.INVITATIONS_HEADER);
        // The exact type is compared because a view derived from SimpleClanListView would also
        // pass as one.
        game.See<SimpleClanListView>(view => view.GetType() == typeof(SimpleClanListView));
        game.Press(LocKey.CLAN_LIST);
        game.Type(game.See<ClanListView>().clanNameInputField, "lantern");
        game.Press(Key.ENTER);
        // The search has to narrow the list to one clan before a row is pressed.
        game.See<ClanListView>(view => view.clanListPool.Items.Count == 1);
        game.Press(game.See<ClanItem>(CLAN));
        game.Press<BasicClanInfoView>(card => card.actions.joinButtonGo);
        game.Read(LocKey.CLAN_CHAT);
        game.TakePicture("Joined");
        game.Press(Key.ESCAPE);
        game.See<ClanInfoView>();

        // Counted before the request is made: 5 copies and a request for 10 must come to 15 after
        // the gift.
        int copies = Me.newDeckInfo.cards[CARD].quantity;
        game.Press(LocKey.TRADES, within: game.See<ClanView>().tabs);
        game.Press<ClanTradesView>(view => view.infoButton);
        game.See<CardRequestInfoItem>();
        game.Press(Key.ESCAPE);
        game.Press(LocKey.CARD_REQUEST_CREATE);
        game.Press(game.See<CardPickerItem>(Localization.Say(CARD.GetNameKey())));
        game.Read(LocKey.YOUR_CARD_REQUEST);
        game.Notes["asked"] = "yes";

        game.WaitForNote("promoted");
        // The note tells what the other game saw; this client's own record may change later.
        game.StepUntil(() => Me.userClan.role == ClanRole.ELDER);
        Revisit(game, LocKey.TRADES);
        game.Read(LocKey.CARD_REQUEST_COMPLETE);
        game.Read(LocKey.RECOMMENDED_PLAYERS);
        game.TakePicture("Given");
        // Single also demands that the clan has exactly one request.
        Check(Me.newDeckInfo.cards[CARD].quantity == copies + OwnClan.Info.cardRequests.Single().requestedAmount);

        game.Press(LocKey.MY_CLAN);
        game.Press<ClanInfoView>(view => view.settingsButton);
        game.Press(LocKey.LEAVE_CLAN);
        game.Press(LocKey.YES);
        // The recommended clans appear once the player has no clan, so "left" isn't announced too
        // early.
        game.See<RecommendedClansView>();
        game.Notes["left"] = "yes";
    }

    /// <summary>What others did shows only when the page is opened again.</summary>
    private static void Revisit(LiveGame game, LocKey tab)
    {
        // The detour over the battle tab closes the clan page. Without the wait for it to vanish,
        // the old page could be taken for the new one.
        game.Press<MenuView>(menu => menu.battleTab);
        game.SeeNo<ClanView>();
        game.Press<MenuView>(menu => menu.clanTab);
        game.See<ClanInfoView>();
        game.Press(tab, within: game.See<ClanView>().tabs);
    }
}
