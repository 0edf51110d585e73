/*
 * Drives the home page through its start, its chest, its name change and its rest, and compares
 * what is drawn with the client's records and the server's. A test first shapes the records or
 * stores a match result, then brings up the menu, acts, and steps the stage until a condition
 * holds. Tests that must act before the start flow ends call Load and wait for startFlowDone
 * themselves; the others begin with Arrive. Kept supplies the server's side of a comparison, and
 * StoreMatch the match whose rewards the start flow counts up.
 */
namespace EmberAndOath.Client.Tests;

public sealed class HomeTests : MenuTest
{
    /// <summary>
    /// Reads the server's record anew at each call, so it has to be called after the answer has
    /// come; a copy taken earlier would show the state before the request.
    /// </summary>
    private static EconomyInfo Kept(ServerControl server) => server.Read(Accounts.VETERAN).economyInfo;

    [Fact]
    public void After_a_match_trophies_and_tokens_are_counted_undisturbed_and_end_at_the_records()
    {
        Load(arrange: user =>
        {
            StoreMatch(user);
            // The stored match earned 45 chest tokens, 20 of them from boost, so 25 left the
            // supply. The record holds the supply after the match, limit - 25, and the label has
            // to start 25 higher, at the full limit.
            user.economyInfo.tokensAvailable = GameData.tokenLimit - 25;
            user.economyInfo.tokensChangeDate = ServerClock.Now;
        });
        // Blocked input is the sign that the counting has begun while the labels still show the
        // values from before the match.
        WaitUntil(() => CustomInputModule.Instance.blockAllInput);
        Assert.Equal(Formats.Write($"{GameData.tokenLimit}/{GameData.tokenLimit}"), Menu.Home.view.playArea.tokensAvailableLabel.Text);
        Stage.StepSeconds(0.2);
        Me.AddReward(new RewardInfo { battleTokens = 3 });   // must not be shown before the tokens from the match were counted
        Stage.Step();
        // The chest starts at 5 because the record's 50 already contains the 45 from the match.
        // The 3 tokens just added must not turn this into 8.
        Assert.True(Eyes.Shows(LeagueUtils.GetLeagueName(Me.statsInfo.league - 1)) && Eyes.Shows("5 / 40"));

        WaitUntil(() => Menu.startFlowDone);
        Assert.False(CustomInputModule.Instance.blockAllInput || PersistentData.HasKey(Variables.MATCH_RESULT_DATA));
        // Now everything is in: 5 + 45 from the match + 3 from the reward = 53.
        Assert.True(Eyes.Shows(LeagueUtils.GetLeagueName(Me.statsInfo.league)) && Eyes.Shows(Formats.Number(Me.statsInfo.points))
            && Eyes.Shows("53 / 40"));
        Assert.Equal(Formats.Write($"{GameData.tokenLimit - 25}/{GameData.tokenLimit}"), Menu.Home.view.playArea.tokensAvailableLabel.Text);
        Assert.Empty(Stage.Errors);
    }

    [Theory]
    [InlineData("demoted")]
    [InlineData("trained")]
    public void The_league_ends_at_the_records_also_after_a_fall_and_after_the_training(string news)
    {
        Load(arrange: user =>
        {
            StatsInfo stats = user.statsInfo;
            // The fall starts one league above the record's, so the header has to go down to reach
            // the present league.
            var result = new MatchResultData { position = 3, pointsEarned = -60, previousLeague = stats.league + 1 };
            if (news == "trained")
            {
                stats.battlePositions[0] = 2;
                stats.league = 0;
                stats.points = 30;
                // A new object drops the position and the previous league set above, leaving only
                // the points of the training match.
                result = new() { pointsEarned = 30 };
            }
            else
            {
                // Starting 40 above the step of the higher league and losing 60 ends 20 below that
                // step, which is what makes it a fall.
                result.previousPoints = GameData.GetLeagueStep(result.previousLeague) + 40;
                stats.points = result.previousPoints + result.pointsEarned;
            }

            PersistentData.SetObject(Variables.MATCH_RESULT_DATA, result);
        });
        WaitUntil(() => CustomInputModule.Instance.blockAllInput);
        Stage.StepSeconds(0.2);
        // Before the training ends the player has no league yet, which the name for -1 stands for.
        Assert.Contains(LeagueUtils.GetLeagueName(news == "trained" ? -1 : Me.statsInfo.league + 1), Eyes.Texts(Menu.MenuHeaderView.LeagueView));

        WaitUntil(() => Menu.startFlowDone);
        Stage.StepSeconds(1);
        Assert.Equal([LeagueUtils.GetLeagueName(Me.statsInfo.league), Formats.Number(Me.statsInfo.points)],
            Eyes.Texts(Menu.MenuHeaderView.LeagueView).Take(2));
    }

