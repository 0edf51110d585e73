/*
 * Brings the parts around the map into chosen moments, from planning through a round's start and
 * its actions to victory and defeat. War enters a match after several rounds and waits for
 * planning, while Start keeps the opening map and only changes the round's number. Plan places
 * troops and orders for the local player, and PlayRound adds the end of the turn, after which
 * WaitForAttack steps the stage until another player attacks. Celebrate redistributes the land
 * before it opens the victory screen.
 */
using static EmberAndOath.Client.SampleMatch;

namespace EmberAndOath.Client;

/// <summary>The parts around the map in typical moments of a match, and with as much content as possible.</summary>
internal static class HudSamples
{
    /// <summary>
    /// Enough rounds for the map to differ from the opening, which samples with 0 rounds keep.
    /// </summary>
    private const int ROUNDS = 5;

    [Sample]
    public static void Planning(TestStage stage) => Plan(War(stage));

    [Sample]
    public static void PlanningAgainstTime(TestStage stage)
    {
        Plan(War(stage, names: LONG_NAMES));
        MatchTimerView timer = Scenes.FindFirst<RoundPlate>()!.Timer;
        timer.Show(42, isSpectator: false);
        // Gives the timer one step with its new time before the hint appears.
        stage.Step();
        timer.ShowHint();
    }

    [Sample]
    public static void TwoPlayers(TestStage stage) => Plan(War(stage, players: 2));

    /// <summary>Four portraits of the greatest size, which reach down to the height of the seal.</summary>
    [Sample]
    public static void FourPlayers(TestStage stage) => Plan(War(stage, players: 4));

    [Sample]
    public static void OrderTurns(TestStage stage)
    {
        GameViewController match = War(stage);
        List<Player> order = match.Game.GetPlayersInRoundOrder();
        // Moves the first three players to the end: an order of 1 to 6 becomes 4, 5, 6, 1, 2, 3,
        // so every portrait has to move. It needs at least three players.
        match.StartRoutine(match.headerPlayerListViewController._UpdateOrderAnimation([.. order[3..], .. order[..3]]));
    }

    [Sample]
    public static void Emotes(TestStage stage)
    {
        GameViewController match = War(stage);
        HeaderPlayerListViewController header = match.headerPlayerListViewController;
        EmoteType[] emotes = [EmoteType.ICON_SMILE, EmoteType.TEXT_WELL_PLAYED, EmoteType.ICON_THUMBS_UP_VIP, EmoteType.TEXT_HURRY_UP];
        // The four emotes go to the players 2 to 5 and the hint to 6, so no portrait has to show
        // two balloons.
        foreach ((int i, EmoteType emote) in emotes.Index())
            header.GetPlayerView(i + 2)!.ShowEmote(emote);
        header.ShowHint(6, Localization.Say(LocKey.YOUR_TEAMMATE));
    }

    [Sample]
    public static void PlannedActions(TestStage stage)
    {
        GameViewController match = War(stage);
        Plan(match);
        OpenPlan(stage, match);
    }

    [Sample]
    public static void ManyPlannedActions(TestStage stage)
    {
        GameViewController match = War(stage, names: LONG_NAMES);
        Player player = match.Game.GetLocalPlayer()!;
        // Pays for one more troop in each territory, so that Plan still has the usual
        // reinforcements: with 12 territories and 5 reinforcements there are 17, of which 12 are
        // placed here and 5 remain.
        player.Reinforcements += player.NationsOwnedIds.Count;
        player.NationsOwnedIds.ForEach(id => match.PlayAction(new PlaceTroopAction(player.UserId, id, 1)));
        Plan(match);
        OpenPlan(stage, match);
    }

    /// <summary>Another player points at a territory.</summary>
    [Sample]
    public static void Ping(TestStage stage)
    {
        GameViewController match = Start(stage);
        match.cameraController.mapBalloonPingHelpViewController!.Display(Localization.Say(PingAlertType.ATTACK.GetNameKey()),
            match.cameraController.MapViewController!.NationViewControllers[4]!, match.Game.Players[1], 0, 0);
    }

    [Sample]
    public static void Mission(TestStage stage) => War(stage).ButtonClick_Objective();

    [Sample]
    public static void MissionOnLand(TestStage stage)
    {
        GameSettings settings = Settings();
        settings.objectives = true;
        GameViewController match = Enter(stage, settings, ROUNDS).WaitForPlanning(stage);
        int oceania = match.mapViewController.MapData.regions.Find(region => region.nameLocKey == nameof(LocKey.OCEANIA))!.id;   // beside the portraits
        // Replaces the player's objective by the first one with a target in that region. The map
        // must have such an objective, or the lookup fails.
        match.Game.GetLocalPlayer()!.ObjectiveId =
            match.Game.Map.Objectives.Find(objective => objective.ConquestTargets.Exists(target => target.ContinentId == oceania))!.Id;
        match.ButtonClick_Objective();
    }

