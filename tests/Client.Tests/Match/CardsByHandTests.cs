/*
 * Drives the card deck, the map tools and the choosers of a running match as a player would, and
 * checks the plan that results. The constructor enters a sample match in its planning phase and
 * gives the enemies empty turns; the tests then deal cards to Anna through CardTable and use them
 * through MatchHand, or click and tap directly. A dealt card has to reach the deck through
 * UpdateUserInterface before it can be pressed, which Click takes care of. Actions are compared by
 * the text from AimOf, because the interface builds its own action objects.
 */
using static EmberAndOath.Client.CardTable;

namespace EmberAndOath.Client.Tests;

/// <summary>Cards go from the hand into the plan by clicks, and the tools refuse what the rules don't allow.</summary>
public sealed class CardsByHandTests : IDisposable
{
    private const long DORA = 4;

    // An action with the targets to which the planned one is changed; none for cards without a target. CardShow has the first targets.
    private static readonly Dictionary<string, Func<CardTable, PlayerAction>?> SECOND_TARGETS = new()
    {
        ["AIR_RAID"] = At(SPAIN), ["NUCLEAR_BOMB"] = At(ARABIA), ["CHEMICAL_WARFARE"] = At(ITALY), ["PARATROOPERS"] = At(BRITAIN),
        ["ARTILLERY"] = At(BRAZIL), ["ROCKETS"] = At(BRAZIL), ["BUNKER"] = At(BRAZIL), ["BLOCKADE"] = At(BRAZIL), ["MINEFIELD"] = At(BRAZIL),
        ["INSURGENCE"] = At(BRITAIN), ["KILL_THE_GENERAL"] = At(ARABIA), ["REINFORCEMENTS"] = At(BRAZIL), ["MEDIC"] = At(BRAZIL),
        ["KAMIKAZE"] = _ => new CommsHackAction(ANNA, SCANDINAVIA, BRITAIN, 0),
        ["COMMS_HACK"] = _ => new CommsHackAction(ANNA, ITALY, GERMANY, 0),
        ["AIR_TRANSPORT"] = _ => new AirTransportAction(ANNA, SCANDINAVIA, GERMANY, 2, 0),
        ["SKELETON_ARMY"] = _ => new SkeletonArmyAction(ANNA, [BRAZIL, SCANDINAVIA, GERMANY], 0),
        ["FORCED_ALIANCE"] = _ => new SabotageAction(ANNA, CARL, 0),
        ["SABOTAGE"] = _ => new SabotageAction(ANNA, CARL, 0),
        ["STEAL_CARD"] = table => new StealCardAction(ANNA, CARL, 0, table.Deal(CARL, CardType.REINFORCEMENTS)),
        ["TRANSFER_TERRITORY"] = table => new GiftNationAction(ANNA, BRAZIL, table.Ally(DORA)),
        ["RocketShot"] = table => new RocketAttackAction(table.Game, ANNA, GERMANY, ARABIA),
        ["BLITZKRIEG"] = null, ["DEFENSE_BONUS"] = null, ["ATTACK_BONUS"] = null, ["POWERPLANT"] = null, ["WAR_PRODUCTION"] = null,
    };

    private readonly TestStage stage = new();
    private readonly GameViewController match;
    private readonly CardTable table;
    private readonly MatchHand hand;

    public CardsByHandTests()
    {
        match = SampleMatch.Enter(stage, SampleMatch.Settings(), rounds: 0).WaitForPlanning(stage);
        table = new CardTable(match.Game);
        hand = new MatchHand(stage);
        // Enemies only end their turn, so what is played in the round comes from the local
        // player's plan.
        foreach (Player enemy in match.Game.GetRemainingEnemies(Anna))
            match.Plans[enemy.UserId] = [new EndTurnAction(enemy.UserId, false)];
        // Without territories lost before, the attack bonus is refused; without fallen troops in
        // Brazil, the medic has nobody to recover there.
        Anna.PreviousLostTerritoriesByConquest = 2;
        Anna.PreviousTroopsLostInTurn[BRAZIL] = 1;
    }

    public static TheoryData<string> Shows => [.. SECOND_TARGETS.Keys];

    private Player Anna => match.Game.GetLocalPlayer()!;

    private List<PlayerAction> Planned => match.GetTurnActionsForLocalPlayer();

