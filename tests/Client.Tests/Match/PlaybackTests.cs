/*
 * Plays hand-made rounds in a match that is really shown, and checks both the game and what the
 * screen tells of it. The constructor opens a match with basic fog, waits for the turn and takes
 * the land from its owners, so that a test hands out what it needs through Give. Play then runs a
 * round to its end, with land for whoever has none. Tests that call SimulateRound themselves do
 * without that help and watch the queue, the map or the screen while the round goes on.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>What players see of a round, and that it continues after any error.</summary>
public sealed class PlaybackTests : IDisposable
{
    private readonly MatchStage stage;
    private readonly Player anna, ben;

    public PlaybackTests()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        settings.fogType = FogType.BASIC;
        stage = new MatchStage(settings);
        Assert.True(stage.Hand.WaitForTurn());
        // From here on a player owns just what Give hands him, so the results don't depend on how
        // the land was dealt.
        Game.Map.Nations.ForEach(nation => nation.Owner = null);
        (anna, ben) = (Game.GetPlayerWithId(1)!, Game.GetPlayerWithId(2)!);
    }

    private Game Game => stage.Game;

    private GameViewController Match => stage.Match;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_round_goes_on_after_actions_that_nobody_could_have_sent()
    {
        // Builds one action of each type without arguments, so none names a player or territory of
        // this match. END_TURN_ACTION is left out because Play adds one for each player. The test
        // passes if the round number still rises.
        Play([.. Enum.GetValues<PlayerActionType>().Where(type => type != PlayerActionType.END_TURN_ACTION)
            .Select(type => (PlayerAction)Activator.CreateInstance(ActionFactory.GetActionClass(type)!)!)]);
    }

    [Fact]
    public void What_cannot_be_shown_happens_all_the_same()
    {
        Nation home = Give(anna, Game.Map.Nations[0], 3);
        anna.Reinforcements = 5;
        // Without its view the placement can't be shown and must raise an error. The troops arrive
        // nevertheless: 3 that were there and 5 placed make 8.
        Match.mapViewController.nationViewControllers[Array.FindIndex(Match.mapViewController.nationViewControllers, view => view?.Nation == home)] = null;
        Play(new PlaceTroopAction(anna.UserId, home.NationId, 5));
        Assert.Equal(8, home.Troops);
        Assert.NotEmpty(stage.Errors);
    }

    [Fact]
    public void Who_is_too_late_for_a_territory_is_told_that_he_gets_another()
    {
        int wanted = Game.Map.Nations[0].NationId;
        // Ben's order stands first, so Anna's for the same territory is the late one.
        Match.SimulateRound([new SelectNationAction(ben.UserId, wanted), new SelectNationAction(anna.UserId, wanted)]);
        stage.StepUntil(() => Eyes.Shows(Localization.Say(LocKey.TERRITORY_ALREADY_CHOSEN)), 40);
    }

    [Fact]
    public void What_happens_in_the_fog_takes_no_time()
    {
        // Anna owns just home. Neither far nor its neighbour hidden borders it, so what Ben does
        // between the two stays in the fog for her.
        Nation home = Game.Map.Nations[0], far = Game.Map.Nations.Find(nation => nation != home && !nation.ConnectingNations.Contains(home)
            && nation.ConnectingNations.Exists(other => other != home && !other.ConnectingNations.Contains(home)))!;
        Nation hidden = far.ConnectingNations.Find(other => other != home && !other.ConnectingNations.Contains(home))!;
        Give(anna, home, 3);
        Give(ben, far, 12);
        Give(ben, hidden, 1);
        // Ben owns both ends, so these are transfers of 1, 2 and 3 troops, and hidden ends with 1
        // + 6 = 7.
        Match.SimulateRound([.. Enumerable.Range(1, 3).Select(troops => new AttackOrTransferAction(Game, ben.UserId, far.NationId, hidden.NationId, troops))]);
        // The wait ends as soon as the queue has shrunk at all. If it is then already empty, the
        // three orders were played without a step between them.
        stage.StepUntil(() => Match.Queue.Count < 3);
        Assert.Equal((0, 7), (Match.Queue.Count, hidden.Troops));
    }

    [Fact]
    public void The_list_of_the_round_tells_who_took_land_though_the_fog_closes_over_it()
    {
        SettingsController.ShowRoundActionList = true;
        Nation target = Game.Map.Nations[0], from = Give(ben, target.ConnectingNations[0], 50);
        Give(anna, target, 1);
        // Borders neither end of the attack: Anna keeps some land when target falls, and can't see
        // target from there.
        Give(anna, Game.Map.Nations.Find(nation => nation != from && !nation.ConnectingNations.Contains(target) && !nation.ConnectingNations.Contains(from))!, 1);
        Match.SimulateRound([new AttackOrTransferAction(Game, ben.UserId, from.NationId, target.NationId, 49)]);
        stage.StepUntil(() => target.Owner == ben);
        Assert.False(target.IsVisible(anna));
        stage.StepUntil(() => Match.Queue.Count == 0);
        Assert.Equal(230, Match.SceneObject.Scene!.Root.GetAllBelow<ActionViewControllerListItem>().Single().SceneObject.Rect!.Height);
    }

    [Fact]
    public void Whoever_breaks_a_continent_is_told_of_with_its_owner()
    {
        Continent continent = Game.Map.Continents.MinBy(continent => continent.Nations.Count)!;
        continent.Nations.ForEach(nation => Give(ben, nation, 1));
        // The target needs a neighbour on another continent, so that Anna can attack from outside
        // while Ben holds the whole of this one.
        Nation target = continent.Nations.Find(nation => nation.ConnectingNations.Exists(other => other.Continent != continent))!;
        Nation from = Give(anna, target.ConnectingNations.Find(other => other.Continent != continent)!, 50);
        (Player, Player?)? news = null;
        // Stays null if the event isn't raised, and then the comparison below fails.
        EventsManager.Instance.OnContinentLost += (_, _, owner, conqueror) => news = (owner, conqueror);

        Play(new AttackOrTransferAction(Game, anna.UserId, from.NationId, target.NationId, 49));
        Assert.Equal((ben, anna), news);
    }

    [Fact]
    public void The_list_of_a_round_stays_until_the_round_is_over()
    {
        SettingsController.ShowRoundActionList = true;
        // Starts over with the settings unchanged, without a human in the first slot, so that
        // rounds follow one another with nobody to wait for.
        stage.Leave();
        stage.Begin(WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD));
        for (int round = 2; round < 5; round++)
        {
            stage.StepUntil(() => Game.RoundNumber == round && Match.IsSimulating);
            // If the list closes too early, this wait ends while the number is still the old one,
            // and the next line fails. In round 2 it must end with number 3.
            stage.StepUntil(() => Game.RoundNumber > round || !Match.roundSimulationView.IsOpen());
            Assert.Equal(round + 1, Game.RoundNumber);
        }
    }

    /// <summary>
    /// Replaces owner and troops whatever they were, and returns the territory so that a call can
    /// stand inside an expression.
    /// </summary>
    private Nation Give(Player player, Nation nation, int troops)
    {
        nation.Owner = player;
        nation.Troops = troops;
        return nation;
    }

    // Gives the other players some land, because otherwise the match would end.
    private void Play(params PlayerAction[] actions)
    {
        // Takes unowned land from the end of the list, so nobody loses what a test has given him,
        // and Nations[0], with which tests like to begin, is reached last.
        foreach (Player player in Game.Players.Where(player => player.NationsOwnedIds.Count == 0))
            Give(player, Game.Map.Nations.Last(nation => nation.Owner == null), 1);

        int round = Game.RoundNumber;
        Match.SimulateRound([.. actions, .. Game.Players.Select(player => new EndTurnAction(player.UserId, false))]);
        // The number rises when the round is over, so callers can check the result right after
        // Play.
        stage.StepUntil(() => Game.RoundNumber > round, 400);
    }
}