    [Fact]
    public void A_page_that_closes_during_its_animation_gives_the_touches_back()
    {
        Load(arrange: StoreMatch);
        WaitUntil(() => Menu.Home.view.tokenRewardViewController.IsAnimating);
        Menu.Home.Close();

        // No frame is stepped after Close, so closing itself has to release the input; an
        // animation that was cut short can't do it later.
        Assert.False(CustomInputModule.Instance.blockAllInput);
        WaitUntil(() => Menu.startFlowDone);
        Assert.Null(Scenes.FindFirst<RewardIcon>());
    }

    [Fact]
    public void A_full_chest_opens_once_and_both_sides_agree_afterwards()
    {
        Arrive();
        Menu.Home.OpenBattleChest();
        Menu.Home.OpenBattleChest();
        // The first two calls come before any answer, the third after it. Opening takes 40 of the
        // 50 tokens and leaves 10, so the third finds too few and only opens the help balloon.
        WaitForAnswer();
        Menu.Home.OpenBattleChest();

        (EconomyInfo here, EconomyInfo there) = (Me.economyInfo, Kept(Server));
        Assert.Equal(1, Server.CountOf("/api/chest/openBattleChest"));
        Assert.True(UIBalloonHelpViewController.Instance.IsOpen());
        Assert.Equal((10, there.currentBattleChestType, there.softCurrency.Value),
            (here.battleChestTokens, here.currentBattleChestType, here.softCurrency.Value));
    }

