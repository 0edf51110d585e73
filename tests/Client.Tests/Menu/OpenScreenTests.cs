/*
 * Checks that the menu's screens keep up with the user record while they are open. The main test
 * walks through the table of places, swaps the player's own record for a mixed one under each open
 * screen, and compares its widgets with those of the same screen opened anew. Visit opens a screen
 * and perhaps a tab, Look turns its widgets into sorted strings, and Leave goes elsewhere so that
 * the next visit is a real opening. A look is worth comparing only after Settle, because running
 * animations and pending answers would make two looks differ.
 */
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>When the record changes, an open screen must look as if it had been opened after the change.</summary>
public sealed partial class OpenScreenTests : MenuTest
{
    /// <summary>The parts of the record that are taken from another account, so that as much as possible changes.</summary>
    private static readonly string[] OTHERS =
    [
        "statsInfo", "economyInfo", "newDeckInfo", "userOffer", "userMission", "userBattlePasses", "userWheel", "userAwards", "userSeasons",
        "userFriendships", "userEmote", "userCasualGame", "policyInfo",
    ];

    // The screens, with those of their tabs that show the record.
    private static readonly (string Name, Action Open, int[] Tabs)[] places =
    [
        ("home", () => Menu.ButtonClick_Battle(), []),
        ("deck", () => Menu.ButtonClick_Deck(), []),
        ("clan", () => Menu.tabBarController.Open(MenuTab.CLAN), [(int)ClanTab.INFO, (int)ClanTab.TRADES, (int)ClanTab.MEMBERS, (int)ClanTab.STATS]),
        ("events", () => Menu.ButtonClick_Events(), []),
        ("game modes", () => Open(MenuScreen.GAME_MODES), []),
        ("shop", () => Open(MenuScreen.SHOP), [.. Enum.GetValues<ShopTab>().Except([ShopTab.CARDS, ShopTab.COSMETICS]).Select(tab => (int)tab)]),
        ("coins", () => Open(MenuScreen.BUY_COINS), []),
        ("settings", () => Open(MenuScreen.SETTINGS), [0, 4]),
        ("league road", () => Open(MenuScreen.LEAGUE_ROAD), []),
        ("missions", () => Open(MenuScreen.MISSIONS), [0, 1]),
        ("pass", ShowPass, []),
        ("calendar", () => Open(MenuScreen.DAILY_REWARDS), []),
        ("wheel", () => Open(MenuScreen.WHEEL), []),
        ("friends", ShowFriends, [0, 1, 3]),
        ("profile", () => Menu.Home.ShowProfile(), [(int)ProfileTab.STATS, (int)ProfileTab.AWARDS]),
        ("name", () => Menu.Present<ChangeAliasViewController>(), []),
        ("battle chest", () => Menu.Present<LeagueInfoViewController>(), []),
        ("card", ShowCard, []),
        ("portraits", () => Screens.Get<AvatarPickerViewController>().Show(false, null, true, AvatarType.NONE, Menu), []),
        ("colours", () => Screens.Get<ColorPickerViewController>().Show(false, null, ColorType.NONE, Menu), []),
        ("skins", () => Screens.Get<SkinPickerViewController>().Show(false, null, SkinType.DEFAULT, null, Menu), []),
        ("emotes", () => Screens.Get<EmotePickerViewController>().Show(null, Menu), []),
        ("VIP", () => Screens.Get<PurchaseSubscriptionViewController>().Show(Menu), []),
        ("starter bundle", () => Screens.Get<StarterBundleViewController>().Show(StoreProductType.BUNDLE_STARTER, Menu), []),
        ("friends to choose", () => Menu.Present<FriendPickerViewController>(), []),
    ];

    private static InformationController Information => InformationController.Instance;

    /// <summary>
    /// A modal screen on top wins. If the last navigatable is anything else, the cast gives null
    /// and the open tab of the menu counts as shown.
    /// </summary>
    private static UIViewController Shown =>
        UIFocusController.Instance.GetLastNavigatable() as UIModalViewController ?? Menu.tabBarController.OpenTab!;

