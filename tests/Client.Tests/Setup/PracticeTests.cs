/*
 * Taps through practice matches on a simulated stage, from the home page over rules and seats into
 * the match, and checks what survives a restart. StartProgram builds stage, hand and start scene,
 * and a test that calls it again plays a program that was closed and reopened, with the earlier
 * files if it passes their folder. Rules and Seats look into the scenes afresh at each use, so
 * they follow such a restart. Dispose closes each test by comparing the logged errors with the
 * number expected.
 */
using EmberAndOath.Tools.Match;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>Practice matches, from the first page of the menu to the match and back. The tests only tap, as a player does.</summary>
public sealed class PracticeTests : IDisposable
{
    private TestStage stage = null!;
    private MatchHand hand = null!;
    /// <summary>
    /// Stays 0 unless a test provokes an error. Dispose compares exactly, so an expected error that
    /// fails to appear is a failure too.
    /// </summary>
    private int expectedErrors;

    public PracticeTests() => StartProgram();

    private static CreateMatchView Rules => Scenes.FindFirst<CreateMatchView>()!;

    private static List<OfflineMatchSlotItem> Seats => Scenes.FindFirst<OfflineLobbyView>()!.seatPool.GetActiveItems();

    [Fact]
    public void Three_taps_lead_a_newcomer_into_a_match()
    {
        // EnterMatch adds the tap on PLAY, which makes three. The names, colours and map below are
        // therefore what a player gets without choosing anything.
        EnterMatch(LocKey.CREATE, LocKey.START);
        Assert.Equal([("Local", ColorType.BLUE), ("Bellond", ColorType.RED), ("Grimsaw", ColorType.GREEN), ("Wendmore", ColorType.MAGENTA)],
            hand.Game.gameSettings.slotInfos.Where(slot => slot.IsTaken).Select(slot => (slot.alias, slot.colorType)));
        Assert.Equal(MapType.CLASSIC_WORLD, hand.Game.gameSettings.mapType);
    }

    [Theory]
    [InlineData((int)ColorType.UNSUPPORTED)]
    [InlineData(9999)]
    public void A_colour_that_only_a_newer_version_knows_gives_way_to_the_usual_one(int stored)
    {
        PersistentData.SetInt(Variables.PRACTICE_COLOR, stored);
        Assert.Equal(ColorType.BLUE, InformationController.GetPracticeColor());
    }

