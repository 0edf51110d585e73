/*
 * Plays through the profile page and its tabs with simulated presses, then compares what is on
 * screen, the client's own account in Me and the account the server holds. Most tests start with
 * Open, which signs in, lets the home page finish its rank request and notes the count in
 * ranksBefore before it shows the profile. Changes to an account or a server answer are arranged
 * before the step that reads them. Presses take effect over time, so tests wait for a condition or
 * step the stage on before they assert.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

public sealed class ProfileTests : MenuTest
{
    private const string RANK = "/api/v2/leaderboards/getRank";

    /// <summary>
    /// Rank requests counted before the profile opened. Only Open sets it, so a test that reads it
    /// must call Open first and subtract it from the server's running count.
    /// </summary>
    private int ranksBefore;

    private static ProfileViewController Profile => Screens.Get<ProfileViewController>();
    private static ProfileStatsViewController Stats => Profile.profileStatsViewController;

    [Fact]
    public void Unseen_awards_are_counted_until_their_owner_opens_the_tab()
    {
        // One award is marked as seen, so of n awards n - 1 must still raise an alert.
        Arrive(arrange: user => SeenAwards.Add(user.userAwards.Take(1)));
        int unseen = Me.userAwards.Count - 1;
        Menu.ViewUser(Server.Read(Accounts.ADMIN).accountInfo.userId);
        WaitFor<ProfileViewController>();
        Stage.Press(LocKey.AWARDS);
        Stage.See<ProfileAwardItem>();
        // Opening the awards of somebody else must not mark one's own as seen: the total stays as
        // it was, while the badge of the awards tab is 0 because the profile on show is not the
        // local user's.
        Assert.Equal((unseen, 0), (Profile.Alerts["total"], Profile.view.tabs.Tabs[1].Count));
        Assert.DoesNotContain(Eyes.All<ProfileAwardItem>(), item => item.IsReady);

        Menu.Home.ShowProfile();
        // Waits for the badge as well as the switch of user, because the awards must still be
        // unseen when the tab is pressed.
        WaitUntil(() => Profile.ShowsLocalUser && Profile.view.tabs.Tabs[1].Count == unseen);
        Stage.Press(LocKey.AWARDS);
        Stage.See<ProfileAwardItem>();
        Assert.Equal((0, unseen), (Profile.Alerts["total"], Eyes.All<ProfileAwardItem>().Count(item => item.IsReady)));

        // By now each award has been seen and the total is 0, so an update to one of them must
        // make exactly that one count as unseen again.
        InformationController.Instance.OnUserAwardUpdated.Invoke(Me.userAwards[0]);
        Assert.Equal(1, Profile.Alerts["total"]);
    }

    [Fact]
    public void A_number_that_is_no_battle_s_is_refused_when_it_is_entered_and_not_again_when_its_field_is_left()
    {
        Open();
        Stage.Press(LocKey.MATCH_HISTORY);
        Stage.See<MatchHistoryItem>();
        TextField field = Profile.matchHistoryViewController.view.matchIdInputField;
        Stage.Type(field, "nonsense");
        // The first Enter of a round submits the text and opens the alert, the second closes it.
        // The second round shows that entering the same nonsense again is refused again.
        for (int time = 0; time < 2; time++)
        {
            Pointers.Focus(field);
            Stage.Press(Key.ENTER);
            Stage.StepSeconds(1);
            Assert.True(AlertViewController.Instance.IsOpen());
            Stage.Press(Key.ENTER);
            Stage.StepSeconds(1);
            Assert.False(AlertViewController.Instance.IsOpen());
        }

        // Focus(null) leaves the field without Enter. Its text was already refused and has not
        // changed, so leaving must not raise a third alert.
        Pointers.Focus(field);
        Pointers.Focus(null);
        Stage.StepSeconds(1);
        Assert.False(AlertViewController.Instance.IsOpen());
    }

    [Fact]
    public void A_number_that_was_taken_out_of_its_field_can_be_entered_again()
    {
        Open();
        Stage.Press(LocKey.MATCH_HISTORY);
        Stage.See<MatchHistoryItem>();
        int refusals = 0;
        // Here the field is only ever left, never confirmed with Enter. The empty text in the
        // middle raises no alert but makes the field forget the refused one, so the expected sum
        // is 1 + 0 + 1 = 2.
        foreach (string text in new[] { "nonsense", "", "nonsense" })
        {
            Stage.Type(Profile.matchHistoryViewController.view.matchIdInputField, text);
            Pointers.Focus(null);
            Stage.StepSeconds(1);
            refusals += AlertViewController.Instance.IsOpen() ? 1 : 0;
            // Closed in each round, so that an alert left open cannot be counted again in the next
            // one.
            AlertViewController.Instance.Close();
            Stage.StepSeconds(1);
        }

        Assert.Equal(2, refusals);
    }

    [Fact]
    public void Another_profile_takes_the_place_of_one_that_has_a_picker_open()
    {
        Open();
        Stats.ChangeColor();
        Stage.See<ColorPickerItem>();
        Menu.ViewUser(Server.Read(Accounts.ADMIN).accountInfo.userId);
        WaitUntil(() => !Profile.ShowsLocalUser);
        // Gives the picker time to close and the statistics time to return before both are
        // checked.
        Stage.StepSeconds(2);

        Assert.True(Stats.IsOpen() && Profile.IsProfileStatsOpen());
        Assert.False(Screens.Get<ColorPickerViewController>().IsOpen());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clans_award_carries_its_shield_while_the_clan_is_there(bool exists)
    {
        Open();
        // The first case needs the account to be in a clan; the other uses an id for which no
        // shield may appear.
        string clanId = exists ? Me.userClan.clanId.Value! : "gone";
        // The award becomes the only one in the list. The names of the anonymous object's members,
        // clanId and season, become the keys of the metadata.
        Me.userAwards = [new UserAward { awardType = AwardType.CLAN_SEASON, metadata = JObject.FromObject(new { clanId, season = 2 }) }];
        Stage.Press(LocKey.AWARDS);
        ProfileAwardItem award = Stage.See<ProfileAwardItem>("Clan Winner");
        // Asks for the same clan and waits for the reply. Without this the case of the missing
        // clan would pass at once, since no shield is on screen before an answer has come either.
        Ask<ClanServiceResult, ClanInfo?>(done => ClanService.GetClan(clanId, done));

        WaitUntil(() => Eyes.All<ClanShieldView>(award).Any() == exists);
    }

    [Fact]
    public void Leafing_through_seasons_asks_for_the_last_one_only()
    {
        Open();
        // Three quick changes, of which only the last may reach the server. With 12 as the current
        // season the view must end at 10: the two steps back count, the step forward from the
        // newest season does not.
        Stats.view.ButtonClick_NextSeason();
        Stats.view.ButtonClick_PrevSeason();
        Stats.view.ButtonClick_PrevSeason();
        // The wait accepts more than two requests, so a superfluous one fails the exact count
        // below instead of running the wait into its time limit. The two extra seconds let late
        // requests arrive.
        WaitUntil(() => Server.CountOf(RANK) - ranksBefore >= 2 && !Eyes.All<BusyFlames>(Stats.view).Any());
        Stage.StepSeconds(2);

        Assert.Equal(2, Server.CountOf(RANK) - ranksBefore);   // one of all time, one of the season
        Assert.Equal(GameData.GetCurrentSeason()!.season - 2, Stats.view.SelectedSeason);
        Assert.False(Eyes.Shows(StatFigures.NOTHING, Stats.view));
    }

    /// <summary>
    /// The veteran wears blue at the start, so a refused change to green must leave blue both in
    /// the client and on the server.
    /// </summary>
    [Theory]
    [InlineData(false, ColorType.GREEN)]
    [InlineData(true, ColorType.BLUE)]
    public void A_colour_is_worn_once_the_server_agrees(bool refuses, ColorType worn)
    {
        Open();
        if (refuses)
            Server.Refuse("CHANGE_COLOR", UserModuleResult.INVALID_DATA);
        Stats.ChangeColor();
        Stage.Press(Stage.See<ColorPickerItem>(item => item.Choice == ColorType.GREEN));
        // The request is counted when it reaches the server, which can be before the client has
        // dealt with the answer; the closed spinner marks that second moment.
        WaitUntil(() => Server.CountOf("CHANGE_COLOR") == 1 && !SpinnerViewController.Instance.IsOpen);

        Assert.Equal((worn, worn), (Me.accountInfo.colorType.Value, Server.Read(Accounts.VETERAN).accountInfo.colorType.Value));
        Assert.Equal(refuses, Alert != null);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_emotes_change_only_when_they_were_saved(bool refuses)
    {
        Open();
        // A copy, so that the old deck is still there to compare with after the account has
        // changed.
        List<EmoteType> before = [.. Me.userEmote.emoteDeck];
        if (refuses)
            Server.Refuse("CHANGE_EMOTE_DECK", UserModuleResult.INVALID_DATA);
        Stats.ChangeEmote();
        Stage.Press(Stage.See<EmoteDeckItem>(slot => slot.Emote == before[0]).removeButton);
        // Removing an emote changes only the picker's slots. The account's deck must stay as it
        // was until the picker is left, which is what sends the change.
        Assert.Equal(before, Me.userEmote.emoteDeck);

        UIFocusController.Instance.GoBack();
        WaitUntil(() => refuses ? Alert != null : Me.userEmote.emoteDeck.Count < before.Count);
        // The first emote was taken out, so a deck of a, b, c must become b, c; after a refusal
        // Skip(0) expects the whole old deck.
        Assert.Equal(before.Skip(refuses ? 0 : 1), Me.userEmote.emoteDeck);
        Assert.Equal(Me.userEmote.emoteDeck, Server.Read(Accounts.VETERAN).userEmote.emoteDeck);
    }

    [Fact]
    public void A_sixth_emote_and_a_vip_frame_lead_to_the_subscription()
    {
        Open();
        // Fills each free slot, so that one more emote needs a slot that only subscribers have.
        Me.userEmote.emoteDeck = [.. Wardrobe.EMOTES.GetSelectable().Take(Constants.FREE_EMOTES_SLOTS)];
        Stats.ChangeEmote();
        // An emote that is not VIP itself, so it is the lack of a slot that leads to the
        // subscription and not the emote.
        Stage.Press(Stage.See<EmotePickerItem>(item => !item.Choice.IsVip()));
        WaitFor<PurchaseSubscriptionViewController>();
        Assert.Equal(3, Screens.Get<EmotePickerViewController>().view.slots.GetItems().Count(slot => slot.IsLocked));

        // Waits for the callback of Close, so that the emote picker is gone before the avatar
        // picker opens.
        Ask<bool>(done => Screens.Get<EmotePickerViewController>().Close(() => done(true)));
        Stats.ChangeAvatar();
        Stage.Press(LocKey.SHOP_LINK_FRAMES);
        Stage.Press(Stage.See<FramePickerItem>(item => item.Choice.IsVip()));
        WaitFor<PurchaseSubscriptionViewController>();
        // The avatar picker must stay open behind the offer, and the frame must not have been sent
        // to the server.
        Assert.True(Screens.Get<AvatarPickerViewController>().IsOpen() && Server.CountOf("CHANGE_AVATAR") == 0);
    }

    [Fact]
    public void A_sixth_emote_is_added_and_saved_once_the_subscription_is_bought()
    {
        Pretend.Get<PretendStore>().Buyer = PretendBuyer.PAYS;
        EmoteType[] five = [.. Enum.GetValues<EmoteType>().Where(emote => emote.IsIcon()).Take(Constants.FREE_EMOTES_SLOTS)];
        // The full deck is stored on the server before Open, because the client takes its account
        // from there when it arrives.
        Server.Change(Accounts.VETERAN, new { userEmote = new { emoteDeck = five } });
        Open();
        Stats.ChangeEmote();
        EmotePickerViewController picker = Screens.Get<EmotePickerViewController>();
        Stage.Press(Stage.See<EmotePickerItem>(item => !item.Choice.IsVip()));
        Stage.Press(Stage.See<ShopStoreSubscriptionItem>().buyButtonGo);
        // The emote that was pressed before the purchase must fill the sixth slot by itself; the
        // test does not press it a second time.
        WaitUntil(() => picker.view.slots.GetItems().Count(slot => slot.Emote != EmoteType.NONE) == 6);

        // Closing the picker saves the deck, so the account is compared only after this.
        picker.Close();
        WaitUntil(() => Me.userEmote.emoteDeck.Count == 6);
        Assert.Equal(Me.userEmote.emoteDeck, Server.Read(Accounts.VETERAN).userEmote.emoteDeck);
    }

    [Fact]
    public void A_colour_on_offer_is_bought_at_the_shops_price_and_then_worn()
    {
        Open();
        Stats.ChangeSecondaryColor();
        // Takes the first colour that is still locked. First throws if there is none, so the
        // account must lack at least one colour.
        ColorPickerItem offer = Screens.Get<ColorPickerViewController>().view.items.Items.First(item => Wardrobe.COLORS.IsLocked(item.Choice));
        int before = Me.economyInfo.hardCurrency.Value, price = Me.userOffer.cosmeticOffers!.Find(offer.Choice.GetVirtualProductType())!.price;
        // The offer must be cheaper than the catalogue, otherwise the checks below could not tell
        // which of the two prices was shown and charged.
        Assert.True(price < Price.InCatalog(offer.Choice.GetVirtualProductType()).Diamonds);
        Assert.Equal($"{price}", offer.selectButton.Text);
        Stage.Press(offer.selectButton);
        Stage.Press(WaitFor<PurchaseConfirmationViewController>().viewGo!.GetBelow<PriceButton>()!);
        // The colour is worn only after it has been bought, so this one wait covers both steps.
        WaitUntil(() => Me.accountInfo.secondaryColorType.Value == offer.Choice);

        Assert.Contains(offer.Choice, Server.Read(Accounts.VETERAN).economyInfo.ownedColors);
        Assert.Equal(before - price, Me.economyInfo.hardCurrency.Value);
    }

    [Fact]
    public void A_look_that_is_sold_is_listed_only_while_it_is_owned_or_on_offer()
    {
        const ColorType COLOR = ColorType.DESERT;
        // With the offers cleared and the colour not owned by this account, neither reason for
        // listing it is left.
        ConnectAs(Accounts.RECRUIT).userOffer.cosmeticOffers!.colorOffers.Clear();
        Assert.DoesNotContain(COLOR, Wardrobe.COLORS.GetSelectable());

        Me.userOffer.cosmeticOffers!.colorOffers.Add(new() { virtualCurrencyProductType = COLOR.GetVirtualProductType(), price = 7 });
        Assert.Contains(COLOR, Wardrobe.COLORS.GetSelectable());
        // The offer's 7 is the price for buying. With selectOnly the answer is the default price,
        // although the colour is still not owned.
        Assert.Equal((new Price(0, 7), default), (Wardrobe.COLORS.GetPrice(COLOR), Wardrobe.COLORS.GetPrice(COLOR, selectOnly: true)));
    }

    /// <summary>
    /// The first position is 0 in both the victory and the draw. What makes the draw is that all
    /// six are equal.
    /// </summary>
    [Theory]
    [InlineData(LocKey.GAME_OVER_VICTORY, 0, 1, 0, 1, 2, 2)]
    [InlineData(LocKey.GAME_OVER_DEFEAT, 2, 1, 0, 1, 0, 1)]
    [InlineData(LocKey.GAME_OVER_DRAW, 0, 0, 0, 0, 0, 0)]
    public void A_past_match_tells_its_result_and_lists_team_after_team(LocKey result, params int[] positions)
    {
        Arrive();
        MatchHistoryItem item = Stage.Add(new MatchHistoryItem());
        // The item is filled twice on purpose. Rows of the first match that stayed behind would
        // show up as extra characters in the string below.
        item.Initialize(new MatchHistoryItemData(Me.accountInfo.userId, ProfileSamples.Match(1, MapType.CLASSIC_WORLD, teams: 2, 0, 1), 0));
        item.Initialize(new MatchHistoryItemData(Me.accountInfo.userId, ProfileSamples.Match(1, MapType.CLASSIC_WORLD, teams: 3, positions), 0));

        Assert.Equal(Localization.Say(result), item.poster.resultLabel.Text);
        // Each row becomes one character: a letter for a team's heading, counted from A for team
        // 0, or the team number for a player. A00B11C22 therefore means three headings, each
        // followed by its own two players.
        Assert.Equal("A00B11C22", string.Concat(item.playerContainer.SceneObject.Children.ToArray().Select(row =>
            row.Get<MatchHistoryTeamItem>() is { } team ? $"{(char)('A' + team.TeamId)}" : $"{row.Get<MatchHistoryPlayerItem>()!.Slot.teamId}")));
    }

    [Fact]
    public void The_history_is_fetched_once_and_shares_a_link_to_a_replay()
    {
        Open();
        Stage.Press(LocKey.MATCH_HISTORY);
        MatchHistoryItem newest = Stage.See<MatchHistoryItem>();
        Stage.Press(newest.shareButton);
        // Only the end of the link is compared, so the test does not depend on the address before
        // it.
        WaitUntil(() => TextControl.Clipboard.EndsWith($"?type=REPLAY&matchId={newest.MatchId}"));

        // Goes to another tab and back. Three matches after a single request show that the list
        // was kept.
        Stage.Press(LocKey.LEGACY_SEASONS);
        Stage.Read(Localization.Say(LocKey.SEASON_X, 4));
        Stage.Press(LocKey.MATCH_HISTORY);
        Stage.See<MatchHistoryItem>();
        Assert.Equal((3, 1), (Profile.matchHistoryViewController.view.matchPool.Items.Count, Server.CountOf("/api/matches/getMatches")));
    }

    [Fact]
    public void A_battles_number_is_read_in_any_case_and_nonsense_is_none()
    {
        // Whatever Write produces must survive being put in lower case. Plain decimal digits are
        // read too, without a leading sign.
        Assert.Equal(48_001, MatchNumber.Read(MatchNumber.Write(48_001).ToLowerInvariant()));
        Assert.Equal(123, MatchNumber.Read("123"));
        // The last two texts are far too long for the number they would have to fit in. They must
        // give null like the others, not overflow or throw.
        Assert.All(["", "#", "abc", "#!?", "#" + new string('Z', 90), new string('9', 30)], text => Assert.Null(MatchNumber.Read(text)));
    }

    [Fact]
    public void An_award_counts_its_numbers_from_one()
    {
        // The stored numbers start at 0: serie 4 is shown as #5 and leagues 2 to 5 as 3 to 6.
        // Position 9 is tenth place, which lies among the last sixteen but outside the best eight.
        AwardTexts texts = AwardTexts.Of(new UserAward
        {
            awardType = AwardType.ELIMINATION_2V2_PRO, metadata = JObject.Parse("{ serie: 4, minLeague: 2, maxLeague: 5, position: 9 }"),
        });
        Assert.Equal(new AwardTexts("2v2 cup #5", "Leagues 3 to 6", "Round of 16"), texts);
    }

    /// <summary>
    /// The order matters: if the count were taken before the home page's request arrived, that
    /// request would later pass for one of the profile's.
    /// </summary>
    private void Open()
    {
        Arrive();
        WaitUntil(() => Server.CountOf(RANK) > 0);   // the request of the home page
        ranksBefore = Server.CountOf(RANK);
        Menu.Home.ShowProfile();
    }
}