    /// <summary>
    /// With false, the new record is put straight into the client; with true, it changes on the
    /// server during an outage, and the screen has to follow what is fetched afterwards.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_screen_follows_the_record(bool isCutOff)
    {
        Arrive();
        // Both texts are made before the first SetUserInfo, since they are read from Me, which
        // changes with each swap.
        string own = SharedJson.Write(Me), other = MakeOther();
        Information.SetUserInfo(other);
        Visit(() => Open(MenuScreen.SHOP), tab: null);   // so that its offers don't count as new
        Leave();
        var stale = new StringBuilder();
        int changed = 0;
        foreach ((string name, Action open, int[] tabs) in places)
        {
            // A screen without tabs gets one round with null, which tells Visit to leave the tabs
            // alone.
            foreach (int? tab in tabs.Length == 0 ? [null] : tabs.Cast<int?>())
            {
                // The starting point is set directly in both cases, as only the second change is
                // under test.
                SetRecord(own, isCutOff: false);
                Visit(open, tab);
                List<string> before = Look();
                SetRecord(other, isCutOff);
                Settle();
                List<string> followed = Look();
                Leave();

                Visit(open, tab);
                List<string> anew = Look();
                Leave();
                // Counts the rounds in which the swap made a visible difference.
                changed += before.SequenceEqual(followed) ? 0 : 1;
                // Differences are gathered over all the screens and reported together. If the open
                // screen still says "5" where a new one says "7", the line reads: shows "5" for
                // "7".
                if (!anew.SequenceEqual(followed))
                    stale.AppendLine($"{name} {tab}: shows {string.Join(", ", Without(followed, anew))} for {string.Join(", ", Without(anew, followed))}");
            }
        }

        Assert.True(stale.Length == 0, stale.ToString());
        // Guards against a test that passes because nothing ever changes. With 25 places, at least
        // 12 rounds must have looked different after the swap; a screen with four tabs counts for
        // up to four.
        Assert.InRange(changed, places.Length / 2, int.MaxValue);
    }