    [Fact]
    public void Impatient_clicks_lead_one_step_each()
    {
        ClickTwice(LocKey.PLAY);
        ClickTwice(LocKey.CREATE);
        // A second click that got through would have pushed a third page.
        Assert.Equal(2, Scenes.FindFirst<PlayViewController>()!.navigationController.StackSize);   // the rules and the lobby
        ClickTwice(LocKey.START);
        WaitForMatch();
        GameViewController match = hand.Match;
        // Leaves time for a second start to replace the match, which the comparison of the two
        // controllers would reveal.
        stage.StepSeconds(3);
        Assert.Same(match, Scenes.FindFirst<GameViewController>());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    [InlineData(true, 3)]
    public void A_match_is_played_to_its_end_and_leads_back_to_the_first_page(bool hasAllRules, int map)
    {
        Tap(LocKey.PLAY);
        // The second round button moves on by one map, so 3 means three taps from the first.
        for (; map > 0; map--)
            Tap(Rules.map.SceneObject.GetAllBelow<RoundButton>()[1]);
        Choose(Rules.difficulty, 0);
        if (hasAllRules)
            AddAllRules();
        Tap(LocKey.CREATE);
        Tap(LocKey.START);
        WaitForMatch();
        // WaitForTurn returns false once no further turn comes, which ends the loop; the result
        // page may still need time to open.
        while (hand.WaitForTurn())
            hand.PlayTurn();

        stage.StepUntil(() => Scenes.FindFirst<GameOverViewController>()!.IsOpen(), 600);
        Tap(LocKey.HOME);
        WaitForHome();
        Tap(LocKey.PLAY);
        Assert.False(AlertViewController.Instance.IsOpen());   // no stored match to continue
    }

    [Fact]
    public void A_match_goes_on_from_its_round_after_the_program_was_killed()
    {
        EnterMatch(LocKey.CREATE, LocKey.START);
        // The second pass kills a match that was itself resumed, so saving has to work after a
        // restart as well.
        for (int round = 1; round <= 2; round++)
        {
            Assert.True(hand.WaitForTurn());
            string before = hand.Match.GameJsonAtBeginningOfTurn;
            hand.PlayTurn();

            StartProgram(Folders.Persistent);   // during the playback of the round
            EnterMatch(LocKey.YES);
            // The turn just played is lost with the program: the match resumes as it stood when
            // the turn began, and the turn is played again.
            Assert.Equal(before, hand.Game.Write());
            Assert.True(hand.WaitForTurn());
            hand.PlayTurn();
        }
    }

    /// <summary>
    /// The first text breaks off and cannot be parsed. The second is sound JSON but contains nation
    /// 99, so it fails later. Both must end the same way.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"gameSettings":{"mapType":"CLASSIC_WORLD"},"map":{"nations":[{"nationId":99}]}}""")]
    public void A_saved_match_that_cannot_go_on_leads_into_a_new_one(string saved)
    {
        PersistentData.SetString(Variables.OFFLINE_SAVEGAME_KEY, saved);
        Tap(LocKey.PLAY);
        Tap(LocKey.YES);
        Tap(LocKey.OK);
        Assert.False(PersistentData.HasKey(Variables.OFFLINE_SAVEGAME_KEY));   // or the game would ask for it again and again
        Tap(LocKey.CREATE);
        Tap(LocKey.START);
        WaitForMatch();
        expectedErrors = 1;
    }

    [Theory]
    [InlineData("players", "[]")]
    [InlineData("players[0].objectiveId", "999")]
    [InlineData("players[0].nationsOwnedIds", "[999]")]
    [InlineData("gameSettings.initialTerritories", "-5")]
    [InlineData("roundEndTurnTarget", "9")]
    public void A_saved_match_that_makes_no_sense_is_refused(string member, string value)
    {
        EnterMatch(LocKey.CREATE, LocKey.START);
        JObject saved = JObject.Parse(hand.Match.GameJsonAtBeginningOfTurn);
        // Each case spoils a single member of a real save, so a refusal can be due to that member
        // alone. The value is parsed first, so "999" goes in as a number, not as text.
        saved.SelectToken(member)!.Replace(JToken.Parse(value));

        StartProgram();
        PersistentData.SetString(Variables.OFFLINE_SAVEGAME_KEY, saved.ToString());
        Tap(LocKey.PLAY);
        Tap(LocKey.YES);
        Tap(LocKey.OK);
        // Reaching this button shows that the player has come to the rules of a new match and is
        // not stuck with the save.
        Tap(LocKey.CREATE);
        expectedErrors = 1;
    }

    [Theory]
    [InlineData(Variables.GAME_OPTIONS_INITIAL_TERRITORIES, -5)]
    [InlineData(Variables.GAME_OPTIONS_DIFFICULTY, 40)]
    [InlineData(Variables.GAME_OPTIONS_MAP, 77)]
    public void Stored_rules_that_make_no_sense_give_way_to_the_usual_ones(string key, int value)
    {
        PersistentData.SetInt(key, value);
        // The tap on OK doubles as a check: Find throws if no message about the stored rules is on
        // the screen.
        EnterMatch(LocKey.OK, LocKey.CREATE, LocKey.START);
    }

    [Fact]
    public void Rules_and_seats_are_kept_for_the_next_match()
    {
        Tap(LocKey.PLAY);
        Tap(Rules.map.SceneObject.GetAllBelow<RoundButton>()[1]);
        Tap(Rules.gameName);
        stage.Type("<Z>");
        Tap(Rules.fog);
        Tap(Rules.luck);
        // Index 3 of the energy list stands for 30, and index 0 of the troops for 2, as the
        // assertion below expects.
        Choose(Rules.initialEnergy, 3);
        Choose(Rules.minTroops, 0);
        Tap(LocKey.CREATE);
        // Seats 0 to 3 are taken at first. Clearing seat 2 and filling seat 4 leaves a gap that
        // the next match must keep as well.
        Tap(Seats[2].SceneObject.GetAllBelow<RoundButton>().Single());   // removes the computer player
        Tap(Seats[4].SceneObject.GetAllBelow<EmberButton>().Single());
        Tap(LocKey.START);
        WaitForMatch();
        GameSettings chosen = hand.Game.gameSettings;
        Assert.Contains("Z", chosen.gameName);
        Assert.DoesNotContain("<", chosen.gameName);   // labels would read it as the beginning of a tag
        Assert.Equal((MapType.EUROPEAN_THEATER, FogType.BASIC, 0, 30, 2), (chosen.mapType, chosen.fogType, chosen.luckModifier, chosen.initialEnergy, chosen.minReinforcementCount));
        Assert.Equal(
            [SlotState.HUMAN, SlotState.CPU, SlotState.OPEN, SlotState.CPU, SlotState.CPU, SlotState.OPEN],
            chosen.slotInfos.Select(slot => slot.slotState));

        StartProgram(Folders.Persistent);
        Tap(LocKey.PLAY);
        // Declines to continue the stored match, so that the page with the kept rules opens.
        Tap(LocKey.NO);
        Tap(LocKey.CREATE);
        GameSettings next = Scenes.FindFirst<OfflineLobbyViewController>()!.GameSettings;
        Assert.Equal(WithoutLooks(chosen), WithoutLooks(next));
    }

    [Fact]
    public void A_match_without_a_name_gets_the_usual_one_in_the_language_of_the_day()
    {
        foreach (Language language in (Language[])[Language.EN, Language.DE])
        {
            // The files stay the same across the restart, so in the second pass the English name
            // must not come back from the stored rules.
            Localization.SelectedLanguage = language;
            StartProgram(Folders.Persistent);
            Tap(LocKey.PLAY);
            Assert.Equal(Localization.LocalizeKey(LocKey.CUSTOM_GAME), Rules.gameName.Text);
            Rules.gameName.Text = "";
            Tap(LocKey.CREATE);
            Assert.Equal(Localization.LocalizeKey(LocKey.CUSTOM_GAME), Scenes.FindFirst<OfflineLobbyViewController>()!.GameSettings.gameName);
        }
    }

    [Fact]
    public void Every_map_can_be_played_by_all_rules_at_once()
    {
        Tap(LocKey.PLAY);
        // Once is enough, because going back from the lobby keeps the rules and changes just the
        // map.
        AddAllRules();
        foreach (MapType map in MapView.mapTypes)
        {
            Assert.Equal(map, Rules.map.CurrentMapType);
            Tap(LocKey.CREATE);
            foreach (OfflineMatchSlotItem seat in Seats.Where(seat => seat.SlotData.slotInfo.slotState == SlotState.OPEN))
                Tap(seat.SceneObject.GetAllBelow<EmberButton>().Single());
            GameSettings settings = Scenes.FindFirst<OfflineLobbyViewController>()!.GameSettings;
            // Computer players play the match outside the scenes, with the settings taken from the
            // lobby. More than 3 rounds show that the rules do not end it at once.
            MatchResult result = new MatchRun(new MatchSetup(BuiltInMaps.Read(map), settings, new Dictionary<long, AIDifficulty>()), new ComputerPlanner(), check: false).Play();
            Assert.True(result.Rounds > 3, $"{map} ended after {result.Rounds} rounds");
            // Leads back from the lobby to the rules, where the next map is chosen. The loop
            // relies on the button following the order of mapTypes.
            stage.Press(Key.ESCAPE);
            stage.StepSeconds(1);
            Tap(Rules.map.SceneObject.GetAllBelow<RoundButton>()[1]);
        }
    }

    public void Dispose()
    {
        Assert.Equal(expectedErrors, stage.Errors.Count);
        stage.Dispose();
    }

    /// <param name="files">The folder with the files of an earlier run.</param>
    private void StartProgram(string? files = null)
    {
        stage = new TestStage();
        hand = new MatchHand(stage);
        // Set after the TestStage is built, so that an earlier folder wins over the stage's own.
        // Callers pass Folders.Persistent, which is read before this method runs.
        Folders.Persistent = files ?? Folders.Persistent;
        // The fixed seed makes chance fall the same way in each run, so a failure can be repeated.
        RulesHost.Random = new Random(1);
        GameScenes.DefineAll();
        Data.SetData(new Data { mockGame = true });   // skips the intro and the search for a server
        StartScene.Build(Scenes.Active);
        stage.Step();
        Scenes.FindFirst<StartController>()!.LoadPractice();
        WaitForHome();
    }

    private void AddAllRules()
    {
        // Tiles that are already on are left out, since a tap would switch them off.
        foreach (RuleTile rule in Rules.SceneObject.GetAllBelow<RuleTile>().Where(rule => rule != Rules.selectCards && !rule.IsOn))
            Tap(rule);
    }

    private void Choose(DropDown field, int choice)
    {
        Tap(field);
        // HOME goes to the first entry whatever was selected before, so choice counts from 0: 3
        // presses DOWN three times and takes the fourth entry.
        stage.Press(Key.HOME);
        for (; choice > 0; choice--)
            stage.Press(Key.DOWN);
        stage.Press(Key.ENTER);
    }

    /// <summary>
    /// Overwrites the colours in the settings it is given, so call it when they are no longer
    /// needed.
    /// </summary>
    private static string WithoutLooks(GameSettings settings)
    {
        foreach (SlotInfo slot in settings.slotInfos)
            slot.colorType = ColorType.NEUTRAL;   // the colours depend on the order in which the seats were taken
        return RulesJson.Write(settings);
    }

    private void WaitForHome()
    {
        stage.StepUntil(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
        stage.StepSeconds(2);
    }

    /// <param name="way">The buttons to tap, one after the other, from the first page on.</param>
    private void EnterMatch(params LocKey[] way)
    {
        Tap(LocKey.PLAY);
        Array.ForEach(way, Tap);
        WaitForMatch();
    }

    /// <summary>
    /// The pattern also fails for a missing controller or game, so the wait simply goes on until
    /// both exist and the match has started.
    /// </summary>
    private void WaitForMatch() => stage.StepUntil(() => Scenes.FindFirst<GameViewController>()?.Game is { Started: true });

    private void ClickTwice(LocKey text)
    {
        // Looked up once, so the second click hits the same button even if the first has already
        // led to another page.
        EmberButton button = Find(text);
        stage.Click(button);
        stage.Click(button);
        stage.StepSeconds(1);
    }

    private void Tap(LocKey text) => Tap(Find(text));

    /// <summary>
    /// Single demands that exactly one button in all scenes bears the text in the selected
    /// language. A missing or doubled button throws, so each tap also checks the page.
    /// </summary>
    private static EmberButton Find(LocKey text) =>
        Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<EmberButton>()).Single(button => button.Text == Localization.LocalizeKey(text));

    private void Tap(Control control)
    {
        stage.Press(control);
        // Gives the page a second to change before the next button is searched for.
        stage.StepSeconds(1);
    }
}