    [Sample]
    public static void MatchStart(TestStage stage)
    {
        GameViewController match = Enter(stage, Settings(), rounds: 0);
        match.startMatchAnimation.Show(match.Game.GetLocalPlayer()!);
    }

    [Sample]
    public static void RoundStart(TestStage stage) => OpenRound(stage, Enter(stage, Settings(), ROUNDS));

    [Sample]
    public static void RichRoundStart(TestStage stage)
    {
        GameViewController match = Enter(stage, Settings(names: LONG_NAMES), ROUNDS);
        Player player = match.Game.GetLocalPlayer()!;
        // The whole map, a factory, a handicap and four conquests are set before the round opens,
        // to give its panel as much as possible to list.
        match.Game.Map.Nations.ForEach(nation => Give(nation, player));
        player.warProductionFactories.Add(new WarProductionFactory { level = 1 });
        player.Handicap = 2;
        player.PreviousConqueredNationsInTurn = 4;
        OpenRound(stage, match);
    }

    [Sample]
    public static void RoundBegins(TestStage stage) => PlayRound(War(stage));

    [Sample]
    public static void RoundPlays(TestStage stage)
    {
        GameViewController match = War(stage);
        SettingsController.ShowRoundActionList = true;
        PlayRound(match);
        WaitForAttack(stage, match);
    }

    [Sample]
    public static void TurnEvent(TestStage stage)
    {
        GameViewController match = War(stage);
        PlayRound(match);
        WaitForAttack(stage, match);
        // Shows the toast together with the event, so that it can be seen whether they get in each
        // other's way.
        match.gameToastViewController.Show(LocKey.WARN_FORCED_ALLIANCE, 3);
        match.turnEventViewController.Open(ShotDown(), CardType.FLAK_TOWER, match.Game.Players[1]);
    }

    [Sample]
    public static void PlainTurnEvent(TestStage stage)
    {
        GameViewController match = War(stage);
        PlayRound(match);
        WaitForAttack(stage, match);
        // The same text without a card and without a player.
        match.turnEventViewController.Open(ShotDown(), CardType.NONE, null);
    }

    [Sample]
    public static void Victory(TestStage stage) => Celebrate(stage, War(stage));

    [Sample]
    public static void VictoryOfLongNames(TestStage stage) => Celebrate(stage, War(stage, names: LONG_NAMES));

    [Sample]
    public static void VictoryOfTeam(TestStage stage)
    {
        GameViewController match = War(stage);
        // Switching the flag after the match has begun is enough here, since the celebration reads
        // it only when it decides about the ranking.
        match.Game.gameSettings.teamGame = true;
        Celebrate(stage, match);
    }

    [Sample]
    public static void Fallen(TestStage stage)
    {
        GameViewController match = War(stage, names: LONG_NAMES);
        Player fallen = match.Game.GetPlayerWithId(2)!;
        // Reason and command center must be set before Show, because the message reads both as it
        // opens. Territory 3 provides the name for the text.
        fallen.LostReason = LostReason.LOST_REASON_COMMAND_CENTER;
        fallen.CommandCenterNationId = 3;
        match.playerLostViewController.Show(fallen, match, null);
    }

    /// <summary>A match whose map is as at the beginning, though it is in round 4.</summary>
    internal static GameViewController Start(
        TestStage stage, int players = 6, string[]? names = null, MapType map = MapType.CLASSIC_WORLD, Action<GameSettings>? change = null)
    {
        GameSettings settings = Settings(players, names, map);
        // The caller's changes come before Enter, so that the match already starts with them.
        change?.Invoke(settings);
        GameViewController match = Enter(stage, settings, rounds: 0).WaitForPlanning(stage);
        match.Game.GetLocalPlayer()!.Energy = 45;
        match.Game.AttackRoundNumber = 4;
        // Setting the number alone tells nobody, so the event is raised by hand for those who
        // follow the rounds.
        EventsManager.Instance.OnRoundStarted.Invoke(match.Game);
        match.UpdateUserInterface();
        return match;
    }

    private static GameViewController War(TestStage stage, int players = 6, string[]? names = null) =>
        Enter(stage, Settings(players, names), ROUNDS).WaitForPlanning(stage);