    private HexCardDeckView Deck => (HexCardDeckView)match.CardDeckView;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A new card type fails here until it gets an entry above. The key RocketShot is no card type
    /// and makes no difference to the result.
    /// </summary>
    [Fact]
    public void Only_the_flak_tower_is_missing_among_the_cases() => Assert.Equal(
        ["NONE", "UNSUPPORTED", "FLAK_TOWER"], Enum.GetNames<CardType>().Except(SECOND_TARGETS.Keys));

    [Theory]
    [MemberData(nameof(Shows))]
    public void A_card_is_planned_changed_taken_back_and_played(string show)
    {
        if (show == "SKELETON_ARMY")
            table.Give(ALGERIA, ANNA, 1);
        PlayerAction first = CardShow.Named(show).Plan(table);
        // The second target is made before the interface is refreshed, since for STEAL_CARD it
        // deals Carl a card and for TRANSFER_TERRITORY it makes an ally.
        PlayerAction? second = SECOND_TARGETS[show]?.Invoke(table);
        // Only the gift of a territory is tested as a team game; the other shows run with it off.
        match.Game.gameSettings.teamGame = first is GiftNationAction;
        int energy = Anna.Energy;
        match.UpdateUserInterface();

        hand.Cards.Play(first);
        PlayerAction planned = Assert.Single(Planned);
        // The planned action is another object than the first, so only type and aim are compared.
        Assert.Equal((first.Type, AimOf(first)), (planned.Type, AimOf(planned)));
        Assert.Equal(PlayerUtils.GetEnergy(match.Game, [first], ANNA), Deck.energyBar.Energy);
        // Cards without a second target must also say that they can't be edited.
        Assert.Equal(second is not null, planned.Type.CanEdit());
        if (second is not null)
        {
            hand.Cards.Change(planned, second);
            // Changing must alter the planned action in place; a replacement with the same aim
            // would fail.
            Assert.Same(planned, Assert.Single(Planned));
            Assert.Equal(AimOf(second), AimOf(planned));
        }

        hand.Cards.TakeBack(planned);
        Assert.Empty(Planned);
        // Taking the card back must return the whole price, so the bar shows the energy from
        // before the first play.
        Assert.Equal(energy, Deck.energyBar.Energy);

        // Played a second time, because the plan is empty again and the round needs something to
        // carry out.
        hand.Cards.Play(first);
        planned = Assert.Single(Planned);
        List<PlayerAction> played = [];
        EventsManager.Instance.OnActionExecuted += (_, action, _) => played.Add(action);
        match.PlayAction(new EndTurnAction(ANNA, false));
        // At most 400 steps of 0.25 seconds, or 100 seconds, so a round that never ends fails the
        // test instead of hanging it.
        for (int steps = 0; match.IsSimulating && steps < 400; steps++)
            stage.Step(seconds: 0.25);
        Assert.Contains(planned, played);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The rows give the order of the reasons. A passive card is refused as such even with a
    /// cooldown and no energy, and a cooldown is told before missing energy. The attack bonus lacks
    /// energy at 14; at 15 that is enough, and the missing lost territories are told instead.
    /// </summary>
    [Theory]
    [InlineData(CardType.FLAK_TOWER, 2, 0, LocKey.CARD_ERROR_PASSIVE)]
    [InlineData(CardType.AIR_RAID, 1, 0, LocKey.DECK_CARD_IN_COOLDOWN)]
    [InlineData(CardType.ATTACK_BONUS, 0, 14, LocKey.CARD_ERROR_NO_ENERGY)]
    [InlineData(CardType.ATTACK_BONUS, 0, 15, LocKey.ATTACK_BONUS_NO_LOST_TERRITORIES)]
    public void The_first_reason_against_a_card_is_told(CardType type, int cooldown, int energy, LocKey reason)
    {
        Card card = Deal(type);
        card.Cooldown = cooldown;
        Anna.Energy = energy;
        // Takes back the constructor's value, so that the last row has its reason.
        Anna.PreviousLostTerritoriesByConquest = 0;
        Click(card);
        stage.Read(reason);
        // After a refusal the ordinary troop tool must still be the active one.
        Assert.IsType<PlaceTroopTool>(match.ActiveTool);
    }

    /// <summary>
    /// The constructor has already given Anna lost territories, so only the round number differs
    /// between the two checks.
    /// </summary>
    [Fact]
    public void A_morale_boost_is_grey_in_the_first_round_when_it_brings_nothing()
    {
        Card card = Deal(CardType.ATTACK_BONUS);
        match.UpdateUserInterface();
        Assert.True(Deck.GetCardDeckItemFor(card.Type)!.cardView.IsTooDear);
        match.Game.AttackRoundNumber++;
        match.UpdateUserInterface();
        Assert.False(Deck.GetCardDeckItemFor(card.Type)!.cardView.IsTooDear);
    }

    /// <summary>
    /// A "from" of 0 means that the first territory itself is checked; otherwise "from" is tapped
    /// first and the check is about the second territory of the route.
    /// </summary>
    [Theory]
    [InlineData(CardType.BUNKER, 0, GERMANY, ToolSelectionError.ALREADY_BUILT)]
    [InlineData(CardType.ROCKETS, 0, GERMANY, ToolSelectionError.ALREADY_BUILT)]
    [InlineData(CardType.AIR_RAID, 0, GERMANY, ToolSelectionError.ALLY)]
    [InlineData(CardType.AIR_RAID, 0, ITALY, ToolSelectionError.FORCED_ALLIANCE)]
    [InlineData(CardType.KILL_THE_GENERAL, 0, SPAIN, ToolSelectionError.INVALID)]
    [InlineData(CardType.KILL_THE_GENERAL, 0, BRITAIN, ToolSelectionError.GENERAL_ALREADY_KILLED)]
    [InlineData(CardType.INSURGENCE, 0, SPAIN, ToolSelectionError.OWNED_BY_REBELS)]
    [InlineData(CardType.INSURGENCE, 0, RUSSIA, ToolSelectionError.NOT_ENOUGH_REBELS)]
    [InlineData(CardType.PARATROOPERS, 0, ITALY, ToolSelectionError.FORCED_ALLIANCE)]
    [InlineData(CardType.PARATROOPERS, 0, GERMANY, ToolSelectionError.NONE)]
    [InlineData(CardType.BUNKER, 0, RUSSIA, ToolSelectionError.NOT_OWNED)]
    [InlineData(CardType.BLOCKADE, 0, SCANDINAVIA, ToolSelectionError.ALREADY_BLOCKADED)]
    [InlineData(CardType.MEDIC, 0, SCANDINAVIA, ToolSelectionError.NO_TROOPS_TO_RECOVER)]
    [InlineData(CardType.KAMIKAZE, 0, SCANDINAVIA, ToolSelectionError.FROM_BLOCKADED)]
    [InlineData(CardType.KAMIKAZE, GERMANY, ALGERIA, ToolSelectionError.OUT_OF_REACH)]
    [InlineData(CardType.KAMIKAZE, GERMANY, BRITAIN, ToolSelectionError.TO_BLOCKADED)]
    [InlineData(CardType.COMMS_HACK, RUSSIA, BRAZIL, ToolSelectionError.OUT_OF_REACH)]
    [InlineData(CardType.AIR_TRANSPORT, GERMANY, RUSSIA, ToolSelectionError.INVALID)]
    public void A_tool_knows_why_a_territory_is_no_target(CardType type, int from, int target, ToolSelectionError expected)
    {
        // All obstacles are set up for each row, so a tool must pick the one that matters to its
        // card. Germany, for example, has a bunker and a launcher and refuses another of either,
        // yet paratroopers may land there.
        table.Give(SPAIN, null, 2);
        Anna.MakeAllianceWith(match.Game.GetPlayerWithId(CARL)!, 1);
        Land(SCANDINAVIA).BlockadeDuration = 1;
        Land(BRITAIN).BlockadeDuration = 1;
        Land(BRITAIN).GeneralKilledDuration = 1;
        table.Arm(table.Fortify(GERMANY));
        Click(Deal(type));
        var tool = (MapCardTool)match.ActiveTool!;
        if (from != 0)
            tool.OnTap(Land(from));
        tool.IsSelectedNationValid(Land(target), Anna, out ToolSelectionError error);
        Assert.Equal(expected, error);
    }

    /// <summary>
    /// The ring of Ben's land keeps Arabia out of Anna's sight. Cards that need to see their target
    /// call it invalid without mentioning the alliance, the nuclear bomb still names it, and
    /// paratroopers are let through, although without fog an ally refuses them.
    /// </summary>
    [Theory]
    [InlineData(CardType.AIR_RAID, ToolSelectionError.INVALID)]
    [InlineData(CardType.INSURGENCE, ToolSelectionError.INVALID)]
    [InlineData(CardType.KILL_THE_GENERAL, ToolSelectionError.INVALID)]
    [InlineData(CardType.PARATROOPERS, ToolSelectionError.NONE)]
    [InlineData(CardType.NUCLEAR_BOMB, ToolSelectionError.FORCED_ALLIANCE)]
    public void In_the_fog_an_ally_is_refused_only_where_the_card_reaches(CardType type, ToolSelectionError expected)
    {
        match.Game.gameSettings.fogType = FogType.BASIC;
        foreach (Nation neighbour in Land(ARABIA).ConnectingNations)
            table.Give(neighbour.NationId, BEN, 1);
        Anna.MakeAllianceWith(Land(ARABIA).Owner!, 1);
        Click(Deal(type));

        ((MapCardTool)match.ActiveTool!).IsSelectedNationValid(Land(ARABIA), Anna, out ToolSelectionError error);
        Assert.Equal(expected, error);
    }

    [Fact]
    public void The_back_key_puts_the_card_back_before_it_opens_the_menu()
    {
        Click(Deal(CardType.BUNKER));
        stage.Press(Key.ESCAPE);
        Assert.IsType<PlaceTroopTool>(match.ActiveTool);
        Assert.False(match.gameMenuViewController.IsOpen());

        // The second press finds no card in use and therefore opens the menu.
        stage.Press(Key.ESCAPE);
        stage.See<GameMenuView>();
    }

    /// <summary>
    /// The list lies above the tool, so one press closes only the list and the bunker tool stays
    /// active.
    /// </summary>
    [Fact]
    public void The_back_key_closes_a_list_that_was_opened_over_a_card_before_it_puts_the_card_back()
    {
        Click(Deal(CardType.BUNKER));
        match.turnActionListViewController.Show();
        stage.Press(Key.ESCAPE);
        Assert.False(match.turnActionListViewController.IsShown);
        Assert.IsType<BunkerTool>(match.ActiveTool);
    }

    /// <summary>
    /// A card with a route goes back in two steps: the first press clears the start and keeps the
    /// same tool, the second puts the card away.
    /// </summary>
    [Fact]
    public void The_back_key_takes_back_where_a_card_starts_before_the_card_itself()
    {
        Click(Deal(CardType.COMMS_HACK));
        var tool = (CommsHackTool)match.ActiveTool!;
        tool.OnTap(Land(ARABIA));
        Assert.Equal(Land(ARABIA), tool.SelectedNation);

        stage.Press(Key.ESCAPE);
        Assert.Null(tool.SelectedNation);
        Assert.Same(tool, match.ActiveTool);
        stage.Press(Key.ESCAPE);
        Assert.IsType<PlaceTroopTool>(match.ActiveTool);
    }

    [Theory]
    [InlineData(CardType.AIR_RAID, RUSSIA, GERMANY)]
    [InlineData(CardType.BUNKER, GERMANY, RUSSIA)]
    [InlineData(CardType.MEDIC, GERMANY, SCANDINAVIA)]
    [InlineData(CardType.COMMS_HACK, ARABIA, BRAZIL)]
    public void What_a_card_cant_be_played_on_goes_dark_for_who_wants_that(CardType type, int lit, int dark)
    {
        // The setting is static and has to be on before the card is clicked, as the tool darkens
        // the map when it is picked up.
        SettingsController.DarkUnselectableTerritories = true;
        Click(Deal(type));
        stage.StepSeconds(1);
        // Compares the two territories with each other, so the test doesn't depend on exact light
        // values.
        Assert.True(LightOn(lit) > LightOn(dark));

        float LightOn(int territory) => match.mapViewController.GetNationViewController(territory)!.GetLightValue();
    }

    /// <summary>
    /// Both cards have the same type, so a mark that went by type would show on both. Using the
    /// second must also unmark the first.
    /// </summary>
    [Fact]
    public void Of_two_cards_of_a_kind_only_the_one_in_use_is_marked()
    {
        Card first = Deal(CardType.BUNKER), second = Deal(CardType.BUNKER);
        match.UpdateUserInterface();
        Deck.UseCard(first);
        Deck.UseCard(second);
        Assert.Equal([false, true], [Deck.GetCardDeckItem(0).cardView.IsPicked, Deck.GetCardDeckItem(1).cardView.IsPicked]);

        match.CancelCardUsage();
        Assert.False(Deck.GetCardDeckItem(1).cardView.IsPicked);
    }

    [Fact]
    public void A_forced_card_is_the_only_one_until_it_was_tapped_once()
    {
        Card raid = Deal(CardType.AIR_RAID), blitz = Deal(CardType.BLITZKRIEG);
        Deck.SetForcedCardToUse(CardType.AIR_RAID);
        Click(blitz);
        Assert.Empty(Planned);

        // One tap on the forced card lifts the restriction, even though its tool is canceled
        // without a target. The blitzkrieg needs none and is planned by the click alone.
        Click(raid);
        stage.Press(stage.See<GenericToolView>().cancelButton);
        Click(blitz);
        Assert.IsType<BlitzkriegAction>(Assert.Single(Planned));
    }

    [Fact]
    public void A_refused_player_is_asked_for_again_and_leaving_the_chooser_puts_the_card_back()
    {
        Anna.MakeAllianceWith(match.Game.GetPlayerWithId(BEN)!, 1);
        Click(Deal(CardType.SABOTAGE));
        // Ben is bound by the alliance, so choosing him brings the message, and confirming it must
        // open the chooser again instead of dropping the card.
        stage.Press(stage.See<PlayerChooserItem>(item => item.Player.UserId == BEN).button);
        stage.Read(LocKey.PLAYER_HAS_FORCED_ALLIANCE);
        stage.Press(LocKey.OK);
        stage.See<ChooserView>();
        stage.StepSeconds(0.5);

        stage.Press(Key.ESCAPE);
        Assert.IsType<PlaceTroopTool>(match.ActiveTool);
        Assert.Empty(Planned);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The end-turn tool takes over while the chooser is open, once with no choice and once right
    /// after a choice was pressed. In both cases the chooser must close, one tool stays enabled and
    /// the sabotage is not planned.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void When_time_runs_out_in_a_chooser_no_second_tool_stays_on_and_a_late_choice_is_dropped(bool hasJustChosen)
    {
        Click(Deal(CardType.SABOTAGE));
        PlayerChooserItem choice = stage.See<PlayerChooserItem>();
        if (hasJustChosen)
            stage.Press(choice.button);

        match.Tools.Activate(match.GetPlayerTool(PlayerTools.END_TURN_TOOL));
        stage.SeeNo<ChooserView>();
        stage.StepSeconds(0.5);

        Assert.IsType<EndTurnTool>(Assert.Single(match.SceneObject.GetAllBelow<LocalPlayerTool>(), tool => tool.enabled));
        Assert.Empty(Planned);
    }

    [Fact]
    public void Troops_that_are_planned_to_leave_by_card_can_be_sent_elsewhere_instead()
    {
        // Three of the four troops are planned to fly. If the edit counted them as gone, only one
        // would be left and the same three could not be sent to Scandinavia.
        Land(GERMANY).Troops = 4;
        AirTransportAction airlift = Plan(new AirTransportAction(ANNA, GERMANY, BRAZIL, 3, 0), CardType.AIR_TRANSPORT);
        hand.Cards.Change(airlift, new AirTransportAction(ANNA, GERMANY, SCANDINAVIA, 3, 0));
        Assert.Equal((GERMANY, SCANDINAVIA, 3), (airlift.fromNationId, airlift.toNationId, airlift.troops));

        // The plan must be empty again, because the helper below expects its action to be the only
        // one.
        hand.Cards.TakeBack(airlift);
        Land(GERMANY).Troops = 2;
        KamikazeAction pilot = Plan(new KamikazeAction(match.Game, ANNA, GERMANY, RUSSIA, 0), CardType.KAMIKAZE);
        hand.Cards.Change(pilot, new CommsHackAction(ANNA, GERMANY, BRITAIN, 0));
        Assert.Equal(BRITAIN, pilot.toNationId);

        // Deals the card, writes its id into the wanted action, plays it and returns the action
        // that was really planned, which is the one to change afterwards.
        T Plan<T>(T wanted, CardType card) where T : RouteCardAction
        {
            wanted.cardId = table.Deal(ANNA, card);
            match.UpdateUserInterface();
            hand.Cards.Play(wanted);
            return Assert.IsType<T>(Assert.Single(Planned));
        }
    }

    [Fact]
    public void Nobody_is_told_of_a_teammate_when_he_aims_at_his_own_land()
    {
        Click(Deal(CardType.AIR_RAID));
        match.ActiveTool!.OnTap(Land(GERMANY));
        stage.Read(LocKey.GENERAL_TOOL_ERROR_OWN);
    }

    /// <summary>
    /// The new aim must keep the rolled value, or a player could aim again until the dice suit him.
    /// The indirect targets are worked out anew from the neighbours of Algeria, in the map's order.
    /// </summary>
    [Fact]
    public void A_strike_that_is_aimed_anew_keeps_its_dice_and_hits_the_new_neighbours()
    {
        Click(Deal(CardType.NUCLEAR_BOMB));
        match.ActiveTool!.OnTap(Land(RUSSIA));
        var strike = (NuclearAction)Planned[0];
        float luck = strike.random;

        match.Planner.StartEdit(strike);
        match.ActiveTool!.OnTap(Land(ALGERIA));

        Assert.Equal(luck, strike.random);
        Assert.Equal(Land(ALGERIA).ConnectingNations.Select(neighbour => neighbour.NationId), strike.indirectTargetIds);
    }

    /// <summary>
    /// The shot starts from a launcher that is itself only planned. Moving the launcher to
    /// Scandinavia moves the start of the shot, and taking it back empties the plan of both.
    /// </summary>
    [Fact]
    public void A_shot_follows_its_launcher_and_goes_with_it()
    {
        var launcher = new RocketsAction(match.Game, ANNA, GERMANY, Deal(CardType.ROCKETS).Id);
        match.UpdateUserInterface();
        hand.Cards.Play(launcher);
        hand.Cards.Play(new RocketAttackAction(match.Game, ANNA, GERMANY, RUSSIA));

        hand.Cards.Change(Planned.OfType<RocketsAction>().Single(), At(SCANDINAVIA)(table));
        Assert.Equal(SCANDINAVIA, Planned.OfType<RocketAttackAction>().Single().nationId);

        hand.Cards.TakeBack(Planned.OfType<RocketsAction>().Single());
        Assert.Empty(Planned);
    }

    /// <summary>
    /// Each throw must clear away the card before it. The last one is still there after 2.3 seconds
    /// and gone after 2.9.
    /// </summary>
    [Fact]
    public void No_thrown_card_stays_on_the_screen_when_the_next_one_comes_early()
    {
        match.cardThrows.ThrowCard(CardType.AIR_RAID, 1, rightSide: true);
        match.cardThrows.ThrowCounterCard(CardType.FLAK_TOWER, 1, rightSide: false);
        stage.StepSeconds(0.5);
        Assert.Equal([CardType.FLAK_TOWER], Eyes.All<ThrownCard>().Select(card => card.cardView.Type));

        match.cardThrows.ThrowCardCanceled(CardType.MEDIC, 1);
        stage.StepSeconds(2.3);
        Assert.Equal([CardType.MEDIC], Eyes.All<ThrownCard>().Select(card => card.cardView.Type));
        stage.StepSeconds(0.6);
        Assert.Empty(Eyes.All<ThrownCard>());
    }

    /// <summary>
    /// The reinforcements action only carries the territory to tap; its card id of 0 is never
    /// compared, and the table is ignored.
    /// </summary>
    private static Func<CardTable, PlayerAction> At(int territory) => _ => new ReinforcementsAction(ANNA, territory, 0);

    /// <summary>
    /// Puts the aim of an action into text and leaves out the class and the id of the played card,
    /// so a CommsHackAction can describe the new route of a kamikaze. Troops are added only for air
    /// transports, and actions without a case are described by their territory ids.
    /// </summary>
    private static string AimOf(PlayerAction action) => action switch
    {
        TerritoryCardAction card => $"{card.targetNationId}",
        RouteCardAction route => $"{route.fromNationId} to {route.toNationId} {(route as AirTransportAction)?.troops}",
        PlayerCardAction card => $"{card.targetPlayerId} {(card as StealCardAction)?.cardToStealId}",
        GiftNationAction gift => $"{gift.targetNationId} to {gift.targetPlayerId}",
        _ => string.Join(' ', action.GetNationIds()),
    };

    private Nation Land(int id) => match.Game.Map.GetNationWithId(id);

    private Card Deal(CardType type) => match.Game.GetCardWithId(table.Deal(ANNA, type))!;

    /// <summary>
    /// The deck item is found by card type, after a refresh that brings newly dealt cards into the
    /// deck.
    /// </summary>
    private void Click(Card card)
    {
        match.UpdateUserInterface();
        stage.Press(Deck.GetCardDeckItemFor(card.Type)!.UseCardButton);
    }
}
