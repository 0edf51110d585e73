using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Leads the player through a match, one step after the other. The match runs as any other; the steps only say what he may do, and when.
/// </summary>
public sealed class TutorialViewController : Component, INavigatable
{
    public const int VARIANT_10 = 10, VARIANT_11 = 11, VARIANT_12 = 12;

    private const float HAND_DELAY = 0.5f;

    public readonly GameViewController gameViewController;
    public readonly PlaceTroopTutorialTool placeTroopTutorialTool;
    public readonly AttackOrTransferTutorialTool attackOrTransferTutorialTool;
    public readonly AirStrikeTutorialTool airStrikeTutorialTool;
    public readonly ReinforceTutorialTool reinforceTutorialTool;

    /// <summary>The steps that are left. The first one is being performed.</summary>
    public readonly List<TutorialNode> tutorialNodes = [];

    /// <summary>The territories that the captain is speaking of.</summary>
    public int[] namedLand = [];

    private readonly HashSet<string> uniqueEventsLogged = [];
    private Routine? handHandle;
    private bool isLocking;

    public TutorialViewController(GameViewController match)
    {
        gameViewController = match;
        placeTroopTutorialTool = new(this, (PlaceTroopTool)match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!);
        attackOrTransferTutorialTool = new(this, (AttackOrTransferTool)match.Tools.Find(PlayerTools.ATTACK_OR_TRANSFER_TOOL)!);
        airStrikeTutorialTool = new(this, (AirRaidTool)match.Tools.Find(PlayerTools.AIR_RAID_TOOL)!);
        reinforceTutorialTool = new(this, (ReinforceTool)match.Tools.Find(PlayerTools.REINFORCEMENTS_TOOL)!);
    }

    public static int Variant => InformationController.SignedInUser?.accountInfo.GetTutorialVariant ?? 0;

    /// <summary>Whether the player may plan as he likes, because no step restricts him.</summary>
    public bool IsPlayerFree => PeekTutorialNode() is null or { LeavesPlayerFree: true };

    public bool AllowsTurnEnding => PeekTutorialNode() is null or { allowTurnEnding: true };

    public RectTransform ObjectiveButtonTransform => gameViewController.objectiveButton.Rect;

    public RectTransform changePhaseButton => gameViewController.endTurnButton.Rect;

    /// <summary>Starts the steps of the tutorial match, from its beginning or from a checkpoint.</summary>
    public void Begin(int checkpointId)
    {
        var steps = new TutorialSteps(gameViewController.mapViewController);
        tutorialNodes.AddRange(Variant > VARIANT_11 ? steps.CreateTutorial_0Steps(Variant) : steps.CreateTutorial11_0Steps());
        SetTutorialCheckPoint(checkpointId);
        Run([]);
    }

    public void CreateTutorialStepsForFixedMatch1() => Run(new TrainingSteps(gameViewController.mapViewController).CreateFirst(Variant));

    public void CreateTutorialStepsForFixedMatch2() => Run(TrainingSteps.CreateTutorialStepsForFixedMatch_2(Variant));

    public void Run(IEnumerable<TutorialNode> nodes)
    {
        tutorialNodes.AddRange(nodes);
        UIFocusController.Instance?.Push(this);
        StartRoutine(_Run());
    }

    public TutorialNode? PeekTutorialNode() => tutorialNodes.FirstOrDefault();

    public TutorialNode? PopTutorialNode()
    {
        TutorialNode? first = PeekTutorialNode();
        if (first is not null)
            tutorialNodes.RemoveAt(0);
        return first;
    }

    /// <summary>Removes the steps up to the checkpoint, except the first one, which enables the computer players.</summary>
    public void SetTutorialCheckPoint(int checkpointId)
    {
        int index = tutorialNodes.FindIndex(node => node is CheckPointNode checkpoint && checkpoint.checkpointId == checkpointId);
        if (checkpointId != 0 && index > 0)
            tutorialNodes.RemoveRange(1, index);
    }

    /// <summary>Null if the steps are over, or if this tool has no guided version.</summary>
    public LocalPlayerTool? GetGuidedTool(PlayerTools type) => PeekTutorialNode() is null ? null : type switch
    {
        PlayerTools.PLACE_TROOP_TOOL => placeTroopTutorialTool,
        PlayerTools.ATTACK_OR_TRANSFER_TOOL => attackOrTransferTutorialTool,
        PlayerTools.REINFORCEMENTS_TOOL => reinforceTutorialTool,
        PlayerTools.AIR_RAID_TOOL when gameViewController.Game.GameContext == GameContext.TUTORIAL => airStrikeTutorialTool,
        _ => null,
    };

