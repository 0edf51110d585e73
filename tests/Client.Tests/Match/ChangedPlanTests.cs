/*
 * Plays actions into the local player's plan, then moves or removes one through Match.Planner and
 * checks what remains. The constructor prepares a known position: home has three troops, the round
 * is the second and energy is full; tests change this where they need other numbers. Deal supplies
 * cards, Play and its short forms Place and Attack add actions, and Plan turns the result into
 * text that can be compared. The remaining tests check tools, troop lists, previews and notices
 * that depend on the same plan.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>What happens to a plan when one of its actions is moved or removed.</summary>
public sealed class ChangedPlanTests : IDisposable
{
    /// <summary>
    /// YOU is the user id that the actions carry, while HOME is a number of troops, not the id of a
    /// nation.
    /// </summary>
    private const int YOU = 1, HOME = 3;

    private readonly MatchStage stage;
    private readonly Nation home;

    public ChangedPlanTests()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        stage = new MatchStage(settings);
        Assert.True(stage.Hand.WaitForTurn());
        // The owned nation with the most neighbours is taken because tests use its first two,
        // ConnectingNations[0] and [1], as targets.
        home = stage.Game.Map.GetNations(stage.Hand.Player.NationsOwnedIds).MaxBy(nation => nation.ConnectingNations.Count)!;
        home.Troops = HOME;
        stage.Game.AttackRoundNumber = 2;   // in the first round, the income is fixed
        // A raised minimum leaves room for placements such as Place(5) without counting the land
        // owned.
        stage.Game.gameSettings.minReinforcementCount = 8;
        stage.Hand.Player.Energy = Player.MAX_ENERGY;
    }

    private GameViewController Match => stage.Match;

    /// <summary>
    /// Writes the plan in its present order, separated by spaces: a placement of five is "+5", an
    /// attack or transfer of two is "2", militia has its word in front, and other actions show
    /// their type. An empty plan gives "".
    /// </summary>
    private string Plan => string.Join(" ", Match.GetTurnActionsForLocalPlayer().Select(action => action switch
    {
        PlaceTroopAction place => $"+{place.troops}",
        PlaceMilitiaTroopAction place => $"militia {place.troops}",
        AttackOrTransferAction move => $"{move.troops}",
        _ => action.Type.ToString(),
    }));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Troops_are_placed_before_they_march_however_the_plan_is_moved()
    {
        // Ten troops and five new ones cover the 1 + 2 + 3 that march, so no order is cut for want
        // of troops and only the sequence is tested.
        home.Troops = 10;
        AttackOrTransferAction first = Attack(1);
        Attack(2);
        PlaceTroopAction placement = Place(5);
        Attack(3);
        Assert.Equal("+5 1 2 3", Plan);

        // With four actions, 5 lies beyond the end, so the first attack becomes the last. The
        // placement is then asked to go back to 2, but stays in front of the attacks.
        Match.Planner.Move(first, 5);
        Match.Planner.Move(placement, 2);
        Assert.Equal("+5 2 3 1", Plan);
    }

    [Fact]
    public void Without_new_troops_those_planned_first_stay_at_home()
    {
        // Home has 3 + 5 = 8 troops, enough for 4 and 3 with one left behind. Without the
        // placement only two of the three can leave: the older attack shrinks from 4 to 2 and the
        // newer one disappears.
        PlaceTroopAction placement = Place(5);
        Attack(4);
        Attack(3);
        Match.Planner.Remove(placement);
        Assert.Equal("2", Plan);
    }

    [Fact]
    public void Without_the_card_that_allowed_them_the_newest_attacks_go()
    {
        home.Troops = 50;
        BlitzkriegAction card = Play(new BlitzkriegAction(YOU, Deal(CardType.BLITZKRIEG)));
        // The limit is that of the player without the planned card, so the loop plays one attack
        // more than it allows. The amounts differ to tell the attacks apart in Plan: after the
        // removal 1 to limit remain, and the newest is gone.
        int limit = stage.Hand.Player.MaxAttackOrMoveCount;
        for (int troops = 1; troops <= limit + 1; troops++)
            Attack(troops);
        Match.Planner.Remove(card);
        Assert.Equal(string.Join(" ", Enumerable.Range(1, limit)), Plan);
    }

    [Fact]
    public void Militia_goes_with_its_card()
    {
        // The militia is placed in two nations, so the empty plan shows that the card takes along
        // both placements and not just the first.
        MilitiaSupportAction card = Play(new MilitiaSupportAction(YOU, Deal(CardType.DEFENSE_BONUS)));
        Play(new PlaceMilitiaTroopAction(YOU, home.NationId, 1));
        Play(new PlaceMilitiaTroopAction(YOU, home.ConnectingNations[0].NationId, 1));
        Match.Planner.Remove(card);
        Assert.Equal("", Plan);
    }

    [Fact]
    public void A_rocket_is_not_fired_without_its_launcher()
    {
        RocketsAction launcher = Play(new RocketsAction(stage.Game, YOU, home.NationId, Deal(CardType.ROCKETS)));
        // The second nation gets a rocket that it really has, whereas the launcher at home is
        // merely planned. Of the two attacks on the same target, just the one that needs the
        // planned launcher may go.
        Nation elsewhere = home.ConnectingNations[0], target = home.ConnectingNations[1];
        (elsewhere.Owner, target.Owner) = (stage.Hand.Player, stage.Game.GetPlayerWithId(2));
        elsewhere.Rockets = new Rockets { ammo = 1, level = 1 };
        Play(new RocketAttackAction(stage.Game, YOU, home.NationId, target.NationId));
        Play(new RocketAttackAction(stage.Game, YOU, elsewhere.NationId, target.NationId));
        Match.Planner.Remove(launcher);
        Assert.Equal("ROCKET_ATTACK_ACTION", Plan);
    }

    [Fact]
    public void Without_a_power_plant_its_energy_pays_for_nothing()
    {
        stage.Hand.Player.Energy = 10;
        PowerplantAction plant = Play(new PowerplantAction(YOU, Deal(CardType.POWERPLANT)));
        var bomb = new Card(901, CardType.NUCLEAR_BOMB, 1);
        stage.Hand.Player.Cards.Add(bomb);
        // One point less than the bomb costs: it can be paid for solely with what the planned
        // plant adds, so removing the plant must remove the bomb too.
        stage.Hand.Player.Energy = bomb.Type.GetEnergyCost() - 1;
        Play(new NuclearAction(stage.Game, YOU, stage.Game.Map.Nations.First(nation => nation.OwnerId == 2).NationId, bomb.Id));
        Assert.Equal("POWERPLANT_ACTION NUCLEAR_ACTION", Plan);

        Match.Planner.Remove(plant);
        Assert.Equal("", Plan);
    }

    [Fact]
    public void Obstruction_is_played_before_a_power_plant_gives_its_energy()
    {
        // The plant is dealt first because Deal replaces the whole hand; the second card is added
        // afterwards under an id of its own.
        int plant = Deal(CardType.POWERPLANT);
        var obstruction = new Card(901, CardType.STEAL_CARD, 1) { Cooldown = 0 };
        stage.Hand.Player.Cards.Add(obstruction);
        stage.Hand.Player.Energy = 5;
        Play(new PowerplantAction(YOU, plant));
        // The planned plant must not count towards the price of this card, so using it may not
        // bring up its tool.
        Match.CardDeckView.UseCard(obstruction);
        Assert.IsNotType<StealCardTool>(Match.ActiveTool);
    }

    [Fact]
    public void Those_who_fly_leave_before_those_who_march()
    {
        // With 3 + 5 troops, two fly, five march and one stays. Without the placement the flight
        // takes two of three, and as the last one has to stay, nothing is left for the attack.
        PlaceTroopAction placement = Place(5);
        int elsewhere = stage.Hand.Player.NationsOwnedIds.First(id => id != home.NationId);
        Play(new AirTransportAction(YOU, home.NationId, elsewhere, 2, Deal(CardType.AIR_TRANSPORT)));
        Attack(5);
        Match.Planner.Remove(placement);
        Assert.Equal("AIR_TRANSPORT_ACTION", Plan);
    }

    [Fact]
    public void Out_of_a_blockade_troops_only_move_to_own_land()
    {
        // Owners are set by hand so that one neighbour is surely hostile and the other surely
        // friendly. The ten troops rule out a shortage as the reason for a refusal.
        Nation enemy = home.ConnectingNations[0], friend = home.ConnectingNations[1];
        (enemy.Owner, friend.Owner, home.Troops) = (stage.Game.GetPlayerWithId(2), stage.Hand.Player, 10);
        Attack(3);
        Play(new BlockadeAction(YOU, home.NationId, Deal(CardType.BLOCKADE)));
        Assert.Equal("BLOCKADE_ACTION", Plan);
        // The notice about removed orders is looked for after a step, which gives it the chance to
        // appear.
        stage.Step(1);
        Assert.True(Eyes.Shows(Localization.Say(LocKey.IMPOSSIBLE_ORDERS_REMOVED)));

        var tool = (AttackOrTransferTool)Match.GetPlayerTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL)!;
        Match.Tools.Activate(tool);
        // The enemy is tried first because Offers does not close the wheel: one left open by the
        // friendly nation would look like an offer here.
        Assert.False(Offers(enemy));
        Assert.True(Offers(friend));

        bool Offers(Nation target)
        {
            tool.OnTap(home);
            tool.OnTap(target);
            return tool.troopAmountWheelSelectorController.IsOpen;
        }
    }

    [Fact]
    public void Nobody_marches_or_flies_from_land_that_is_given_away()
    {
        home.Troops = 10;
        // The card is dealt before the land is given away and stays in the hand, where UseCard
        // finds it below as Cards[0].
        Deal(CardType.AIR_TRANSPORT);
        Attack(3);
        Play(new GiftNationAction(YOU, home.NationId, 2));
        Assert.Equal("GIFT_NATION_ACTION", Plan);
        Assert.False(((AttackOrTransferTool)Match.GetPlayerTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL)!)
            .IsSelectedNationValid(home, stage.Hand.Player, out ToolSelectionError error));
        Assert.Equal(ToolSelectionError.NOT_OWNED, error);

        // The flight tool can still be taken up, but a tap on the nation that is given away must
        // not select it.
        Match.CardDeckView.UseCard(stage.Hand.Player.Cards[0]);
        Match.ActiveTool!.OnTap(home);
        Assert.Null(((AirTransportTool)Match.ActiveTool).SelectedNation);
    }

    [Fact]
    public void In_the_first_round_a_factory_promises_no_troops()
    {
        stage.Game.AttackRoundNumber = Game.FIRST_ROUND;
        Play(new WarProductionAction(YOU, Deal(CardType.WAR_PRODUCTION)));
        // Far more is asked for than there is, so the placement is cut to what is available. That
        // it equals the initial count proves that the factory adds nothing; with all troops
        // placed, the attack tool is next.
        Place(100);
        Assert.Equal($"WAR_PRODUCTION_ACTION +{stage.Game.gameSettings.initialReinforcementCount}", Plan);
        Assert.IsType<AttackOrTransferTool>(Match.ActiveTool);
    }

    [Theory]
    [InlineData(Game.FIRST_ROUND)]
    [InlineData(2)]
    public void The_list_of_where_troops_come_from_adds_up_to_those_that_come(int round)
    {
        Player player = stage.Hand.Player;
        stage.Game.AttackRoundNumber = round;
        // Without a minimum, the troops have to come from the separate sources set up below: a
        // whole continent, a handicap, a finished factory and a planned one.
        stage.Game.gameSettings.minReinforcementCount = 0;
        stage.Game.Map.Continents[0].Nations.ForEach(nation => nation.Owner = player);
        player.Handicap = 3;
        player.warProductionFactories.Add(new WarProductionFactory { level = 1 });
        Play(new WarProductionAction(YOU, Deal(CardType.WAR_PRODUCTION)));

        ((PlaceTroopTool)Match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!).PopulateBreakdown([], out int listed);

        // CountAll includes troops left over from before, which this list does not, so they are
        // subtracted before comparing.
        Assert.Equal(NewTroops.CountAll(stage.Game, Match.GetTurnActionsForLocalPlayer(), YOU) - player.Reinforcements, listed);
    }

    [Theory]
    [InlineData(Game.FIRST_ROUND)]
    [InlineData(2)]
    public void The_list_beside_the_new_troops_adds_up_with_the_minimum_and_a_planned_boost(int round)
    {
        stage.Game.AttackRoundNumber = round;
        stage.Game.gameSettings.minReinforcementCount = 50;
        Play(new MoraleBoostAction(YOU, Deal(CardType.ATTACK_BONUS)));
        var tool = (PlaceTroopTool)Match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!;
        // The list is opened with its button, so the sum is taken from the lines on the screen.
        // The last label of a line holds its number, and int.Parse fails if it holds anything
        // else.
        tool.breakdown.breakdownButton.Submit();
        Assert.Equal(NewTroops.CountAll(stage.Game, Match.GetTurnActionsForLocalPlayer(), YOU),
            tool.breakdown.breakdownPool.GetActiveItems().Sum(item => int.Parse(item.SceneObject.GetAllBelow<Label>()[^1].Text)));
    }

    [Fact]
    public void Troops_that_are_left_over_have_a_line_of_their_own()
    {
        stage.Hand.Player.Reinforcements = 4;
        List<(string title, string value)> lines = [];
        ReinforcementBreakdown.AddExtras(lines, stage.Hand.Player, []);
        Assert.Contains((Localization.Say(LocKey.START_TURN_LEFT_OVER), "4"), lines);
    }

    [Fact]
    public void All_new_troops_of_a_computer_that_fights_on_your_side_are_shown()
    {
        Player ally = stage.Game.GetPlayerWithId(2)!;
        ally.TeamId = stage.Hand.Player.TeamId;
        // Drops what the computer has planned so far, so that the placement below is the only one
        // in its plan.
        Match.GetTurnActionsForPlayer(2).Clear();
        Nation land = stage.Game.Map.GetNationWithId(ally.NationsOwnedIds[0]);
        var placement = new PlaceTroopAction(2, land.NationId, 2);
        Play(placement);
        // The amount changes on the object that is already in the plan, without another call for
        // it. The end of the turn must bring the map from 2 to 5.
        placement.troops = 5;
        Play(new EndTurnAction(2, false));
        Assert.Equal(5, Match.mapViewController.GetNationViewController(land.NationId)!.TerritoryView.PlannedTroops);
    }

    [Fact]
    public void Troops_that_came_with_a_card_go_with_it_the_last_ones_first()
    {
        stage.Hand.Player.Reinforcements = 0;
        // The income is measured without a plan, and the extra is what the card adds to it. With 8
        // and 4, for example, 7 go home and 5 elsewhere, which uses up all 12.
        int income = PlayerUtils.GetReinforcements(stage.Game, [], YOU);
        MoraleBoostAction card = Play(new MoraleBoostAction(YOU, Deal(CardType.ATTACK_BONUS)));
        int extra = PlayerUtils.GetReinforcements(stage.Game, Match.GetTurnActionsForLocalPlayer(), YOU) - income;
        Place(income - 1);
        Play(new PlaceTroopAction(YOU, stage.Hand.Player.NationsOwnedIds.First(id => id != home.NationId), extra + 1));
        Attack(income);
        // Taking away the extra shortens the last placement: in the example +5 becomes +1, while
        // the +7 at home stays, and with it the attack of 8 that relies on it.
        Match.Planner.Remove(card);
        Assert.Equal($"+{income - 1} +1 {income}", Plan);
    }

    [Fact]
    public void An_open_wheel_never_offers_troops_that_are_gone()
    {
        // A debt as large as the income brings the new troops to zero, so the taps below begin an
        // attack and not a placement.
        stage.Hand.Player.Reinforcements = -PlayerUtils.GetReinforcements(stage.Game, [], YOU);
        ReinforcementsAction card = Play(new ReinforcementsAction(YOU, home.NationId, Deal(CardType.REINFORCEMENTS)));
        stage.Hand.Tap(home);
        stage.Hand.Tap(home.ConnectingNations[0]);
        TroopAmountSelectorController wheel = Scenes.FindFirst<TroopAmountSelectorController>()!;
        Assert.True(wheel.IsOpen);
        Match.Planner.Remove(card);
        Assert.False(wheel.IsOpen);
    }

    [Fact]
    public void Nor_does_the_one_for_new_troops()
    {
        MoraleBoostAction card = Play(new MoraleBoostAction(YOU, Deal(CardType.ATTACK_BONUS)));
        stage.Hand.Hold(home);
        TroopAmountSelectorController wheel = Scenes.FindFirst<TroopAmountSelectorController>()!;
        Place(1);
        Assert.True(wheel.IsOpen);
        // The wheel was opened while the card's troops still counted, so it has to close. The one
        // troop already placed is covered by the income and stays.
        Match.Planner.Remove(card);
        Assert.Equal((false, "+1"), (wheel.IsOpen, Plan));
    }

    [Fact]
    public void An_order_is_seen_again_when_another_one_is_changed_instead()
    {
        home.Troops = 20;
        AttackOrTransferAction first = Attack(3);
        // The second order has another target, so the two have separate previews on the map.
        AttackOrTransferAction second = Play(new AttackOrTransferAction(stage.Game, YOU, home.NationId, home.ConnectingNations[1].NationId, 4));
        Match.Planner.StartEdit(first);
        Assert.False(IsSeen(first));
        Match.Planner.StartEdit(second);
        Assert.Equal((true, false), (IsSeen(first), IsSeen(second)));

        // Inactive previews are searched as well, because a hidden one must still be found. Single
        // fails if an action has no preview or more than one.
        bool IsSeen(PlayerAction action) =>
            Match.SceneObject.GetAllBelow<ActionViewController>(includeInactive: true).Single(preview => preview.Action == action).SceneObject.Active;
    }

    [Fact]
    public void While_the_map_shows_a_mission_no_tool_is_taken_up()
    {
        Match.MapModes.ShowObjective(stage.Hand.Player);
        // The update must not take up a tool while the mission is shown; returning to the normal
        // view does.
        Match.UpdateUserInterface();   // as at the start of a round
        Assert.Null(Match.ActiveTool);
        Match.ViewNormalMode();
        Assert.NotNull(Match.ActiveTool);
    }

    [Fact]
    public void A_sealed_plan_stays_as_it_is()
    {
        AttackOrTransferAction attack = Attack(2);
        Match.CpuPlayerControllers.ForEach(player => player.Disable());
        // The other player has not ended his turn, so sealing this plan does not complete the
        // round, and the sealed plan can still be examined.
        Match.GetTurnActionsForPlayer(2).Clear();   // keeps the round from playing
        Play(new EndTurnAction(YOU, false));
        Match.Planner.Remove(attack);
        Match.Planner.Move(attack, 1);
        Place(1);
        Assert.Equal("2 END_TURN_ACTION", Plan);
        // Removing, moving and placing are refused with one error apiece, which makes three.
        Assert.Equal(3, stage.Errors.Count(error => error == "Player already ended the turn"));
    }

    [Fact]
    public void Fallen_players_are_told_of_one_after_the_other()
    {
        var notice = (PlayerLostViewController)Match.playerLostViewController;
        Player[] fallen = [stage.Game.GetPlayerWithId(2)!, stage.Game.GetPlayerWithId(3)!];
        // Going back with nothing else open brings up the menu, and the notices have to wait until
        // it is closed.
        Match.HandleNavigationBack();
        foreach (Player player in fallen)
        {
            player.SetPlayerLost(LostReason.LOST_REASON_KILLED);
            Match.Ending.OnLost(player, -1);
        }

        Assert.False(notice.IsOpen(), "The menu is open");
        Match.gameMenuViewController.Close(null);
        foreach (Player player in fallen)
        {
            // The notices must come in the order of the losses, and the second can only follow
            // once the first is closed.
            stage.StepUntil(() => notice.IsOpen() && notice.Player == player, 40);
            notice.HandleNavigationBack();
        }

        stage.StepUntil(() => !notice.IsOpen(), 40);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Replaces the whole hand with one card whose id is 900, so a second call discards the first
    /// card. A test that needs two adds the other itself, with a different id.
    /// </summary>
    private int Deal(CardType type)
    {
        var card = new Card(900, type, 2);
        stage.Hand.Player.Cards = [card];
        return card.Id;
    }

    private PlaceTroopAction Place(int troops) => Play(new PlaceTroopAction(YOU, home.NationId, troops));

    private AttackOrTransferAction Attack(int troops) => Play(new AttackOrTransferAction(stage.Game, YOU, home.NationId, home.ConnectingNations[0].NationId, troops));

    /// <summary>
    /// Returns the action it was given, with its own type, so that the test can hand the same
    /// object to the planner later.
    /// </summary>
    private T Play<T>(T action) where T : PlayerAction
    {
        Match.PlayAction(action);
        return action;
    }
}
