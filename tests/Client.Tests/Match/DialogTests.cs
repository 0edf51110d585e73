/*
 * Opens the dialogs of a four-player match on a test stage and checks what a player can see in
 * them. The tests change the game's state directly, then open a dialog with Open, its controller
 * or match.Ending, and let time pass with StepSeconds. Shown, Texts and Find read the result from
 * the active objects in the scenes. Where a dialog has to follow a change while it is open, the
 * test raises the event of EventsManager itself, because setting a field executes no action.
 */
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>The dialogs of a match.</summary>
public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// The values differ from list to list, so that a wrong table shows in the result. The points
    /// are looked up by place, counted from 0.
    /// </summary>
    private static readonly PointsTables TABLES = new()
    {
        rankedPointsList = [30, 10, -4, -7], rankedPoints1V1List = [20, -20], teamRankedPointsList = [15, -15],
        gameEventPointsList = [3, 1], teamGameEventPointsList = [2],
        rankedLossMultiplierList = [0, 0.5f, 1], rankedLossMultiplier1V1List = [1, 0.25f],
    };

    private readonly TestStage stage = new();
    private readonly GameViewController match;

    /// <summary>
    /// xUnit creates a new instance for each test case, so each one starts with its own stage and
    /// match and may change them freely.
    /// </summary>
    public DialogTests() => match = HudSamples.Start(stage, players: 4);

    private Game Game => match.Game;

    private Player Local => Game.GetLocalPlayer()!;

    private GameOverViewController Results => match.gameOverViewController;

    [Fact]
    public void Players_stand_below_their_team_with_what_the_viewer_can_see_of_them()
    {
        Game.gameSettings.teamGame = true;
        // With four players, 1 - i / 2 puts players 0 and 1 into team 1 and players 2 and 3 into
        // team 0, which is why Team A has to list the later two.
        foreach ((int i, Player player) in Game.Players.Index())
            player.TeamId = 1 - i / 2;
        Open(match.infoViewController);
        // Sorting by height on the screen, highest first, checks the order that is seen and not
        // the order in the scene tree.
        Assert.Equal(["Team A", Game.Players[2].Name, Game.Players[3].Name, "Team B", Game.Players[0].Name, Game.Players[1].Name],
            Shown<Widget>().Where(widget => widget is Heading or PlayerRow).OrderByDescending(widget => TestStage.MiddleOf(widget).Y)
                .Select(widget => widget is Heading team ? team.Text : ((PlayerRow)widget).Title));

        Player enemy = Game.GetRemainingEnemies(Local)[0];
        Game.gameSettings.fogType = FogType.BASIC;
        Game.Map.Nations.ForEach(nation => nation.Owner = enemy);
        // One nation is left to the local player, so that he sees some of the enemy's land through
        // the fog.
        Game.Map.Nations[0].Owner = Local;
        List<Nation> seen = Game.Map.GetNations(enemy.NationsOwnedIds).FindAll(nation => nation.IsVisible(null));
        // The fog has to hide at least one nation and leave at least one visible. Otherwise the
        // numbers below would prove nothing about it.
        Assert.InRange(seen.Count, 1, enemy.NationsOwnedIds.Count - 1);
        Close(match.infoViewController);
        Open(match.infoViewController);
        InfoPlayerItem item = Shown<InfoPlayerItem>().Single(item => item.player == enemy);
        // Nations and troops are counted from the visible land, while the energy is expected in
        // full.
        Assert.Equal([$"{seen.Count}", $"{seen.Sum(nation => nation.Troops)}", $"{enemy.Energy}"],
            item.SceneObject.GetAllBelow<InfoNumber>().Select(number => number.SceneObject.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void The_shade_of_the_match_s_view_is_not_on_the_small_map_of_a_mission()
    {
        match.cameraController.MoveToNation(Game.Map.Nations[^1], 1, immediate: true);
        match.objectiveViewController.ShowObjective(Local, isCompleted: false, match);
        stage.StepSeconds(1);
        SKRect map = OnScreen.Find(Shown<ObjectiveMapPicture>().Single().Rect);
        using Picture shaded = stage.Draw();
        // The same moment is drawn twice, with and without the Firelight, so a difference between
        // the pictures comes from the shade.
        Scenes.FindFirst<Firelight>()!.SceneObject.Active = false;
        using Picture clear = stage.Draw();

        int left = (int)(map.Left * ScreenScaler.Scale), right = (int)(map.Right * ScreenScaler.Scale);
        // The rectangle counts upwards from the bottom and the picture's rows downwards from the
        // top. Its larger vertical value, Bottom, therefore gives the first row.
        int top = Screen.Height - (int)(map.Bottom * ScreenScaler.Scale), bottom = Screen.Height - (int)(map.Top * ScreenScaler.Scale);
        for (int x = left; x < right; x += 8)
        {
            // Every eighth pixel in both directions is compared, and a difference of up to 8 in
            // green is allowed.
            for (int y = top; y < bottom; y += 8)
                Assert.InRange(shaded[x, y].Green, clear[x, y].Green - 8, clear[x, y].Green + 8);
        }
    }

    [Fact]
    public void An_objective_that_stays_open_shows_what_is_lost_meanwhile()
    {
        Game.gameSettings.objectives = true;
        Objective mission = Game.Map.Objectives[0];
        Local.ObjectiveId = mission.Id;
        Nation wanted = Game.Map.GetContinentWithId(mission.ConquestTargets[0].ContinentId).Nations[0];
        wanted.Owner = Local;
        match.ButtonClick_Objective();
        // Counted while the wanted nation still belongs to the local player, so its mark is
        // included.
        int conquered = Shown<ConqueredMark>().Count();

        wanted.Owner = Game.Players.Find(player => player != Local);
        // Setting the owner reports nothing to the open dialog. The event makes it count again,
        // and exactly one mark has to go.
        EventsManager.Instance.OnActionExecuted.Invoke(Game, new EndTurnAction(Local.UserId, false), []);
        Assert.Equal(conquered - 1, Shown<ConqueredMark>().Count());
    }

    [Fact]
    public void What_is_conquered_while_an_objective_s_dialog_is_open_is_marked_there()
    {
        Game.gameSettings.objectives = true;
        Objective mission = Game.Map.Objectives[0];
        Local.ObjectiveId = mission.Id;
        Nation[] wanted = [.. Game.Map.GetContinentWithId(mission.ConquestTargets[0].ContinentId).Nations];
        // Another player gets the whole continent first, so that exactly one of its nations is the
        // local player's when the dialog opens.
        foreach (Nation nation in wanted)
            nation.Owner = Game.Players.Find(player => player != Local);
        wanted[0].Owner = Local;
        match.objectiveViewController.ShowObjective(Local, isCompleted: false, match);
        stage.StepSeconds(1);

        Assert.DoesNotContain(Shown<SubObjectiveItem>(), IsDone);
        Array.ForEach(wanted, nation => nation.Owner = Local);
        EventsManager.Instance.OnActionExecuted.Invoke(Game, new EndTurnAction(Local.UserId, false), []);
        Assert.Contains(Shown<SubObjectiveItem>(), IsDone);
        // The marks added by the event must have the same scale as the one that was there from the
        // opening; a different size would leave a second distinct value.
        Assert.Single(Shown<ConqueredMark>().Select(mark => mark.Transform.LocalScale).Distinct());

        static bool IsDone(SubObjectiveItem part) => part.SceneObject.GetAllBelow<SymbolImage>().Exists(mark => mark.Symbol == "Accept");
    }

    [Fact]
    public void The_list_of_players_that_stays_open_shows_the_next_round()
    {
        Open(match.infoViewController);
        Game.AttackRoundNumber = 7;
        // Just the list of ids is changed and not the owners in the map, so the number expected
        // below has to come from NationsOwnedIds.
        Local.NationsOwnedIds = [.. Game.Map.Nations.Select(nation => nation.NationId)];
        EventsManager.Instance.OnRoundStarted.Invoke(Game);
        Assert.Contains(RoundTitle.Write(Game), Texts());
        Assert.Contains($"{Game.Map.Nations.Count}", Texts());
    }

    [Fact]
    public void Whoever_has_lost_sees_in_each_round_how_much_land_the_others_hold()
    {
        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Open(Results);
        Player winner = Game.Players.Find(player => player != Local)!;
        winner.NationsOwnedIds = [.. Game.Map.Nations.Select(nation => nation.NationId)];
        // The number must not be there before the event, or finding it afterwards would not prove
        // that the round's start brought it.
        Assert.DoesNotContain($"{Game.Map.Nations.Count}", Texts());
        EventsManager.Instance.OnRoundStarted.Invoke(Game);
        Assert.Contains($"{Game.Map.Nations.Count}", Texts());
    }

    /// <summary>
    /// The way home is missing just for somebody who is still in an online match. Surrendering
    /// needs a local or online match that the player has not lost yet.
    /// </summary>
    [Theory]
    [InlineData(GameContext.LOCAL, false, true, true)]
    [InlineData(GameContext.LOCAL, true, true, false)]
    [InlineData(GameContext.TUTORIAL, false, true, false)]
    [InlineData(GameContext.REPLAY, false, true, false)]
    [InlineData(GameContext.ONLINE, false, false, true)]
    [InlineData(GameContext.ONLINE, true, true, false)]
    public void Who_still_plays_for_others_can_only_surrender(GameContext context, bool isOut, bool canLeave, bool canSurrender)
    {
        RulesHost.LocalUserId = () => 1;
        Game.PlayersTurnIndex = Game.Players.FindIndex(player => player != Local);   // the order of the round must make no difference
        if (isOut)
            Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Data.Instance.gameContext = context;
        Open(match.gameMenuViewController);
        // Find gives null for a button that is absent or inactive, so both count as not offered.
        Assert.Equal((canLeave, canSurrender), (Find(LocKey.HOME) != null, Find(LocKey.SURRENDER) != null));
        Assert.NotNull(Find(LocKey.SETTINGS));
    }

    [Theory]
    [InlineData(true, GameEventType.NONE, true)]
    [InlineData(true, GameEventType.TOURNAMENT, true)]
    [InlineData(true, GameEventType.ELIMINATION_1V1, false)]   // a cup brings no trophies
    [InlineData(false, GameEventType.NONE, false)]             // without missions, nobody can complete one
    public void Trophies_are_only_promised_for_a_mission_that_brings_them(bool hasMissions, GameEventType gameEvent, bool isPromised)
    {
        // The match is ranked in all rows, so the promise depends on the missions and the kind of
        // event alone.
        Game.gameSettings.ranked = true;
        Game.gameSettings.objectives = hasMissions;
        Game.gameSettings.gameEventType = gameEvent;
        match.objectiveViewController.ShowObjective(Local, isCompleted: false, match);
        Assert.Equal(isPromised, match.objectiveViewController.view.bonusGo.Active);
    }

    [Fact]
    public void A_mission_shows_what_is_done_of_it_and_gives_the_map_back_once()
    {
        // A target of more than one territory is needed, so that the player can hold a part of it
        // without completing it.
        Objective mission = Game.Map.Objectives.Find(objective => objective.ConquestTargets.Exists(target => target.TerritoryCount > 1))!;
        Objective.ConquestTarget part = mission.ConquestTargets.Find(target => target.TerritoryCount > 1)!;
        Game.gameSettings.objectives = true;
        Local.ObjectiveId = mission.Id;
        Game.Map.Nations.ForEach(nation => nation.Owner = Game.Players.Find(player => player != Local));
        List<Nation> wanted = Game.Map.GetContinentWithId(part.ContinentId).Nations;
        // One nation short of the target: with a TerritoryCount of 3, the player gets the nations
        // at 0 and 1, and the one at 2 completes it below.
        wanted.Take(part.TerritoryCount - 1).ToList().ForEach(nation => nation.Owner = Local);

        int closed = 0;
        match.objectiveViewController.closedEvent += () => closed++;
        match.objectiveViewController.ShowObjective(Local, isCompleted: false, match);
        stage.StepSeconds(1);
        Assert.Equal(0, CountDone());
        Assert.Equal(part.TerritoryCount - 1, Shown<ConqueredMark>().Count());
        Assert.True(match.ObjectiveInfoMode);

        wanted[part.TerritoryCount - 1].Owner = Local;
        // No event is raised here, so the items are told to look at the owners again.
        Shown<SubObjectiveItem>().ToList().ForEach(item => item.UpdateCheckMark());
        Assert.Equal(1, CountDone());

        EmberButton button = Find(LocKey.CONTINUE)!;
        stage.Click(button);
        // The second click follows before any time has passed, while the dialog may still be
        // closing. It must not raise closedEvent again.
        stage.Click(button);
        stage.StepSeconds(1);
        Assert.Equal(1, closed);
        Assert.False(match.ObjectiveInfoMode);
        Assert.Empty(Shown<ConqueredMark>());

        int CountDone() => Shown<SubObjectiveItem>().Count(item => item.SceneObject.GetBelow<SymbolImage>()!.Symbol == "Accept");
    }

    /// <summary>
    /// The six value labels use the smallest whole step whose sixfold lies above the highest value.
    /// For 11 that is 2, as 12 is enough; 12 itself needs 3, since a top label equal to the value
    /// is not beyond it, and 18 needs 4. A highest value of 0 still gets a step of 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1", "1 2 3 4 5 6")]
    [InlineData(10, 11, "1 2 3 4 5 6 7 8 9", "2 4 6 8 10 12")]
    [InlineData(14, 18, "1 2 3 4 5 6 7 8 9 10 11 12", "4 8 12 16 20 24")]
    [InlineData(19, 12, "6 12 18", "3 6 9 12 15 18")]
    [InlineData(30, 12, "3 6 9 12 15 18 21 24 27", "3 6 9 12 15 18")]
    public void The_graph_has_round_numbers_beyond_the_highest_value(int rounds, int highest, string turns, string values)
    {
        // The second line is left as it is constructed, so the scale also has to cope with a line
        // that was given no values.
        GraphScale scale = GraphScale.Of([new GraphLineInfo { values = [.. Enumerable.Repeat(highest, rounds)] }, new GraphLineInfo()]);
        Assert.Equal(turns, string.Join(' ', scale.Turns));
        Assert.Equal(values, string.Join(' ', Enumerable.Range(1, 6).Select(i => i * scale.ValueStep)));
    }

    [Fact]
    public void Statistics_are_drawn_at_every_opening_and_stay_what_they_were()
    {
        foreach (Player player in Game.Players)
            Game.playerStats[player.UserId] = new GameStats { troopsPerTurn = [5, 10, 20], incomePerTurn = [3, 3, 40] };
        // One player has a value less than the others, as the graph must also draw lines of
        // different lengths.
        Game.playerStats[2].troopsPerTurn.RemoveAt(2);
        Open(Results.statsViewController);
        // The highest value of 20 needs a step of 4, because 6 * 3 is just 18, and so the top
        // label is 24. In the same way 40 gives 42 and 50 gives 54.
        Assert.Equal("24", HighestValue());
        // Single requires exactly one tab that is off, so each of these clicks switches to the
        // other graph and back.
        stage.Click(Shown<Tab>().Single(tab => !tab.IsOn));
        Assert.Equal("42", HighestValue());
        stage.Click(Shown<Tab>().Single(tab => !tab.IsOn));
        stage.Draw().Dispose();
        // Drawing must not fill up the shorter list, because it belongs to the game's statistics
        // and not to the graph.
        Assert.Equal([5, 10], Game.playerStats[2].troopsPerTurn);

        Close(Results.statsViewController);
        Game.playerStats[1].troopsPerTurn.Add(50);
        Open(Results.statsViewController);
        Assert.Equal("54", HighestValue());

        string HighestValue() => Shown<LineGraph>().Single().SceneObject.GetAllBelow<Label>()[LineGraph.MAX_SIDE_LABELS - 1].Text;
    }

    /// <summary>
    /// The losses come out with the multipliers at index 1: -20 * 0.25 is -5 for two players, and
    /// -15 * 0.5 is -7.5 for teams, of which the fraction is dropped. Tournaments pay from their
    /// own lists, where place 1 of the single-entry team list takes its last value, 2.
    /// </summary>
    [Theory]
    [InlineData(4, false, GameEventType.NONE, 0, 30)]
    [InlineData(4, false, GameEventType.NONE, 3, -3)]    // half of -7, and never more than that
    [InlineData(5, false, GameEventType.NONE, 4, -3)]    // a place beyond the table counts as its last
    [InlineData(2, false, GameEventType.NONE, 1, -5)]
    [InlineData(4, true, GameEventType.NONE, 1, -7)]
    [InlineData(4, false, GameEventType.TOURNAMENT, 1, 1)]
    [InlineData(4, true, GameEventType.TOURNAMENT, 1, 2)]
    public void A_place_brings_what_its_kind_of_match_pays(int players, bool isTeamGame, GameEventType gameEvent, int position, int points)
    {
        var settings = new GameSettings { ranked = true, teamGame = isTeamGame, gameEventType = gameEvent };
        settings.slotInfos = [.. Enumerable.Range(1, players).Select(id => new SlotInfo { slotState = SlotState.HUMAN, userId = id, league = 1 })];
        // The points depend on the place and the settings, so a player without a map or nations is
        // enough.
        var player = new Player { game = new Game { gameSettings = settings }, Position = position };
        Assert.Equal(points, TABLES.GetPoints(player));
    }

    [Fact]
    public void Whoever_is_out_early_sees_his_defeat_and_then_how_it_ends()
    {
        Player[] others = [.. Game.Players.Where(player => player != Local)];
        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        match.Ending.PresentGameOver();
        stage.StepSeconds(1);
        Assert.Contains(Localization.Say(LocKey.GAME_OVER_DEFEAT), Texts());
        // The first of four players to fall takes the last place. The three dashes checked below
        // match the three who are still playing.
        Assert.Contains("Your place: 4/4", Texts());
        Assert.Equal(3, Texts().Count(text => text == "–"));
        Assert.Equal(ButtonKind.EMBER, Find(LocKey.SPECTATE)!.Kind);

        stage.Press(Key.ESCAPE);
        stage.StepSeconds(1);
        others[0].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        others[1].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // The game has to settle its end before the winner is reported, as the results take the
        // final places from it.
        Game.EndGameCheck();
        match.Ending.OnWon(others[2], allWinners: true, others[2].TeamId);
        stage.StepSeconds(1);
        // No dash may be left once the match is decided, and the emphasis moves from watching on
        // to going home.
        Assert.DoesNotContain("–", Texts());
        Assert.Equal(ButtonKind.EMBER, Find(LocKey.HOME)!.Kind);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_has_fallen_meanwhile_is_not_told_again_after_the_results()
    {
        Player other = Game.Players.Find(player => player != Local)!;
        Local.SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);
        Open(Results);
        other.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // The loss is reported while the results are open. Neither they nor the notice of the loss
        // may be open once the player has gone on to watch.
        match.Ending.OnLost(other, -1);
        stage.StepSeconds(1);
        stage.Click(Find(LocKey.SPECTATE)!);
        stage.StepSeconds(1);
        Assert.False(Results.IsOpen() || match.playerLostViewController.IsOpen());
    }

    [Fact]
    public void The_results_tell_who_has_lost_his_headquarters_why_the_match_is_over()
    {
        Local.SetPlayerLost(LostReason.LOST_REASON_COMMAND_CENTER);
        // The match ends by its round limit, yet the viewer has to read the reason for his own
        // loss.
        Game.SetGameFinishedByRoundLimit();
        Open(Results);
        Assert.Contains(Localization.Say(LocKey.PLAYER_LOST_CENTER_YOU), Texts());
    }

    [Fact]
    public void The_results_close_a_menu_that_was_opened_on_the_way_to_them()
    {
        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // The results are passed as the callback of the notice, so they follow when it is closed.
        match.playerLostViewController.Show(Local, match, match.Ending.PresentGameOver);
        stage.StepSeconds(1);
        stage.Click(Find(LocKey.OK)!);
        // No time passes between the click on OK and Escape, so the menu comes up while the
        // results are still on their way. The results have to win.
        stage.Press(Key.ESCAPE);
        stage.StepSeconds(1);
        Assert.Equal((false, true), (match.gameMenuViewController.IsOpen(), Results.IsOpen()));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_team_celebrates_once_before_it_sees_the_results()
    {
        Game.gameSettings.teamGame = true;
        Player[] winners = [Local, Game.Players.Find(player => player != Local)!];
        foreach (Player player in Game.Players)
            player.TeamId = winners.Contains(player) ? 0 : 1;
        foreach (Player player in Game.Players.Except(winners))
            player.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Game.EndGameCheck();
        // Both members of the team are reported as winners one after the other, as this must not
        // lead to a second celebration.
        foreach (Player player in winners)
            match.Ending.OnWon(player, allWinners: false, teamIdOfWinners: 0);
        stage.StepSeconds(2);
        Assert.Equal((true, false), (match.endAnimationViewController.IsOpen(), Results.IsOpen()));

        // Eight seconds after the report the celebration has to be over and replaced by the
        // results.
        stage.StepSeconds(6);
        Assert.Equal((false, true), (match.endAnimationViewController.IsOpen(), Results.IsOpen()));
        Assert.Contains(Localization.Say(LocKey.GAME_OVER_VICTORY), Texts());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Nobody_celebrates_a_draw()
    {
        Game.gameSettings.teamGame = true;
        foreach ((int i, Player player) in Game.Players.Index())
        {
            // Teams alternate and each player keeps two nations, so both teams hold four and the
            // round limit finds no winner.
            player.TeamId = i % 2;
            player.NationsOwnedIds = [.. player.NationsOwnedIds.Take(2)];
        }

        Game.SetGameFinishedByRoundLimit();
        // In a draw each player is reported as a winner, so being reported alone must not start
        // the celebration.
        foreach (Player player in Game.Players)
            match.Ending.OnWon(player, allWinners: true, Game.Players[0].TeamId);
        stage.StepSeconds(1);
        Assert.Equal((false, true), (match.endAnimationViewController.IsOpen(), Results.IsOpen()));
        Assert.Contains(Localization.Say(LocKey.GAME_OVER_DRAW), Texts());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Somebody_elses_completed_mission_is_shown_before_the_results()
    {
        Game.gameSettings.objectives = true;
        Player winner = Game.Players.Find(player => player != Local)!;
        winner.ObjectiveId = Game.Map.Objectives[0].Id;
        // Owning the whole map fulfils the winner's mission, whichever targets it has.
        foreach (Nation nation in Game.Map.Nations)
            nation.Owner = winner;
        Game.EndGameCheck();
        foreach (Player player in Game.Players)
        {
            if (player == winner)
                match.Ending.OnWon(player, allWinners: false, winner.TeamId);
            else
                match.Ending.OnLost(player, winner.TeamId);
        }

        stage.StepSeconds(1);
        // The mission comes first, and the results wait until the player goes on from it.
        Assert.Equal((true, false), (match.objectiveViewController.IsOpen(), Results.IsOpen()));
        stage.Click(Find(LocKey.CONTINUE)!);
        stage.StepSeconds(1);
        Assert.Equal((false, true), (match.objectiveViewController.IsOpen(), Results.IsOpen()));
        Assert.Contains(Localization.Say(LocKey.GAME_OVER_DEFEAT), Texts());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Only_this_matchs_own_result_can_be_the_win_of_the_day()
    {
        Game.gameSettings.ranked = true;
        RulesHost.LocalUserId = () => 1;
        Results.pointsTables = TABLES;
        foreach (Player player in Game.Players.Where(player => player != Local))
            player.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Local.SetPlayerWon(finishedObjective: true);
        Game.Finished = true;
        Open(Results);
        Assert.Contains("+15", Texts());
        // The match has no result of its own yet, so the win of the day must not be claimed
        // although the local player has won.
        Assert.DoesNotContain(Texts(), IsWinOfDay);

        match.MatchResult = new MatchResultData { winOfDay = true };
        Close(Results);
        // Opened anew, so that the dialog is filled with the MatchResult set meanwhile.
        Open(Results);
        Assert.Contains(Texts(), IsWinOfDay);

        static bool IsWinOfDay(string text) => text.Contains(Localization.Say(LocKey.WIN_OF_DAY));
    }

    public void Dispose() => stage.Dispose();

    private IEnumerable<string> Texts() => Shown<Label>().Select(label => label.Text);

    /// <summary>
    /// Searches all scenes, as dialogs need not lie in the active one, and skips objects that are
    /// hidden themselves or through a parent. The query runs anew at each enumeration, so it shows
    /// the state at that moment.
    /// </summary>
    private static IEnumerable<T> Shown<T>() where T : Component =>
        Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<T>()).Where(item => item.SceneObject.ActiveInHierarchy);

    /// <summary>
    /// Compares with the text in the selected language and returns null when no visible button
    /// bears it, which some tests rely on.
    /// </summary>
    private static EmberButton? Find(LocKey text) => Shown<EmberButton>().FirstOrDefault(button => button.Text == Localization.Say(text));

    /// <summary>
    /// The second that passes lets the dialog finish opening before a test reads or clicks
    /// anything.
    /// </summary>
    private void Open(UIModalViewController dialog)
    {
        match.Present(dialog);
        stage.StepSeconds(1);
    }

    private void Close(UIModalViewController dialog)
    {
        dialog.Close(null);
        stage.StepSeconds(1);
    }
}
