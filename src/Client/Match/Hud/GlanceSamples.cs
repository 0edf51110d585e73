/*
 * Sets up matches in which land, orders and running actions can be judged by eye. War enters a
 * match, waits for planning and has Deal give the local player a fixed hand; each sample then
 * changes the game or plays actions on top. Samples that write to territories directly call
 * UpdateAll afterwards, and before they play actions, so that the map shows the new state.
 */
using static EmberAndOath.Client.SampleMatch;

namespace EmberAndOath.Client;

/// <summary>What a player must see at a glance: his own land, what he has planned, and what is happening.</summary>
internal static class GlanceSamples
{
    private const int ROUNDS = 5;

    /// <summary>Six orders, three of them from one territory.</summary>
    [Sample]
    public static void Orders(TestStage stage) => SamplePlan.Crowd(War(stage));

    [Sample]
    public static void OrdersFromNear(TestStage stage)
    {
        // Crowd returns the territory that the camera moves to, so the orders are placed first.
        // The move is immediate, so no camera flight has to be waited for.
        GameViewController match = War(stage);
        match.cameraController.MoveToNation(SamplePlan.Crowd(match), 0.45f, immediate: true);
    }

    /// <summary>Arrows between territories that lie close together.</summary>
    [Sample]
    public static void OrdersOnDenseMap(TestStage stage) => SamplePlan.Crowd(War(stage, MapType.STALINGRAD));

    [Sample]
    public static void DenseMap(TestStage stage) => War(stage, MapType.STALINGRAD);

    /// <summary>The map makes room for an open hand.</summary>
    [Sample]
    public static void HandOpen(TestStage stage)
    {
        // Deal hides the deck, so this sample has to show it again.
        GameViewController match = War(stage, MapType.EUROPEAN_THEATER);
        match.CardDeckView.Show(immediate: true);
    }

    /// <summary>The marks of a territory must hang on its own chip, not on the neighbour's.</summary>
    [Sample]
    public static void Marks(TestStage stage)
    {
        GameViewController match = War(stage);
        foreach ((int i, Nation nation) in match.Game.Map.Nations.Index())
        {
            // Within six territories every combination occurs: index 0 has only ammunition, 1 only
            // a blockade, 2 neither and 3 both.
            nation.BlockadeDuration = i % 2;
            nation.ArtilleryAmmo = i % 3 == 0 ? 2 : 0;
        }

        // Takes the first territory of each player, so every player must still own one.
        match.Game.Players.ForEach(player => player.CommandCenterNationId = player.NationsOwnedIds[0]);
        match.mapViewController.UpdateAll();
    }

    /// <summary>An attack whose shortest way leads over the edge of the map.</summary>
    [Sample]
    public static void RoundTheWorld(TestStage stage)
    {
        GameViewController match = War(stage);
        Game game = match.Game;
        Player player = game.GetLocalPlayer()!;
        (Nation from, Nation to) = game.Map.Nations
            .SelectMany(nation => nation.ConnectingNations.Select(other => (nation, other)))
            .MaxBy(pair => MathF.Abs(PlaceOf(pair.nation) - PlaceOf(pair.other)));
        from.Owner = player;
        // Nine troops are enough to send 6 and keep 3.
        from.Troops = 9;
        match.mapViewController.UpdateAll();
        match.PlayAction(new AttackOrTransferAction(game, player.UserId, from.NationId, to.NationId, 6));

        // Only X counts: two connected territories whose chips are farthest apart sideways are the
        // ones joined over the edge of the map.
        float PlaceOf(Nation nation) => match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition().X;
    }

    /// <summary>Attacks between the territories whose chips lie closest together.</summary>
    [Sample]
    public static void Neighbours(TestStage stage) => PlanBetweenNeighbours(War(stage));

    [Sample]
    public static void NeighboursInThePacific(TestStage stage) => PlanBetweenNeighbours(War(stage, MapType.PACIFIC_THEATER));

