/*
 * Plays actions through their view controllers on a test stage and compares what is seen with what
 * the rules do to the match. Most tests let CardShow plan an action on the CardTable, start it
 * with Begin and step the stage until the view has executed its action or finished. Parameters
 * replaces the card-throwing callbacks with ones that write to a shared list, so tests can read
 * which cards were thrown and in which order. Other tests cut a show short, cancel it or watch it
 * through fog.
 */
using static EmberAndOath.Client.CardTable;

namespace EmberAndOath.Client.Tests;

/// <summary>What players see of a card that is played, planned or no longer possible, and when its action is applied.</summary>
public sealed class CardPlaybackTests : IDisposable
{
    /// <summary>
    /// Seconds per step where a test has to look at what is on the stage between steps; 70 such
    /// steps make 3.5 seconds.
    /// </summary>
    private const double FRAME = 0.05;

    private readonly TestStage stage = new();
    /// <summary>
    /// What the callbacks from Parameters reported, in order: "right" or "left" for a played card,
    /// "canceled" and "planned". Views of the same test share it.
    /// </summary>
    private readonly List<string> thrown = [];
    private readonly GameViewController match;
    private readonly CardTable table;

    public CardPlaybackTests()
    {
        match = CardSamples.Enter(stage);
        table = new CardTable(Game);
    }

    public static TheoryData<string> Shows => [.. CardShow.ALL.Select(show => show.Name)];

    private Game Game => match.Game;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The controller's class name must be the action's class name plus "ViewController", so a
    /// renamed or new action fails here until its controller matches.
    /// </summary>
    [Fact]
    public void Every_action_has_a_controller_of_its_own_and_every_card_a_show()
    {
        foreach (PlayerActionType type in Enum.GetValues<PlayerActionType>())
        {
            var action = (PlayerAction)Activator.CreateInstance(ActionFactory.GetActionClass(type)!)!;
            Assert.Equal($"{action.GetType().Name}ViewController", ActionViewFactory.CreateAction(action).GetType().Name);
        }

        // Enum names come in the order of their values, so the slice leaves out the two lowest,
        // for which no show is asked.
        Assert.Empty(Enum.GetNames<CardType>()[2..].Except(CardShow.ALL.Select(show => show.Name)));
    }

    /// <summary>
    /// The sound still loops after 2 seconds of flight and has stopped looping after 3.
    /// </summary>
    [Fact]
    public void A_bomber_is_heard_for_as_long_as_it_flies()
    {
        var plane = new Aircraft { Picture = "Bomber" };
        var engine = new SoundPlayer();
        stage.Root.AddChild(new SceneObject("Plane", plane));
        plane.Hum(engine);

        stage.StepSeconds(2);
        Assert.True(engine.Loop);
        stage.StepSeconds(1);
        Assert.False(engine.Loop);
    }

