namespace EmberAndOath.Client;

/// <summary>The tools of a match, in a honeycomb at the upper left.</summary>
public sealed class MatchTools : Component
{
    /// <summary>What the button of the mission can do to be noticed, and how it stops.</summary>
    public const string SHINE = "shine", REST = "rest";

    private const float LEFT = 43, TOP = 45, SHINE_PAUSE = 1.2f;

    private readonly ToolButton menu = new() { Symbol = "Menu" }, map = new() { Symbol = "Map" }, info = new() { Symbol = "Statistics" },
        actions = new() { Symbol = "Orders" }, objective = new() { Symbol = "Objective" };

    private AnimController actionsButtonAnimationController = null!, buttonsAnimationController = null!;

    public required GameViewController GameViewController { get; init; }

    public required TurnActionListViewController TurnActionListViewController { get; init; }

    public static MatchTools Build(SceneObject parent, GameViewController match, TurnActionListViewController list)
    {
        var tools = new MatchTools { GameViewController = match, TurnActionListViewController = list };
        var group = new Group();
        var box = new Box { Place = Place.Fill(), Behaviours = [group] };
        ToolButton[] buttons = [tools.menu, tools.map, tools.info, tools.actions, tools.objective];
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].Place = Place.At(Spot.TOP_LEFT, LEFT + i % 2 * ToolButton.STEP_ACROSS, TOP + i * ToolButton.STEP_DOWN);
            box.AddChild(buttons[i]);
        }

        tools.actionsButtonAnimationController = tools.actions.SceneObject.Add(new AnimController { animations = { Motion.Pulse(tools.actions.Transform) } });
        match.actionsButton = tools.actions.Rect;
        Transform mission = tools.objective.Transform;
        var shine = new Anim(SHINE)
        {
            new ScaleAnim { targetTransform = mission, fromScale = 1, toScale = 1.2f, duration = Motion.SLOW, curve = Motion.ThereAndBack },
            new WaitAnim { delay = SHINE_PAUSE },
        };
        shine.loop = true;
        match.objectiveShinyEffect = tools.objective.SceneObject.Add(new AnimController { animations = { shine, new Anim(REST) { new ScaleAnim { targetTransform = mission } } } });
        tools.buttonsAnimationController = box.SceneObject.Add(Motion.SlideFrom(Spot.LEFT, group, box.Rect));
        parent.AddChild(new Box { Name = "Tools", Place = Place.Fill(), Behaviours = [tools], Children = [box] });
        return tools;
    }

    protected override void Awake()
    {
        menu.onClick += GameViewController.ButtonClick_Settings;
        map.onClick += GameViewController.ButtonClick_MapInfo;
        info.onClick += GameViewController.ButtonClick_PlayerInfo;
        actions.onClick += TurnActionListViewController.ButtonClick_ShowActions;
        objective.onClick += GameViewController.ButtonClick_Objective;
        GameViewController.ActionCountChanged += ShowActionCount;
        GameViewController.MapModeChanged += FollowMapMode;
        objective.Active = false;
    }

    protected override void OnDestroy()
    {
        GameViewController.ActionCountChanged -= ShowActionCount;
        GameViewController.MapModeChanged -= FollowMapMode;
    }

    private void ShowActionCount(int count, bool pulse)
    {
        actions.Count = count;
        objective.Active = GameViewController.Game is { gameSettings.objectives: true } game && game.GetPointOfViewPlayer() != null;
        if (pulse)
            actionsButtonAnimationController.PlayAnimation(AnimConstants.PulseKey, null, animationFromCurrentState: false, disableOnFinish: false);
    }

    // A mission has the map to itself.
    private void FollowMapMode()
    {
        map.IsSelected = GameViewController.MapInfoMode;
        bool isHidden = GameViewController.ObjectiveInfoMode;
        if (isHidden == buttonsAnimationController.SceneObject.Active)
            buttonsAnimationController.PlayAnimation(isHidden ? AnimConstants.CloseKey : AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: isHidden);
    }
}