    [Fact]
    public void Free_tokens_can_be_tried_again_after_a_failure_and_then_wait_for_a_match()
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = true } });
        Arrive();
        // Only the first claim is refused. The retry reaches the server and brings 20 tokens to
        // the 50 on record, hence 70 on both sides.
        Server.Refuse("/api/chest/claimFreeTokens", ChestServiceResult.INVALID_DATA);
        Menu.Home.GetFreeTokens();
        WaitForAnswer();
        Answer(LocKey.RETRY);
        WaitForAnswer();
        Assert.Equal((70, 70), (Me.economyInfo.battleChestTokens, Kept(Server).battleChestTokens));

        Menu.Home.GetFreeTokens();
        Stage.Read(LocKey.FREE_TOKENS_MUST_PLAY_MATCH);
    }

    [Fact]
    public void The_first_new_name_is_free_two_clicks_pay_once_for_the_second_and_keeping_it_costs_nothing()
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { usedFreeNameChange = false } });
        Arrive();
        int diamonds = Me.economyInfo.hardCurrency.Value;
        ChangeAliasViewController alias = Screens.Get<ChangeAliasViewController>();
        // Eight clicks in four turns may send two requests and cost one payment. The second click
        // of a turn comes before the answer to the first, and the last turn repeats the name
        // already held.
        foreach (string name in (string[])["Bob", "Bobby", "Roberta", "Roberta"])
        {
            Menu.Present(alias);
            alias.view.inputField.Text = name;
            alias.ButtonClick_Change();
            alias.ButtonClick_Change();
            WaitForAnswer();
        }

        Assert.Equal(2, Server.CountOf("CHANGE_ALIAS"));
        Assert.Equal(diamonds - GameData.nameChangeCost, Me.economyInfo.hardCurrency.Value);
        Assert.Equal(Me.economyInfo.hardCurrency.Value, Kept(Server).hardCurrency.Value);
        Stage.Read("Roberta");
    }

    [Fact]
    public void A_new_name_is_typed_over_the_old_one_and_sent_with_Enter()
    {
        Arrive();
        Menu.Present<ChangeAliasViewController>();
        Stage.Step();
        // The field is neither clicked nor emptied first, so the page must take the keys at once
        // and let them replace the old name.
        Stage.Type("Roberta");
        Stage.Press(Key.ENTER);
        WaitForAnswer();
        Assert.Equal("Roberta", Me.accountInfo.alias.Value);
    }

    [Fact]
    public void The_clans_tab_only_answers_with_a_hint_below_their_league()
    {
        Load(Accounts.RECRUIT);
        Menu.AddPage<EmptyPage>(MenuTab.CLAN);
        WaitUntil(() => Menu.startFlowDone);
        Stage.StepSeconds(1);

        Stage.Click(Menu.view.clanTab);
        Assert.True(Menu.view.battleTab.IsOn && Menu.Home.IsOpen() && UIBalloonHelpViewController.Instance.IsOpen());

        // Raising maxPoints alone is enough, so the tab has to judge the league at the click and
        // not once when the menu is built.
        Me.statsInfo.maxPoints = 5000;
        Stage.Click(Menu.view.clanTab);
        WaitFor<EmptyPage>();
        Assert.True(Menu.view.clanTab.IsOn && !Menu.Home.IsOpen());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(1.25f, true)]
    public void A_league_tells_by_how_much_it_multiplies_only_if_it_does(float factor, bool isTold)
    {
        Arrive();
        GameData.chestRewardMultiplierList = [factor];
        Menu.Home.ShowBattleChestInfo();
        Stage.See<LeagueInfoView>();
        // The text is built with the same factor in both cases; for a factor of 1 it must be
        // absent.
        Assert.Equal(isTold, Eyes.Shows(Localization.Say(LocKey.BATTLE_CHEST_INFO_BONUS, factor)));
    }

    [Fact]
    public void A_tile_that_is_hidden_in_its_pulse_comes_to_rest()
    {
        Arrive();
        DailyRewardsButtonView tile = Menu.Home.view.dailyRewardsButtonView;
        // First the reward is a day away, then 0 makes it due. The tile thus passes from waiting
        // to ready whatever date the account came with.
        foreach (long due in (long[])[ServerClock.Now + ServerClock.DAY, 0])
        {
            Me.economyInfo.nextDailyRewardAvailableDate = due;
            tile.UpdateUI();
        }

        Stage.StepSeconds(0.1);
        Assert.True(tile.IconTransform.LocalScale.X > 1);
        tile.Active = false;

        // Checked without another step: hiding has to reset the scale at once, or the tile would
        // come back enlarged.
        Assert.Equal(1, tile.IconTransform.LocalScale.X);
    }

    [Fact]
    public void The_next_season_begins_on_the_open_page_and_the_place_in_it_is_asked_for()
    {
        const string RANK = "/api/v2/leaderboards/getRank";
        Arrive();
        WaitUntil(() => Scenes.FindFirst<BusyFlames>() == null);
        // Counted after the flames are gone, so that requests made on arrival don't pass for the
        // one the new season causes.
        int last = GameData.GetCurrentSeason()!.season, asked = Server.CountOf(RANK);
        Server.AdvanceClock(TimeSpan.FromDays(31));
        WaitUntil(() => GameData.GetCurrentSeason()!.season > last && Server.CountOf(RANK) > asked);

        int season = GameData.GetCurrentSeason()!.season;
        Assert.Equal((season, asked + 1), (GameData.battlePass!.season, Server.CountOf(RANK)));
        Assert.Contains(BattlePass.GetSeasonName(season), Eyes.Texts(Menu.Home.view.seasonView));
    }

    [Fact]
    public void At_rest_the_page_draws_nothing()
    {
        Arrive();
        WaitUntil(() => Scenes.FindFirst<BusyFlames>() == null);
        Stage.StepSeconds(3);
        // Drawing once settles what is still due; from here on each of the 400 frames must leave
        // NeedsDrawing false.
        Stage.Draw();
        for (int frame = 0; frame < 400; frame++)
        {
            if (frame == 100)
                InformationController.Instance.NoteChange();   // an answer that changes nothing
            Stage.Step();
            Assert.False(GameLoop.NeedsDrawing);
        }
    }

    /// <summary>
    /// Builds a rise by one league: from 20 below the step of the user's present league to 30 above
    /// it, by 50 points. The user's league must therefore already be the new one, and its
    /// predecessor is stored as the previous league.
    /// </summary>
    private static void StoreMatch(UserInfo user)
    {
        int before = GameData.GetLeagueStep(user.statsInfo.league) - 20;
        user.statsInfo.points = before + 50;
        PersistentData.SetObject(Variables.MATCH_RESULT_DATA, new MatchResultData
        {
            pointsEarned = 50, previousPoints = before, previousLeague = user.statsInfo.league - 1, tokenGain = { chestTokensEarned = 45, boostTokensUsed = 20 },
        });
    }

    private sealed class EmptyView : View;

    /// <summary>
    /// Gives the clans tab a page to open without bringing in any content of its own.
    /// </summary>
    private sealed class EmptyPage() : UIViewController<EmptyView>(view => new Page(view));
}
