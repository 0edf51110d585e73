namespace EmberAndOath.Client;

/// <summary>Each tool at work, in the steps in which a player sees it.</summary>
internal static class ToolSamples
{
    [Sample]
    public static void PlaceTroops(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        Nation home = OwnTerritory(match);
        for (int i = 0; i < 3; i++)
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
        stage.Press(Key.ENTER);   // the first one is warned of its chance
        match.StartEditAction(match.GetTurnActionsForLocalPlayer().Find(action => action is AttackOrTransferAction)!);
    }

    [Sample]
    public static void FirstTerritory(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.selectNations = true);
        match.ActiveTool!.OnTap(match.Game.Map.Nations[8]);
    }

    [Sample]
    public static void Headquarters(TestStage stage) => HudSamples.Start(stage, change: settings => settings.withCommandCenter = true);

    [Sample]
    public static void Mission(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.objectives = true);
        match.Game.GetLocalPlayer()!.ObjectiveId = 0;
        match.UpdateUserInterface();
    }

    private static GameViewController StartAttacking(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        Player player = match.Game.GetLocalPlayer()!;
        int troops = PlayerUtils.GetReinforcements(match.Game, [], player.UserId);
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

    internal static (Nation From, Nation To) Border(GameViewController match) => match.Game.Map.GetNations(match.Game.GetLocalPlayer()!.NationsOwnedIds)
        .SelectMany(from => from.ConnectingNations.Select(to => (from, to))).First(pair => pair.to.Owner != pair.from.Owner);
}