    [Theory]
    [MemberData(nameof(Shows))]
    public void A_show_does_what_the_rules_do_and_leaves_the_map_as_the_match_is(string name)
    {
        PlayerAction action = Plan(name);
        Assert.True(action.IsValid(Game));
        // The twin is read from the written match after planning, so both start from the same
        // state. The action is copied the same way and keeps the values it was planned with; the
        // twin runs the bare rules, the match the whole show, and both must end as the same text.
        Game twin = Game.Read(Game.Write(), match.mapViewController.MapData, Game.GameContext);
        RulesJson.Read<PlayerAction>(RulesJson.Write(action)).Execute(twin);

        Play(action);
        stage.StepSeconds(3);
        Assert.Equal(twin.Write(), Game.Write());
        // Equal matches are not enough: each territory must also show as many chips as it has
        // troops, no mark, and exactly the event icons that the rules find for it.
        Assert.All(match.mapViewController.NationViewControllers, view =>
        {
            Assert.Equal(view!.Nation!.Troops, view.TerritoryView.newStyleNormalChipGo.Count);
            Assert.Equal(TerritoryMarkType.NONE, view.Mark);
            Assert.Equal(TerritoryEvents.Find(Game, view.Nation, null).Count, view.SceneObject.GetAllBelow<NationEventIcon>().Count);
        });
        // Props, card panels and troop numbers belong to the show and must be gone, and any veil
        // must have become fully transparent.
        Assert.DoesNotContain(All<Component>(), left => left is Prop or CardPanel or TroopChange);
        Assert.All(All<Veil>(), veil => Assert.Equal(0, veil.Color.Alpha));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Both times are seconds after Run. The action may come up to 0.1 late and the end up to 0.3,
    /// so AIR_TRANSPORT may finish between 2.7 and 3.05. Zero means that the rules are applied at
    /// once while the show goes on.
    /// </summary>
    [Theory]
    [InlineData("AIR_RAID", 0, 2.7)]
    [InlineData("FLAK_TOWER", 0, 6.3)]
    [InlineData("NUCLEAR_BOMB", 0, 5.7)]
    [InlineData("CHEMICAL_WARFARE", 0, 3.8)]
    [InlineData("KAMIKAZE", 0, 1.7)]
    [InlineData("Bombardment", 0, 4.9)]
    [InlineData("RocketShot", 0, 3.3)]
    [InlineData("AIR_TRANSPORT", 0, 2.75)]
    [InlineData("BUNKER", 1.5, 1.5)]
    [InlineData("INSURGENCE", 1.5, 2.5)]
    [InlineData("KILL_THE_GENERAL", 1.5, 2.5)]
    [InlineData("MEDIC", 0, 2.2)]
    [InlineData("BLITZKRIEG", 2, 2.2)]
    [InlineData("FORCED_ALIANCE", 0, 2)]
    [InlineData("STEAL_CARD", 0, 3.2)]
    [InlineData("TRANSFER_TERRITORY", 0.5, 2.5)]
    [InlineData("SKELETON_ARMY", 0.25, 5.25)]
    public void Each_card_takes_effect_at_its_own_moment(string name, double applied, double finished)
    {
        ActionViewController view = Begin(Plan(name));
        double start = GameTime.Now;
        stage.StepUntil(() => view.ActionExecuted);
        Assert.InRange(GameTime.Now - start, applied - 0.01, applied + 0.1);
        stage.StepUntil(() => view.Finished);
        Assert.InRange(GameTime.Now - start, finished - 0.05, finished + 0.3);
    }

    [Theory]
    [InlineData("AIR_RAID", false)]
    [InlineData("NUCLEAR_BOMB", false)]
    [InlineData("PARATROOPERS", false)]
    [InlineData("KAMIKAZE", false)]
    [InlineData("AIR_TRANSPORT", false)]
    [InlineData("COMMS_HACK", false)]
    [InlineData("SKELETON_ARMY", false)]
    [InlineData("MINEFIELD", false)]
    [InlineData("REINFORCEMENTS", false)]
    [InlineData("TRANSFER_TERRITORY", false)]
    [InlineData("Bombardment", false)]
    [InlineData("RocketShot", true)]
    [InlineData("SABOTAGE", true)]
    [InlineData("POWERPLANT", true)]
    public void The_fog_hides_what_is_played_on_land(string name, bool isShown)
    {
        PlayerAction action = Plan(name);
        WatchFromAfar();
        ActionViewController canceled = match.CreateActionView(action);
        canceled.RunCanceled(Parameters());
        ActionViewController view = Begin(action);

        // No step is made after Run, so a hidden action must be executed and finished immediately,
        // while a shown one still has its animation ahead.
        Assert.Equal(!isShown, view.Finished && view.ActionExecuted);
        // RocketShot is visible but no card action, so its canceled view ends at once and throws
        // nothing. SABOTAGE and POWERPLANT throw two cards each, one canceled and one played.
        Assert.Equal(isShown && action is CardAction, !canceled.Finished);
        Assert.Equal(isShown && action is CardAction ? 2 : 0, thrown.Count);
    }

    /// <summary>
    /// Runs a preview and a canceled view of the same action one after the other; the written match
    /// must stay the same to the letter.
    /// </summary>
    [Theory]
    [MemberData(nameof(Shows))]
    public void Neither_a_plan_nor_a_card_that_fails_changes_the_match(string name)
    {
        PlayerAction action = Plan(name);
        string before = Game.Write();
        match.CreateActionView(action).Preview(Parameters());
        ActionViewController view = match.CreateActionView(action);
        view.RunCanceled(Parameters());
        stage.Step(70, FRAME);

        Assert.True(view.Finished);
        Assert.Equal(before, Game.Write());
        // A card reports its preview and then its failure, a gifted territory only the failure,
        // and the other actions neither.
        Assert.Equal(action is CardAction ? ["planned", "canceled"] : action is GiftNationAction ? ["canceled"] : [], thrown);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Other_teams_see_that_mines_are_laid_but_not_where()
    {
        ActionViewController view = Begin(new MinefieldAction(BEN, SPAIN, table.Deal(BEN, CardType.MINEFIELD)));
        // Looks again before each step, since something shown for a single frame would already
        // betray the place.
        for (; !view.Finished; stage.Step(1, FRAME))
            Assert.DoesNotContain(All<Component>(), shown => shown is Prop or Veil or TerritoryMark);

        Assert.Equal(["right"], thrown);
        Assert.True(Game.Map.GetNationWithId(SPAIN).HasMinefield);
    }

    /// <summary>
    /// One defender against an air raid still gives −4, because the roll is shown and not the
    /// number of fallen. Reinforcements show the full 6 and in red the 3 that sabotage at 0.5 takes
    /// away.
    /// </summary>
    [Theory]
    [InlineData("AIR_RAID", 1, "−4")]
    [InlineData("KAMIKAZE", 1, "−6")]
    [InlineData("RocketShot", 1, "−1")]
    [InlineData("RaidOnBunker", 9, "0")]
    [InlineData("REINFORCEMENTS", 9, "+6 <color=red>−3</color>")]
    public void The_number_is_what_was_rolled_or_who_fell(string name, int defenders, string number)
    {
        table.Give(RUSSIA, BEN, defenders);
        Game.GetPlayerWithId(ANNA)!.Sabotaged = 0.5f;
        Begin(Plan(name));
        stage.StepUntil(() => All<TroopChange>().Count > 0);
        Assert.Equal(number, All<TroopChange>().Single().SceneObject.GetBelow<Label>()!.Text);
    }

    /// <summary>
    /// Six shells lie ready and three are left at the end, so three targets cost one shell each.
    /// </summary>
    [Fact]
    public void A_gun_shows_its_shells_and_fires_one_at_each_target()
    {
        ActionViewController view = Begin(Plan("Bombardment"));
        Assert.Equal(6, All<ArtilleryAmmoItem>().Count);
        stage.StepUntil(() => view.Finished);
        Assert.Equal(3, All<ArtilleryAmmoItem>().Count);
    }

    [Fact]
    public void Sabotage_blows_up_eleven_territories_at_most()
    {
        // Twenty territories go to Ben, well above the limit of eleven that is checked.
        Game.Map.Nations[10..30].ForEach(nation => table.Give(nation.NationId, BEN, 1));
        ActionViewController view = Begin(Plan("SABOTAGE"));
        var explosions = new HashSet<Explosion>();
        // Explosions are gathered at each step into a set, so one that lasts several steps counts
        // once and one that has vanished is still counted.
        for (; !view.Finished; stage.Step(1, FRAME))
            explosions.UnionWith(All<Explosion>());
        Assert.Equal(11, explosions.Count);
    }

    [Fact]
    public void A_nuclear_strike_tells_of_a_broken_continent_for_each_territory_of_it_that_was_hit()
    {
        Nation russia = Game.Map.GetNationWithId(RUSSIA);
        // Ben must hold the whole continent first, as only an owned continent can be lost.
        russia.Continent.Nations.ForEach(nation => table.Give(nation.NationId, BEN, 2));
        var news = new List<(long, long)>();
        EventsManager.Instance.OnContinentLost += (_, continent, owner, attacker) => news.Add((owner.UserId, attacker!.UserId));
        Play(Plan("NUCLEAR_BOMB"));
        // One report is due for Russia itself and one for each neighbour in the same continent, so
        // neighbours beyond its border add none.
        Assert.Equal(Enumerable.Repeat((BEN, ANNA), 1 + russia.ConnectingNations.Count(other => other.Continent == russia.Continent)), news);
    }

    /// <summary>
    /// Ben holds the continent except for the empty Germany. Anna's card sends his troops from
    /// Russia into it, and the event must name Ben, who owns the troops, not Anna, who played the
    /// card.
    /// </summary>
    [Fact]
    public void A_continent_won_by_false_orders_is_won_by_who_followed_them()
    {
        Game.Map.GetNationWithId(RUSSIA).Continent.Nations.ForEach(nation => table.Give(nation.NationId, BEN, 30));
        table.Give(GERMANY, null, 0);
        long conqueror = 0;
        EventsManager.Instance.OnContinentConquered += (_, _, player) => conqueror = player.UserId;
        Play(new CommsHackAction(ANNA, RUSSIA, GERMANY, table.Deal(ANNA, CardType.COMMS_HACK)));
        Assert.Equal(BEN, conqueror);
    }

    /// <summary>
    /// The seconds pick a moment in the middle of each show; for FLAK_TOWER it is one at which the
    /// banner is up.
    /// </summary>
    [Theory]
    [InlineData("FLAK_TOWER", 4)]
    [InlineData("STEAL_CARD", 1)]
    [InlineData("SKELETON_ARMY", 2)]
    [InlineData("AIR_TRANSPORT", 1.4)]
    public void A_show_that_is_cut_short_leaves_nothing_standing(string name, double seconds)
    {
        ActionViewController view = Begin(Plan(name));
        stage.StepSeconds(seconds);
        Assert.Equal(name == "FLAK_TOWER", match.turnEventViewController.banner.SceneObject.ActiveInHierarchy);
        // Destroying the view without letting it finish must remove the things it placed outside
        // itself, down to the scale of the troop labels.
        view.SceneObject.Destroy();
        stage.StepSeconds(2);

        Assert.False(match.turnEventViewController.banner.SceneObject.ActiveInHierarchy);
        Assert.DoesNotContain(All<Component>(), left => left is Prop or CardPanel or Sky or TerritoryMark);
        Assert.All(All<TerritoryView>(), territory => Assert.Equal(1, territory.troopLabelAnimController.Transform.LocalScale.X));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_plans_an_alliance_with_the_player_he_attacks_is_warned()
    {
        // The attack has to be in the plan before the alliance is played, since the warning
        // depends on it.
        match.PlayAction(new AttackOrTransferAction(Game, ANNA, GERMANY, RUSSIA, 3));
        match.PlayAction(Plan("FORCED_ALIANCE"));
        stage.StepSeconds(1.5);
        Assert.Contains(All<Label>(), label => label.Text == Localization.Say(LocKey.WARN_FORCED_ALLIANCE));
    }

    /// <summary>
    /// Searches the roots of all scenes, not only the stage's own.
    /// </summary>
    private static List<T> All<T>() where T : class => [.. Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<T>())];

    /// <summary>
    /// Planning rearranges territories on the table, so the map views are refreshed before the show
    /// starts from them.
    /// </summary>
    private PlayerAction Plan(string name)
    {
        PlayerAction action = CardShow.Named(name).Plan(table);
        match.mapViewController.UpdateAll();
        return action;
    }

    // The last player becomes the local one, and only owns one territory in Australia.
    private void WatchFromAfar()
    {
        const int AUSTRALIA = 8;
        Player viewer = Game.GetPlayerWithId(Game.Players.Max(player => player.UserId))!;
        // Loops over a copy, because Give takes the territories out of the list it came from.
        foreach (int territory in viewer.NationsOwnedIds.ToArray())
            table.Give(territory, null, 1);
        table.Give(AUSTRALIA, viewer.UserId, 1);
        Game.GetPlayerWithId(ANNA)!.isAiControlled = true;
        viewer.isAiControlled = false;
        Game.gameSettings.fogType = FogType.BASIC;
    }

    private ActionViewController.RunParameters Parameters()
    {
        ActionViewController.RunParameters parameters = match.CreateRunParameters();
        parameters.throwCard = (_, _, isRight) => thrown.Add(isRight ? "right" : "left");
        parameters.throwCardCanceled = (_, _) => thrown.Add("canceled");
        parameters.cardAddedToActions = () => thrown.Add("planned");
        return parameters;
    }

    /// <summary>
    /// Starts the view without stepping the stage, so a caller can still check what happens at
    /// once.
    /// </summary>
    private ActionViewController Begin(PlayerAction action)
    {
        ActionViewController view = match.CreateActionView(action);
        view.Run(Parameters());
        return view;
    }

    /// <summary>
    /// Runs the show to its end and removes the view, as nothing else here does so.
    /// </summary>
    private void Play(PlayerAction action)
    {
        ActionViewController view = Begin(action);
        stage.StepUntil(() => view.Finished, 30);
        view.SceneObject.Destroy();
    }
}
