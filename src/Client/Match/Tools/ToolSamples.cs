/*
 * Brings matches into states that show the tools for troops, attacks, first territories,
 * headquarters and missions. Each sample starts a match through a helper, and most then act on
 * match.ActiveTool as a player would, by taps and long presses. The active tool depends on the
 * phase, so StartAttacking first places all reinforcements and ChooseMission first prepares the
 * player. Border supplies the territories for most samples: an own one and a neighbour of another
 * owner.
 */
namespace EmberAndOath.Client;

/// <summary>The tools that place troops, attack, and choose a territory or an objective.</summary>
internal static class ToolSamples
{
    [Sample]
    public static void PlaceTroops(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        Nation home = OwnTerritory(match);
        // The second tap finds the placement of the first and raises it, so the result is one
        // order of 2 troops, not two orders of 1.
        for (int i = 0; i < 2; i++)
            match.ActiveTool!.OnTap(home);
    }

    [Sample]
    public static void PlaceWithWheel(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        match.ActiveTool!.OnLongPress(OwnTerritory(match));
    }

    [Sample]
    public static void WhereTroopsComeFrom(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        ((PlaceTroopTool)match.ActiveTool!).breakdown.breakdownButton.Submit();
    }

    [Sample]
    public static void WhereManyTroopsComeFrom(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.slotInfos[0].handicap = 3);
        var table = new CardTable(match.Game);
        foreach (Nation nation in match.Game.Map.Nations.FindAll(nation => nation.NationId != CardTable.RUSSIA))
            table.Give(nation.NationId, CardTable.ANNA, 3);
        // The number is set before the breakdown is opened, because the rows are worked out at
        // that moment and don't follow later changes.
        match.Game.GetLocalPlayer()!.Reinforcements = 4;
        match.PlayAction(new WarProductionAction(CardTable.ANNA, table.Deal(CardTable.ANNA, CardType.WAR_PRODUCTION)));
        match.mapViewController.UpdateAll();
        ((PlaceTroopTool)match.ActiveTool!).breakdown.breakdownButton.Submit();
    }

    [Sample]
    public static void Militia(TestStage stage)
    {
        GameViewController match = HandSamples.Deal(stage, [CardType.DEFENSE_BONUS]);
        // Using the card comes first, so that the long press reaches the tool of the card and not
        // the one for the round's reinforcements.
        match.CardDeckView.UseCard(match.Game.GetLocalPlayer()!.Cards[0]);
        match.ActiveTool!.OnLongPress(OwnTerritory(match));
    }

    [Sample]
    public static void AttackBetweenLongestNames(TestStage stage)
    {
        // All connections of the map compete, whoever owns their ends. The winner has the longest
        // two shown names together, and on a tie the first one found is taken.
        GameViewController match = StartAttacking(stage);
        (Nation from, Nation to) = Ways(match.Game.Map.Nations).MaxBy(way => LengthOf(way.From) + LengthOf(way.To));
        // The ends go to different players, so that the way is an attack and not a transfer
        // between own territories.
        var table = new CardTable(match.Game);
        table.Give(from.NationId, CardTable.ANNA, 128);
        table.Give(to.NationId, CardTable.BEN, 99);
        // The table has changed the territories without a tool, so the map is refreshed before the
        // taps.
        match.mapViewController.UpdateAll();
        match.ActiveTool!.OnTap(from);
        match.ActiveTool!.OnTap(to);

        int LengthOf(Nation nation) => match.mapViewController.GetNationName(nation.NationId).Length;
    }

    [Sample]
    public static void AttackFrom(TestStage stage)
    {
        GameViewController match = StartAttacking(stage);
        match.ActiveTool!.OnTap(Border(match).From);
    }

    [Sample]
    public static void Attack(TestStage stage) => Aim(StartAttacking(stage));

    [Sample]
    public static void DarkMap(TestStage stage)
    {
        GameViewController match = StartAttacking(stage);
        SettingsController.DarkUnselectableTerritories = true;
        match.ActiveTool!.OnTap(Border(match).From);
    }

    [Sample]
    public static void ChangePlannedAttack(TestStage stage)
    {
        GameViewController match = StartAttacking(stage);
        Aim(match);
        stage.Press(Key.DIGIT_4);
        stage.Press(Key.ENTER);
        stage.Press(Key.ENTER);   // the first press has only shown the warning of a low chance
        // Only a confirmed attack is among the turn's actions, so the key presses above must come
        // first. Without them, Find would return null.
        match.Planner.StartEdit(match.GetTurnActionsForLocalPlayer().Find(action => action is AttackOrTransferAction)!);
    }

    [Sample]
    public static void FirstTerritory(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.selectNations = true);
        // The index counts positions in the map's list and isn't a NationId. The map needs at
        // least nine territories.
        match.ActiveTool!.OnTap(match.Game.Map.Nations[8]);
    }

    [Sample]
    public static void Headquarters(TestStage stage) => HudSamples.Start(stage, change: settings => settings.withCommandCenter = true);

    [Sample]
    public static void Mission(TestStage stage) => ChooseMission(stage);

    [Sample]
    public static void LongestMissions(TestStage stage)
    {
        GameViewController match = ChooseMission(stage);
        // The tool's choice is shown again with the two objectives that have the most conquest
        // targets. The empty callback makes picking one do nothing.
        List<Objective> longest = [.. match.Game.Map.Objectives.OrderByDescending(mission => mission.ConquestTargets.Count).Take(2)];
        ((SelectObjectiveTool)match.ActiveTool!).choice.Show(longest, match.mapViewController, static _ => { });
    }

    private static GameViewController ChooseMission(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.objectives = true);
        // The player is changed directly, so UpdateUserInterface must follow. LongestMissions
        // relies on the active tool being a SelectObjectiveTool afterwards.
        match.Game.GetLocalPlayer()!.ObjectiveId = 0;
        match.UpdateUserInterface();
        return match;
    }

    private static GameViewController StartAttacking(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        Player player = match.Game.GetLocalPlayer()!;
        int troops = PlayerUtils.GetReinforcements(match.Game, [], player.UserId);
        // One order uses up all reinforcements, so that the match goes on to the attack. They
        // stand on the same territory from which Aim and AttackFrom start, because Border gives
        // the same pair while owners and order stay the same.
        match.PlayAction(new PlaceTroopAction(player.UserId, Border(match).From.NationId, troops));
        return match;
    }

    private static void Aim(GameViewController match)
    {
        (Nation from, Nation to) = Border(match);
        match.ActiveTool!.OnTap(from);
        match.ActiveTool!.OnTap(to);
    }

    private static Nation OwnTerritory(GameViewController match) => Border(match).From;

    /// <summary>
    /// Takes the first way from an own territory to one with another owner. First throws if the
    /// player has no such neighbour, so the samples need a match in which he has one.
    /// </summary>
    internal static (Nation From, Nation To) Border(GameViewController match) =>
        Ways(match.Game.Map.GetNations(match.Game.GetLocalPlayer()!.NationsOwnedIds)).First(way => way.To.Owner != way.From.Owner);

    /// <summary>
    /// Gives one pair for each direction: two territories that list each other appear both as (a,
    /// b) and as (b, a).
    /// </summary>
    private static IEnumerable<(Nation From, Nation To)> Ways(List<Nation> sources) =>
        sources.SelectMany(from => from.ConnectingNations.Select(to => (from, to)));
}