    /// <summary>
    /// Goes through the connected pairs from the closest to the farthest and takes up to nine that
    /// share no territory. If 3 to 7 is taken, both 7 to 3 and 7 to 8 are skipped, so no territory
    /// is given two owners or two orders.
    /// </summary>
    private static void PlanBetweenNeighbours(GameViewController match)
    {
        Game game = match.Game;
        Player player = game.GetLocalPlayer()!;
        HashSet<int> used = [];
        List<(Nation From, Nation To)> moves = [];
        foreach ((Nation from, Nation to) in game.Map.Nations
            .SelectMany(nation => nation.ConnectingNations.Select(other => (nation, other)))
            .OrderBy(pair => System.Numerics.Vector3.Distance(PlaceOf(pair.nation), PlaceOf(pair.other))))
        {
            if (moves.Count == 9 || used.Contains(from.NationId) || used.Contains(to.NationId))
                continue;
            used.Add(from.NationId);
            used.Add(to.NationId);
            moves.Add((from, to));
            from.Owner = player;
            from.Troops = 9;
            // The target goes to the first other player, so that the move is an attack and not a
            // transfer.
            to.Owner = game.Players.Find(other => other != player)!;
        }

        // Sets the limit to the number of collected moves, so that it doesn't fall short of them.
        player.MaxAttackOrMoveCount = moves.Count;
        // Actions are played only after all owners and troops are set and the map is updated,
        // hence the second loop.
        match.mapViewController.UpdateAll();
        foreach ((Nation from, Nation to) in moves)
            match.PlayAction(new AttackOrTransferAction(game, player.UserId, from.NationId, to.NationId, 6));

        System.Numerics.Vector3 PlaceOf(Nation nation) => match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition();
    }

    [Sample]
    public static void Teams(TestStage stage)
    {
        GameSettings settings = Settings(players: 4);
        settings.teamGame = true;
        settings.teamAmount = 2;
        // Slots 0 and 2 form one team, 1 and 3 the other. The slots must be divided before Enter
        // starts the match with these settings.
        foreach ((int i, SlotInfo slot) in settings.slotInfos.Index())
            slot.teamId = i % 2;
        SamplePlan.Crowd(Deal(Enter(stage, settings, ROUNDS).WaitForPlanning(stage)), attacksFromHub: 1, orders: 4);
    }

    /// <summary>An attack of the local player while it is played, beside the list of the round's actions.</summary>
    [Sample]
    public static void RoundPlays(TestStage stage)
    {
        GameViewController match = War(stage);
        SettingsController.ShowRoundActionList = true;
        SamplePlan.Crowd(match);
        long userId = match.Game.GetLocalPlayer()!.UserId;
        bool hasBegun = false;
        // Listens before the turn ends, or the beginning of the attack could be missed. Later
        // actions can't reset the flag, as it is only ever combined by or.
        EventsManager.Instance.OnActionBeganExecution += (game, action) =>
            hasBegun |= action is AttackOrTransferAction && action.UserId == userId;
        match.PlayAction(new EndTurnAction(userId, false));
        // Stops as well when the queue is empty, so the sample ends even if the attack is never
        // played.
        while (!hasBegun && match.Queue.Count > 0)
            stage.Step();
        // Goes a little way into the attack and then stops the game's time, which leaves the
        // picture in the middle of the movement.
        stage.StepSeconds(0.28);
        GameTime.Scale = 0;
    }

    private static GameViewController War(TestStage stage, MapType map = MapType.CLASSIC_WORLD) =>
        Deal(Enter(stage, Settings(map: map), ROUNDS).WaitForPlanning(stage));

    private static GameViewController Deal(GameViewController match)
    {
        CardType[] hand =
            [CardType.REINFORCEMENTS, CardType.PARATROOPERS, CardType.KAMIKAZE, CardType.FLAK_TOWER, CardType.SABOTAGE, CardType.AIR_TRANSPORT];
        // Replaces the hand by six cards with the ids 900 to 905, so the samples don't depend on
        // what was drawn. The interface is updated afterwards to show them.
        match.Game.GetLocalPlayer()!.Cards = [.. hand.Select((type, i) => new Card(900 + i, type, 2))];
        match.CardDeckView.Hide(immediate: true);
        match.UpdateUserInterface();
        return match;
    }
}