    [Fact]
    public void No_screen_fails_over_what_only_a_newer_server_knows()
    {
        Enum[] names =
        [
            CardType.SABOTAGE, MapType.CLASSIC_WORLD, ColorType.RED, ColorType.BLUE, SkinType.GERMANS, AvatarType.AVATAR_1, FrameType.GOLD,
            QueueType.EMBER_AND_OATH, GameEventType.TOURNAMENT, AwardType.SEASON, ChestType.FREE, ChestType.BATTLE_GOLD, NewsType.BASIC,
            StoreProductType.DIAMOND_PACK_1, VirtualCurrencyProductType.SKIN_GERMAN, .. Enum.GetValues<MissionType>().Skip(2).Cast<Enum>(),
        ];
        // The names must be replaced before Arrive, because the client reads the record on its way
        // in.
        Array.ForEach(names, name => Server.Rename($"{name}", "OF_TOMORROW"));
        Arrive();
        // Makes sure that the renaming has reached the client; otherwise the visits below would
        // prove nothing.
        Assert.DoesNotContain(CardType.SABOTAGE, Me.newDeckInfo.cards.Keys);
        foreach ((_, Action open, int[] tabs) in places)
        {
            foreach (int? tab in tabs.Length == 0 ? [null] : tabs.Cast<int?>())
            {
                Visit(open, tab);
                Leave();
            }
        }

        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void What_the_player_is_doing_goes_on()
    {
        Arrive();
        Menu.ButtonClick_Deck();
        Settle();
        ScrollView cards = Screens.Get<DeckViewController>().view.scrollRect.scrollView;
        cards.Scrolled = new(0, 400);
        ChangeAliasViewController naming = Screens.Get<ChangeAliasViewController>();
        // The name screen lies over the scrolled deck, so one change of the record puts both the
        // scroll position and the half-typed name to the test.
        Menu.Present(naming);
        naming.view.inputField.Text = "Brunhild";

        Information.SetUserInfo(MakeOther());
        Settle();
        Assert.Equal((400, "Brunhild"), (cards.Scrolled.Y, naming.view.inputField.Text));
    }

    [Fact]
    public void Whoever_is_no_longer_in_a_clan_sees_the_way_into_another()
    {
        Arrive();
        Menu.ButtonClick_Clan();
        Settle();
        // The button must be hidden at first, or its appearance below would say nothing.
        Assert.False(Screens.Get<ClanViewController>().view.createClanButtonGo.Active);

        Information.SetUserClan("{ clanId: null }");
        Settle();
        Assert.True(Screens.Get<ClanViewController>().view.createClanButtonGo.Active);
    }

    /// <param name="isCutOff">The record changes on the server while the link is cut.</param>
    private void SetRecord(string record, bool isCutOff)
    {
        if (!isCutOff)
        {
            Information.SetUserInfo(record);
            return;
        }

        int refetched = 0;
        // Subscribed before the link is cut, so that a refetch right after the outage isn't
        // missed.
        Information.OnRefetched += Count;
        using (new Outage(Server))
        {
            Server.Change(Accounts.VETERAN, JObject.Parse(record));
            // Without this wait the outage could end before the client has noticed it, and the
            // refetch awaited below might not come.
            WaitUntil(() => !ConnectionManager.Instance.IsConnected);
        }

        WaitUntil(() => refetched > 0);
        // This method runs once for each screen and tab, so a handler left behind would pile up.
        Information.OnRefetched -= Count;

        void Count() => refetched++;
    }

    /// <summary>
    /// Builds the player's record with the parts in OTHERS taken from the recruit. It works on
    /// parsed copies, so neither Me nor the server's record is touched.
    /// </summary>
    private string MakeOther()
    {
        var record = JObject.Parse(SharedJson.Write(Me));
        var other = JObject.Parse(SharedJson.Write(Server.Read(Accounts.RECRUIT)));
        foreach (string part in OTHERS)
            record[part] = other[part];
        foreach (string offers in new[] { "dailyOffers", "cosmeticOffers" })
            record["userOffer"]![offers]!["nextRefreshDate"] = long.MaxValue;   // otherwise, the server would replace them again and again
        // Turned round rather than copied, so that the subscription differs even if both accounts
        // have the same state.
        record["economyInfo"]!["vipSubscriptionActive"] = !Me.economyInfo.vipSubscriptionActive.Value;
        foreach ((int number, UserSeason season) in Me.userSeasons)
        {
            // Seasons that only the player has are missing from the mixed record, and are passed
            // over.
            if (record["userSeasons"]![$"{number}"] is { } others)
                others["group"] = season.group;   // otherwise, the position would be requested from another leaderboard
        }
        return record.ToString();
    }

    private static void Open(MenuScreen screen) => Menu.screens.Open(screen, Menu);

    private static void ShowFriends()
    {
        ChatViewController.Instance.Show(Menu);
        ChatViewController.Instance.OpenFriends();
    }

    /// <summary>
    /// Level and quantity are handed over as they are at the time of opening. After a swap, the
    /// open screen can match a new one only if it reads the card from the record again.
    /// </summary>
    private static void ShowCard()
    {
        CardInfo card = Me.newDeckInfo.cards[CardType.AIR_RAID];
        Screens.Get<CardInfoViewController>().Show(CardType.AIR_RAID, true, card.level, card.quantity, false, Menu);
    }

    private void Visit(Action open, int? tab)
    {
        open();
        Settle();
        if (tab is not { } index)
            return;

        // Takes the first tab bar below the shown screen, so the index counts within that screen
        // and not among the menu's own tabs.
        Shown.SceneObject.GetAllBelow<UITabBarController>()[0].Open(index);
        Settle();
    }

    private static void ShowPass()
    {
        PersistentData.SetBool(Variables.BATTLE_PASS_EXPLAINED, true);
        Open(MenuScreen.BATTLE_PASS);
    }

    private void Leave()
    {
        // A modal is closed, while a tab can only be left for another one: home for the deck, any
        // other for home.
        if (Shown is UIModalViewController modal)
            modal.Close();
        else
            Menu.tabBarController.Open(Shown == Menu.Home ? MenuTab.DECK : MenuTab.BATTLE);
        Settle();
    }

    // Waits until all animations have ended and everything is loaded.
    private void Settle()
    {
        // Time passes first, so that an opening screen can show its spinner or flames before the
        // check for them. The time afterwards is for what appears once they are gone.
        LetPass(seconds: 1.2);
        WaitUntil(() => !SpinnerViewController.Instance.IsOpen && !Eyes.All<BusyFlames>(Shown.viewGo?.Get<Widget>()).Any());
        LetPass(seconds: 0.6);
    }

    private void LetPass(double seconds)
    {
        const double STEP = 0.3;
        // The clock moves inside the loop, by 0.3 seconds a step, so 1.2 seconds take about four
        // steps. After each step, open requests are awaited, so that their answers are handled
        // within the time.
        for (double end = GameTime.Now + seconds; GameTime.Now < end;)
        {
            Stage.Step(1, STEP);
            WaitUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer && !RequestManager.Instance.IsAwaitingAnswer);
        }
    }

    /// <summary>
    /// Sorted, so that a mere difference in the order of the widgets doesn't count.
    /// </summary>
    private static List<string> Look() => [.. Eyes.All<Widget>(Shown.viewGo!.Get<Widget>()).Select(Describe).Order()];

    /// <summary>
    /// Takes away one occurrence for each known entry, so surplus duplicates remain: a, a, b
    /// without a gives a, b.
    /// </summary>
    private static List<string> Without(List<string> all, List<string> known)
    {
        List<string> rest = [.. all];
        known.ForEach(each => rest.Remove(each));
        return rest;
    }

    /// <summary>
    /// Two widgets count as equal if their descriptions match; position, size and colour are not
    /// compared. The first fitting case decides, so a label is judged by its text alone.
    /// </summary>
    private static string Describe(Widget widget) => widget switch
    {
        Label label => $"\"{Time().Replace(label.Text, "")}\"",
        Image image => $"{widget.GetType().Name} {image.Sprite?.Name}",
        Control { Interactable: false } => $"dead {widget.GetType().Name}",
        _ => widget.GetType().Name,
    };

    // Times are left out, since they differ between the two looks.
    [GeneratedRegex(@"Seen .*|\d+[dhms]\b")]
    private static partial Regex Time();
}