    // Places the troops at two borders, plays a card and attacks across both.
    private static void Plan(GameViewController match)
    {
        Game game = match.Game;
        Player player = game.GetLocalPlayer()!;
        // The id 900 must agree with the one that the ReinforcementsAction below plays.
        player.Cards = [new Card(900, CardType.REINFORCEMENTS, 2)];
        (Nation From, Nation To)[] borders =
        [
            .. game.Map.GetNations(player.NationsOwnedIds).OrderByDescending(nation => nation.Troops)
                .SelectMany(from => from.ConnectingNations.Where(to => to.Owner != player).Take(1).Select(to => (from, to))).Take(2),
        ];
        // The borders start from the strongest territories of the player that touch foreign land,
        // each paired with its first foreign neighbour. The code below needs two of them, as it
        // uses both indexes.
        int troops = PlayerUtils.GetReinforcements(game, match.GetTurnActionsForLocalPlayer(), player.UserId);
        // Seven troops are split into 6 for the first border and 1 for the second. A single troop
        // can't serve both, so nothing is placed then.
        if (troops > 1)
        {
            match.PlayAction(new PlaceTroopAction(player.UserId, borders[0].From.NationId, troops - 1));
            match.PlayAction(new PlaceTroopAction(player.UserId, borders[1].From.NationId, 1));
        }

        match.PlayAction(new ReinforcementsAction(player.UserId, borders[1].From.NationId, 900));
        foreach ((Nation from, Nation to) in borders)
        {
            // Counts with the actions planned so far, so placed troops are included. A territory
            // with 8 sends 7 and keeps 1; with only 1 the result would be 0, and Math.Max raises
            // it to 1.
            int free = NationUtils.GetTroopsAfterActions(game, match.GetTurnActionsForLocalPlayer(), from.NationId) - 1;
            match.PlayAction(new AttackOrTransferAction(game, player.UserId, from.NationId, to.NationId, Math.Max(1, free)));
        }
    }

    private static void OpenPlan(TestStage stage, GameViewController match)
    {
        TurnActionListViewController list = match.turnActionListViewController;
        list.Show();
        // Gives the list half a second to open before the last planned action is highlighted. At
        // least one action must have been planned.
        stage.StepSeconds(0.5);
        list.HighlightAction(match.GetTurnActionsForLocalPlayer()[^1]);
    }

    private static void OpenRound(TestStage stage, GameViewController match)
    {
        // The setting has to be on before the stage moves, as the loop has no other end than the
        // opened panel.
        SettingsController.StartTurnAnimation = true;
        while (!match.startTurnViewController.IsOpen)
            stage.Step();
    }

    private static void PlayRound(GameViewController match)
    {
        Plan(match);
        match.PlayAction(new EndTurnAction(match.Game.GetLocalPlayer()!.UserId, false));
    }

    private static void WaitForAttack(TestStage stage, GameViewController match)
    {
        bool isAttacking = false;
        // Attacks of the local player don't count, so the wait goes on past his own orders until
        // somebody else's begins.
        EventsManager.Instance.OnActionBeganExecution += (game, action) =>
            isAttacking |= action is AttackOrTransferAction && !game.IsPlayerLocal(action.GetActionOrigin(game));
        // An empty queue ends the wait too, so a round without such an attack doesn't hang.
        while (!isAttacking && match.Queue.Count > 0)
            stage.Step(seconds: 0.1);
    }

    // The winner gets most territories, and two players have none left.
    private static void Celebrate(TestStage stage, GameViewController match)
    {
        Game game = match.Game;
        Player winner = game.GetLocalPlayer()!;
        // With six players, 5 and 6 lose everything and the others keep at most their territories
        // with odd ids.
        foreach (Nation nation in game.Map.Nations.Where(nation => nation.Owner is { UserId: > 4 } || nation.NationId % 2 == 0))
            Give(nation, winner);
        // Runs after the land is dealt out, since it finds the losers by their empty lists.
        game.Players.FindAll(player => player.NationsOwnedIds.Count == 0).ForEach(player => player.SetPlayerLost(LostReason.LOST_REASON_KILLED));
        match.mapViewController.UpdateAll();
        match.Tools.Activate(null);
        match.endAnimationViewController.Show(game, match);
        // Lets the celebration run for two seconds, so the sample shows more than its first
        // moment.
        stage.StepSeconds(2);
    }

    private static void Give(Nation nation, Player player)
    {
        // The former owner must give up the id before Owner changes, or he could no longer be
        // found. Land without an owner skips this step, and land that the player already has is
        // removed and added again, so it isn't listed twice.
        nation.Owner?.NationsOwnedIds.Remove(nation.NationId);
        nation.Owner = player;
        player.AddNationOwned(nation.NationId);
    }

    private static string ShotDown() => Localization.Say(LocKey.DESTROYED_BY_FLAK_TOWER, CardType.FLAK_TOWER.GetCooldown(0));
}