    public void LogStep(string step, bool unique)
    {
        if (unique && !uniqueEventsLogged.Add(step))
            return;

        AnalyticsController.Instance.LogEvent(AnalyticsController.TUTORIAL_EVENT,
            new() { [AnalyticsController.STEP] = $"{Data.Instance.gameSettings!.gameName}_{step}" });
    }

    /// <summary>Returns a function that finds where the territory is on the screen when it is called.</summary>
    public Func<SKRect> FindOnScreen(int nationId)
    {
        SKRect land = FindLand(nationId);
        return () => OnScreen.Find(land, gameViewController.cameraController.camera);
    }

    /// <summary>Corrects the camera's move so that no panel covers these territories, nor those that the captain speaks of.</summary>
    public void KeepInSight(params IEnumerable<Nation> territories)
    {
        IEnumerable<int> all = territories.Select(territory => territory.NationId);
        if (CaptainViewController.Instance.IsVisible())
            all = all.Concat(namedLand);
        gameViewController.cameraController.KeepInSight(all.Select(FindLand).Aggregate(SKRect.Union));
    }

    /// <summary>The hand appears after a moment, so that the map can come to rest first.</summary>
    public void PointHand(NationViewController territory, HandDirection direction)
    {
        HideHand();
        handHandle = StartRoutine(_ShowHandAfterDelay(territory, direction));
    }

    public void PointFingerOn(NationViewController territory, HandDirection direction = HandDirection.RIGHT) =>
        HandIndicatorViewController.Instance.PointFingerOn(territory.GetTroopTransform().SceneObject, direction, Vector2.Zero,
            HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true, gameViewController.cameraController.camera);

    public void HideHand()
    {
        handHandle?.Stop();
        HandIndicatorViewController.Instance.Hide();
    }

    /// <summary>Ends the light on these territories, and hides the hand and the balloon.</summary>
    public void StopPointing(params IEnumerable<Nation> territories)
    {
        foreach (Nation territory in territories)
            gameViewController.mapViewController.GetNationViewController(territory.NationId)!.StopGlowAnimation(resetValue: true);
        gameViewController.mapBalloonHelpViewController.Hide();
        HideHand();
    }

    /// <param name="button">Null allows all buttons again.</param>
    public void SetAsOnlyClickableButton(Widget? button, bool childrenEnabled)
    {
        isLocking = button != null;
        CustomInputModule.Instance.AllowOnly(this, button?.SceneObject, childrenEnabled);
    }

    /// <summary>Drops the steps that are left, with everything that they have put on the screen.</summary>
    public void Abandon()
    {
        StopAllRoutines();
        tutorialNodes.Clear();
        LetGo();
        CaptainViewController.Instance?.Hide();
        GeneralViewController.Instance?.Hide();
        CutoutViewController.Instance?.Hide();
        HandIndicatorViewController.Instance?.Hide();
    }

    /// <summary>While a step restricts the player, the back key only closes what he has opened to read.</summary>
    public void HandleNavigationBack()
    {
        if (IsPlayerFree)
            gameViewController.HandleNavigationBack();
        else
            gameViewController.CloseInformation();
    }

    protected override void Awake()
    {
        LocalPlayerTool[] tools = [placeTroopTutorialTool, attackOrTransferTutorialTool, airStrikeTutorialTool, reinforceTutorialTool];
        foreach (LocalPlayerTool tool in tools)
            SceneObject.AddChild(new SceneObject(tool.GetType().Name, tool));
    }

    protected override void OnDestroy() => Abandon();

    private IEnumerator _Run()
    {
        GameViewController match = gameViewController;
        yield return null;   // the match begins its first round only after its mode, which has called this, is set up
        while (PeekTutorialNode() is { } node)
        {
            yield return Wait.Until(() => match.CanMakeActions(match.Game.GetLocalPlayer()!) && !match.IsPresentingModal());
            if (node.stepName is { Length: > 0 } name)
                LogStep(name, unique: false);
            match.ToolChanged.Invoke();   // updates the button that ends the turn, which depends on the step
            yield return node.Perform(this);
            PopTutorialNode();
        }

        LetGo();
        match.UpdateUserInterface();
    }

    private SKRect FindLand(int nationId)
    {
        SceneObject territory = gameViewController.mapViewController.GetNationViewController(nationId)!.SceneObject;
        SKRect land = GeometryUtils.GetBounds([.. territory.GetAllBelow<NationPartView>().SelectMany(part => part.outline)]);
        land.Offset(territory.Transform.Position.X, territory.Transform.Position.Y);
        return land;
    }

    private IEnumerator _ShowHandAfterDelay(NationViewController territory, HandDirection direction)
    {
        yield return Wait.Seconds(HAND_DELAY);
        PointFingerOn(territory, direction);
    }

    private void LetGo()
    {
        if (isLocking && CustomInputModule.HasInstance)
            SetAsOnlyClickableButton(null, childrenEnabled: true);
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
    }
}
