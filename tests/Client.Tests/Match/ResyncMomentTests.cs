/*
 * Compares a resynced match with a script, a whole match that the rules have played once without
 * showing it. For each moment the test opens the script's state at START, lets Reach bring the
 * match to that moment, applies the state that the server would have by then and reads the screen.
 * PlayOn then follows the script to the end, where the final states must be equal. At last the
 * same state is opened in a new match, the orders that outlived the resync are given again, and
 * both readings must agree. The computer players are switched off throughout, because the script
 * holds their orders too.
 */
using System.Reflection;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// Replaces the state of a match at many moments of a round. Afterwards the match must look as if it had been opened with that state, and
/// must end as if nothing had happened.
/// </summary>
public sealed class ResyncMomentTests : IDisposable
{
    private const int YOU = 1;

    /// <summary>The first round in which the news open, and in which cards are played.</summary>
    private const int START = 2;

    /// <summary>
    /// Written on first use and shared by the cases of this class, which must therefore just read
    /// from it.
    /// </summary>
    private static readonly Lazy<Script> SCRIPT = new(Write);

    /// <summary>
    /// Actions that bring the planning of a round to a certain point. Reach runs them once, whereas
    /// the entries of PLAYBACK are conditions that it waits for. It looks here first, so a name may
    /// stand in just one of the two.
    /// </summary>
    private static readonly Dictionary<string, Action<ResyncMomentTests>> PLANNING = new()
    {
        ["the news are open"] = test => test.stage.StepUntil(() => test.Match.startTurnViewController.IsOpen),
        ["troops are planned"] = test => test.Match.PlayAction(test.Take<PlaceTroopAction>()),
        ["the wheel is open"] = test => test.Match.ActiveTool!.OnLongPress(test.Own),
        ["an attack looks for its target"] = test =>
        {
            var tool = (AttackOrTransferTool)test.Match.GetPlayerTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL)!;
            test.Match.ActivatePlayerTool(tool);
            Player you = test.stage.Game.GetLocalPlayer()!;
            // Arrows appear once the attack has its origin, so an own territory from which one may
            // attack is tapped first.
            tool.OnTap(test.stage.Game.Map.Nations.Find(nation => tool.IsSelectedNationValid(nation, you, out _)));
            Assert.NotEmpty(Arrows);
        },
        ["a card looks for its target"] = test => test.Match.UseTool(PlayerTools.AIR_RAID_TOOL, test.Hand(CardType.AIR_RAID)),
        ["a card has its target"] = test =>
        {
            // Goes one step further than the entry before: the card is in hand, and a tap on
            // foreign land gives it its target.
            test.Match.UseTool(PlayerTools.AIR_RAID_TOOL, test.Hand(CardType.AIR_RAID));
            test.Match.ActiveTool!.OnTap(test.stage.Game.Map.Nations.Find(nation => nation.OwnerId != YOU));
        },
        ["a card asks for a player"] = test =>
        {
            test.Match.UseTool(PlayerTools.SABOTAGE_TOOL, test.Hand(CardType.SABOTAGE));
            test.stage.StepUntil(test.Match.playerChooserViewController.IsOpen);
        },
        ["the map shows an objective"] = test => test.Match.ButtonClick_Objective(),
        ["the menu is open"] = test => test.Match.ButtonClick_Settings(),
        ["the turn has ended"] = test => test.PlanRest(YOU),
    };

    /// <summary>
    /// Conditions on a round that is being shown. Reach checks them while it steps, and the resync
    /// comes the first time that one holds.
    /// </summary>
    private static readonly Dictionary<string, Func<ResyncMomentTests, bool>> PLAYBACK = new()
    {
        ["the round is announced"] = test => test.Match.startRoundBanner.IsPlaying,
        ["troops are placed"] = test => test.Plays(action => action is PlaceTroopAction),
        ["an attack is on its way"] = test => test.Plays(action => action is AttackOrTransferAction),
        ["land is being conquered"] = test => test.Land.Any(land => land.Material.Look == Looks.CONQUEST),
        ["a card is played"] = test => test.Plays(action => action is CardAction),
        ["most orders have been played"] = test => test.Match.Queue.Count is > 0 and < 15,
        ["the players change their order"] = test => test.Match.Queue.Count == 0,
    };

    private readonly MatchStage stage = new();
    /// <summary>
    /// The orders for one round by user id. TakeOver reads them anew from the script's text, so
    /// PlayOn may remove some without changing the script.
    /// </summary>
    private Dictionary<long, List<PlayerAction>> plans = [];

    public static TheoryData<string, bool> Moments
    {
        // 10 moments of planning and 7 of playback, each with the hexagonal interface and without
        // it, make 34 cases.
        get
        {
            var all = new TheoryData<string, bool>();
            foreach (string moment in PLANNING.Keys.Concat(PLAYBACK.Keys))
            {
                all.Add(moment, true);
                all.Add(moment, false);
            }
            return all;
        }
    }

    private GameViewController Match => stage.Match;

    private Nation Own => stage.Game.Map.GetNationWithId(stage.Game.GetLocalPlayer()!.NationsOwnedIds[0]);

    private static IEnumerable<Arrow> Arrows => Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<Arrow>());

    private IEnumerable<MeshRenderer> Land =>
        Match.mapViewController.nationViewControllers.Select(view => view!.SceneObject.GetBelow<NationPartView>()!.meshRenderer);

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Moments))]
    public void A_resync_leaves_no_trace(string moment, bool isHexagonal)
    {
        // The settings are made before Open begins the match. The animation at the start of a turn
        // is on just for the moment that needs the news.
        SettingsController.NewInGameUI = isHexagonal;
        SettingsController.ActionAutofocus = false;
        SettingsController.StartTurnAnimation = moment == "the news are open";
        Open(START);
        int round = Reach(moment);

        // The index depends on the moment. During planning it is START, 2, the round that is
        // already open, so a plan can be kept. During playback it is 3, the state after the round
        // that is still being shown.
        Match.ApplyResync(SCRIPT.Value.States[round], null, showMessage: false);
        // Copied now, because playing on changes the plan; the second match needs exactly these
        // orders.
        List<PlayerAction> kept = [.. Match.GetTurnActionsForLocalPlayer()];
        string[] after = Read();

        PlayOn(round);
        Assert.Equal(SCRIPT.Value.States[^1], stage.Game.Write());

        stage.Leave();
        SettingsController.StartTurnAnimation = false;
        Open(round);
        stage.StepUntil(() => !Match.Opening.IsRunning);
        kept.ForEach(Do);
        string[] anew = Read();
        // Except finds lines that stand on one side alone, so it is needed in both directions:
        // first for traces that were left, then for things that are missing. It ignores order and
        // repeated lines.
        Assert.Equal([], after.Except(anew));
        Assert.Equal([], anew.Except(after));
        Assert.Empty(stage.Errors);
    }

    private static Script Write()
    {
        // The fixed seed must be set before the game is created, so that each run writes the same
        // script.
        RulesHost.Random = new Random(3);
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        // The cards that the planning moments use. Their levels stand at the same places in the
        // next list.
        settings.slotInfos[0].cards = [CardType.AIR_RAID, CardType.SABOTAGE];
        settings.slotInfos[0].cardLevels = [1, 1];
        settings.objectives = true;
        settings.maxAttackRounds = 5;
        settings.suddenDeath = false;
        Game game = Game.Create(BuiltInMaps.Read(settings.mapType), settings, GameContext.LOCAL);
        game.StartGame();
        var script = new Script(settings, [], []);
        while (!game.Finished)
        {
            script.States.Add(game.Write());
            // Plans for the human's slot as well, so that the tests know his orders for each
            // round.
            var planned = game.GetPlayersAlive()
                .ToDictionary(player => player.UserId, player => TurnTable.Plan(game, player, AIDifficulty.HARD));
            // Written before the round is played, so that the script holds the plans without the
            // outcomes that playing leaves in the orders.
            script.Plans.Add(RulesJson.Write(planned));
            RoundPlay.Play(game, RoundMerge.Merge(game, planned));
        }

        // The state after the last round. There is thus one state more than there are plans:
        // Plans[i] leads from States[i] to States[i + 1].
        script.States.Add(game.Write());
        return script;
    }

    private void Open(int round)
    {
        Script script = SCRIPT.Value;
        stage.Begin(script.Settings, gameJson: script.States[round]);
        // Has to follow Begin, because it switches off the computer players of the new match.
        TakeOver(round);
    }

    // The computer players do what the script says.
    private void TakeOver(int round)
    {
        Match.CpuPlayerControllers.ForEach(computer => computer.Disable());
        plans = RulesJson.Read<Dictionary<long, List<PlayerAction>>>(SCRIPT.Value.Plans[round]);
    }

    /// <returns>The round that the server has reached at this moment.</returns>
    private int Reach(string moment)
    {
        if (PLANNING.TryGetValue(moment, out Action<ResyncMomentTests>? reach))
        {
            // The news come up during the opening, so waiting for its end would miss them.
            if (moment != "the news are open")
                stage.StepUntil(() => !Match.Opening.IsRunning);
            reach(this);
            stage.Step(2);
            return START;
        }

        stage.StepUntil(() => !Match.Opening.IsRunning);
        // With the orders of all players in, the round starts to play. The server is then already
        // one round further than the screen, hence START + 1.
        PlanAll();
        stage.StepUntil(() => PLAYBACK[moment](this));
        return START + 1;
    }

    private void PlayOn(int round)
    {
        for (; !stage.Game.Finished; round++)
        {
            int number = stage.Game.RoundNumber;
            TakeOver(round);
            // What the resync kept is already planned and mustn't be given twice. If a placement
            // was kept, just the rest of the script's orders follow.
            plans[YOU].RemoveAll(IsPlanned);
            PlanAll();
            // The number may rise while orders are still being shown, so the queue must be empty
            // too. The last round ends the wait by finishing the game.
            stage.StepUntil(() => stage.Game.Finished || (stage.Game.RoundNumber > number && Match.Queue.Count == 0));
        }
    }

    /// <summary>
    /// Compares the written form, because after a resync and after reading the script the same
    /// order is a different object.
    /// </summary>
    private bool IsPlanned(PlayerAction action) =>
        Match.GetTurnActionsForLocalPlayer().Exists(planned => RulesJson.Write(planned) == RulesJson.Write(action));

    private void PlanAll() => plans.Keys.Reverse().ToList().ForEach(PlanRest);

    private void PlanRest(long userId) => plans[userId].ForEach(Do);

    private void Do(PlayerAction action)
    {
        // The local player ends his turn through EndTurn; the end of turn of the others is played
        // like any other order.
        if (action is EndTurnAction && action.UserId == YOU)
            Match.EndTurn(stage.Game.GetLocalPlayer()!);
        else
            Match.PlayAction(action);
    }

    /// <summary>
    /// Throws if the script has no such order for this round, which another seed could bring about.
    /// </summary>
    private T Take<T>() where T : PlayerAction => plans[YOU].OfType<T>().First();

    private Card Hand(CardType type) => stage.Game.GetLocalPlayer()!.Cards.Find(card => card.Type == type)!;

    /// <summary>
    /// The order must be running on the table, not just waiting in the queue.
    /// </summary>
    private bool Plays(Predicate<PlayerAction> isMeant) =>
        Match.Table.SceneObject.GetAllBelow<ActionViewController>().Exists(view => view.Running && isMeant(view.Action));

    /// <summary>All that a player can see, once nothing moves any more and the general, who speaks only once in a round, has gone.</summary>
    private string[] Read()
    {
        stage.Step(20);
        GeneralViewController.Instance.Hide();
        stage.Step(20);
        // Widgets are sorted, so that the order in which they were created doesn't matter. The
        // camera's position is rounded to whole units, so that tiny differences don't count.
        return
        [
            .. Eyes.All<Widget>().Select(widget => $"{widget.SceneObject.Path} {Describe(widget)}").Order(StringComparer.Ordinal),
            .. Match.mapViewController.nationViewControllers.Select(view => $"{view!.NationId} {Describe(view)} {Describe(view.TerritoryView)}"),
            $"{Arrows.Count()} arrows",
            $"camera at {Match.cameraController.CameraPosition:F0}",
            .. Land.Select(land => $"{land.Material.Look} {land.Values.Light} {land.Values.Glow}"),
        ];
    }

    /// <summary>
    /// Lists the public properties that are an enum, bool, int or string; others, such as floats
    /// and references, are left out. A new property of these types on a widget or territory view
    /// becomes part of the comparison by itself.
    /// </summary>
    private static string Describe(Component component) => string.Join(", ",
        from property in component.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
        where property.CanRead && property.GetIndexParameters().Length == 0
            && (property.PropertyType.IsEnum || ((Type[])[typeof(bool), typeof(int), typeof(string)]).Contains(property.PropertyType))
        select $"{property.Name}={property.GetValue(component)}");

    /// <summary>A match that is played without being shown: its state before each round and at the end, and what everybody plans.</summary>
    private sealed record Script(GameSettings Settings, List<string> States, List<string> Plans);
}
