/*
 * Changes a player's looks, name and emotes through the profile and follows them into a ranked
 * match, its history entry and its replay. The steps build on each other: DressUp leaves the
 * profile open for ChangeNameAndEmotes and LookAtTheRest, and Fight hands its match number to
 * WatchAgain. After a restart LeaveAndComeBack links the account, signs out and signs in again,
 * and expects the same user with the same skin. Several steps wait until the client shows a change
 * before going on, and some compare it with the server's copy.
 */
using SkiaSharp;

namespace EmberAndOath.Playthrough;

internal sealed class ProfileStory : OnlineStory
{
    private const SkinType SKIN = SkinType.SAMURAI;
    private const string NAME = "Aurelia II";

    public override string Title => "New troops are worn in the next match, whose replay is in the history; a linked account is left and found again";

    protected override string Account => Accounts.VETERAN;

    /// <summary>
    /// Looked up at each use, so waiting conditions see the current user data instead of an old
    /// object.
    /// </summary>
    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        DressUp(game);
        ChangeNameAndEmotes(game);
        LookAtTheRest(game);
        long matchId = Fight(game);
        WatchAgain(game, matchId);
        game.ThenRestart(LeaveAndComeBack);
    }

    /// <summary>
    /// One round without sudden death lets Fight end after a single turn. The skins that DressUp
    /// tries on have to be owned, SKIN among them.
    /// </summary>
    protected override void Arrange()
    {
        Server.ChangeRules(QueueType.EMBER_AND_OATH, new { maxAttackRounds = 1, suddenDeath = false, turnDuration = 300 });
        Server.Change(Account, new { economyInfo = new { ownedSkins = new[] { SkinType.DEFAULT, SkinType.COUNTRYBALL, SkinType.ORCS, SKIN } } });
    }

    private static ProfileStatsView OpenProfile(LiveGame game)
    {
        game.Press(game.See<MainBoxView>().Portrait);
        return game.See<ProfileStatsView>();
    }

    /// <summary>
    /// Waits until the view is gone, so that the next press doesn't meet a screen that is still
    /// closing.
    /// </summary>
    private static void Leave<TView>(LiveGame game) where TView : View
    {
        game.Press(Key.ESCAPE);
        game.SeeNo<TView>();
    }

    private static void DressUp(LiveGame game)
    {
        ProfileStatsView stats = OpenProfile(game);
        game.Press(stats.selectedSkin.SceneObject.GetBelow<EditButton>()!);
        // Goes back to one skin on the way, so a repeated choice is tried too. SKIN has to come
        // last, because SELECT takes the skin chosen last.
        foreach (SkinType skin in (SkinType[])[SkinType.COUNTRYBALL, SkinType.ORCS, SkinType.COUNTRYBALL, SKIN])
        {
            // The picker doesn't take choices at all times; a press before that could be lost.
            game.StepUntil(() => Screens.Get<SkinPickerViewController>().TakesChoices);
            game.Press(game.See<SkinPickerItem>(item => item.Skin == skin));
            game.Read(skin.GetName());
            game.TakePicture($"{skin}", afterSeconds: 2);
        }
        game.Press(LocKey.SELECT);
        game.StepUntil(() => Me.accountInfo.skinType.Value == SKIN);

        game.Press(stats.avatarView.SceneObject.GetBelow<EditButton>()!);
        game.Choose(game.See<AvatarPickerView>().countryDropDown, Country.AR.GetName());
        game.Read(LocKey.CHANGES_SAVED);
        game.Press(game.See<AvatarPickerItem>(item => item.Choice == AvatarType.AVATAR_1).selectButton);
        // Avatar and country were chosen separately, and the profile has to show both before its
        // picture is taken.
        game.StepUntil(() => stats.avatarView is { Avatar: AvatarType.AVATAR_1, Country: Country.AR });
        game.Press(stats.statsView.detailsButton);
        game.TakePicture("Profile");
    }

    private void ChangeNameAndEmotes(LiveGame game)
    {
        ProfileStatsView stats = game.See<ProfileStatsView>();
        game.Press(stats.usernameLabel.SceneObject.GetBelow<EditButton>()!);
        ChangeAliasView naming = game.See<ChangeAliasView>();
        // Typing adds to what is in the field, so the old name is cleared first.
        naming.inputField.Text = "";
        game.Type(naming.inputField, NAME);
        game.Press(naming.changeButton);
        game.Read(NAME, stats);

        // The first emote is taken out and picked again, which puts it at the end: A, B, C becomes
        // B, C, A. The last slot thus shows that both steps arrived.
        EmoteType first = Me.userEmote.emoteDeck[0];
        game.Press(stats.emotesPicture.SceneObject.GetBelow<EditButton>()!);
        game.Press(game.See<EmoteDeckItem>(slot => slot.Emote == first).removeButton);
        game.Press(game.See<EmotePickerItem>(item => item.Choice == first).selectButton);
        Leave<EmotePickerView>(game);
        game.StepUntil(() => Me.userEmote.emoteDeck[^1] == first);
        // The client's view could be ahead of the server, so the name and the order of emotes are
        // read from the server's copy too.
        Check(Server.Read(Account) is { accountInfo.alias.Value: NAME } saved && saved.userEmote.emoteDeck[^1] == first);
    }

    private static void LookAtTheRest(LiveGame game)
    {
        game.Press<ProfileStatsView>(stats => stats.clanNameLabel);
        game.See<BasicClanInfoView>();
        Leave<BasicClanInfoView>(game);

        game.Press(LocKey.AWARDS);
        game.See<ProfileAwardItem>(award => award.IsReady);
        game.TakePicture("Awards");
        game.Press(LocKey.LEGACY_SEASONS);
        game.See<LegacySeasonView>();
        Leave<ProfileView>(game);
    }

    private static long Fight(LiveGame game)
    {
        game.EnterRankedMatch();
        game.Hand.WaitForTurn();
        // The match has to take over the looks chosen in the profile, which were saved before the
        // queue was entered.
        Check(game.Hand.Player is { SkinType: SKIN, Country: Country.AR }, "the new looks stayed at home");
        game.Hand.Place(game.Hand.Game.Map.Nations.First(nation => nation.Owner == game.Hand.Player), troops: 8);
        game.TakePicture("Match");
        game.Hand.EndTurn();
        // Read before going home, while the data still belongs to this match. WatchAgain finds the
        // history entry by it.
        long matchId = Data.Instance.matchId;
        game.Press(game.ReachGameOver().homeButton);
        game.ReachHome();
        return matchId;
    }

    private static void WatchAgain(LiveGame game, long matchId)
    {
        OpenProfile(game);
        game.Press(LocKey.MATCH_HISTORY);
        MatchHistoryItem entry = game.See<MatchHistoryItem>(item => item.MatchId == matchId);
        game.Press(entry.copyButton);
        // The copied text has to lead back to the same match when it is read as a match number.
        Check(MatchNumber.Read(TextControl.Clipboard) == matchId);
        game.TakePicture("History");

        long rival = VisitARival(game, entry);
        // Somebody else's profile must show the rival's data and no edit button anywhere on the
        // screen.
        Check(Screens.Get<ProfileViewController>().UserInfo.accountInfo.userId == rival && !Eyes.All<EditButton>().Any(), "a stranger can be changed");
        game.TakePicture("Rival");
        game.Press(LocKey.MATCH_HISTORY);
        // Looked up anew, because the history now open is the rival's, which lists the same match
        // with its own entry.
        game.Press(game.See<MatchHistoryItem>(item => item.MatchId == matchId).replayButton);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(Data.Instance.gameContext == GameContext.REPLAY && Data.Instance.matchId == matchId);
        game.TakePicture("Replay", afterSeconds: 3);
    }

    private static long VisitARival(LiveGame game, MatchHistoryItem entry)
    {
        MatchHistoryPlayerItem row = Eyes.All<MatchHistoryPlayerItem>(entry).First(player => !player.IsOwn);
        (long userId, string name) = (row.Slot.userId, row.Slot.alias);
        game.Press(row.menuButtonGo);
        game.Press(Localization.Say(LocKey.USER_TOOLTIP_VIEW_PROFILE), game.See<TooltipView>());
        game.See<ProfileStatsView>(name);
        return userId;
    }

    private void LeaveAndComeBack(LiveGame game)
    {
        MenuViewController menu = game.ReachHome();
        // Kept from before signing out, as the comparison at the end needs it.
        long userId = Me.accountInfo.userId;
        game.Press(menu.MenuHeaderView.settingsButton);
        game.Press(LocKey.SETTINGS_TAB_ACCOUNT);
        game.Press(LocKey.ACCOUNT_LINK);
        game.Press(LocKey.SIGN_IN_GOOGLE_PLAY);
        game.Read(LocKey.ACCOUNT_LINKED_STAMP);
        game.TakePicture("Linked");
        Leave<LinkAccountView>(game);

        game.Press(LocKey.SIGN_OUT);
        game.Press(LocKey.YES);
        game.See<AuthenticatePanelView>();
        // Signing out has to destroy the menu and remove the stored session, or the next launch
        // could enter the account without a sign-in.
        Check(menu.IsDestroyed && !PersistentData.HasKey(SessionCookie.KEY), "the device still knows the account");
        game.Press(LocKey.CONTINUE_WITH_GOOGLE_PLAY);
        // Signing in may bring an alert first or lead straight into the menu. OK is pressed just
        // in the first case.
        game.StepUntil(() => Eyes.All<AlertView>().Any() || MenuViewController.Current != null);
        if (MenuViewController.Current == null)
            game.Press(LocKey.OK);
        game.ReachHome();
        Check(Me.accountInfo.userId == userId && Me.accountInfo.skinType.Value == SKIN);
        game.TakePicture("BackAgain");
    }
}
