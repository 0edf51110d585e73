using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The buttons at the upper left of a match: menu, map, players, planned actions and, in the hexagonal layout, objective.</summary>
public sealed class MatchTools : Component
{
    /// <summary>The animations of the objective's button: <see cref="SHINE"/> draws attention to it, <see cref="REST"/> ends that.</summary>
    public const string SHINE = "shine", REST = "rest";

    private const int TOOLS = 4;
    private const int SHINES = 3;   // no more, because drawing them all the time is slow without a graphics card
    private const float LEFT = 43, TOP = 45, SQUARE_STEP = 170, SHINE_PAUSE = 1.2f;

    private readonly ToolButton menu, map, info, actions;
    private readonly GameViewController match;
    private readonly AnimController actionsButtonAnimationController, buttonsAnimationController;
    private readonly Box box = new() { Place = Place.Fill() };

    /// <summary>Null in the older layout, where it belongs to the deck.</summary>
    private ToolButton? hexObjectiveButtonGo;

    private bool isHidden;

    private MatchTools(GameViewController match, bool isSquare, Func<int, Place> placeOf)
    {
        this.match = match;
        menu = Add("Menu", 0);
        map = Add("Map", 1);
        info = Add("Statistics", 2);
        actions = Add("Orders", 3);
        actionsButtonAnimationController = actions.SceneObject.Add(new AnimController { animations = { Motion.Pulse(actions.Transform) } });
        buttonsAnimationController = box.SceneObject.Add(Motion.SlideFrom(Spot.LEFT, box.SceneObject.Add(new Group()), box.Rect));
        match.actionsButton = actions.Rect;

        ToolButton Add(string symbol, int index) =>
            box.AddChild(new ToolButton { IsSquare = isSquare, Symbol = symbol, Place = placeOf(index) });
    }

    public static void BuildHoneycomb(SceneObject parent, GameViewController match)
    {
        var tools = new MatchTools(match, isSquare: false, PlaceOf);
        tools.hexObjectiveButtonGo = tools.box.AddChild(new ToolButton { Symbol = "Objective", Active = false, Place = PlaceOf(4) });
        tools.hexObjectiveButtonGo.onClick += match.ButtonClick_Objective;
        UseAsObjectiveButton(tools.hexObjectiveButtonGo, match, growth: 1.2f);
        tools.AddTo(parent, new Vector2(ToolButton.STEP_ACROSS, (TOOLS - 1) * ToolButton.STEP_DOWN));

        static Place PlaceOf(int index) =>
            Place.At(Spot.TOP_LEFT, LEFT + index % 2 * ToolButton.STEP_ACROSS, TOP + index * ToolButton.STEP_DOWN);
    }

    public static void BuildSquare(SceneObject parent, GameViewController match, int columns) => new MatchTools(match, isSquare: true,
        index => Place.At(Spot.TOP_LEFT, LEFT + index % columns * SQUARE_STEP, TOP + index / columns * SQUARE_STEP))
        .AddTo(parent, new Vector2(columns - 1, TOOLS / columns - 1) * SQUARE_STEP);

    /// <param name="growth">The scale up to which the button grows while it shines.</param>
    public static void UseAsObjectiveButton(Button button, GameViewController match, float growth)
    {
        var shine = new Anim(SHINE);
        for (int i = 0; i < SHINES; i++)
        {
            shine.Add(new ScaleAnim
            {
                targetTransform = button.Transform, fromScale = 1, toScale = growth, delay = i * SHINE_PAUSE, duration = Motion.SLOW,
                curve = Motion.ThereAndBack,
            });
        }

        var rest = new Anim(REST) { new ScaleAnim { targetTransform = button.Transform } };
        match.objectiveButton = button;
        match.objectiveShinyEffect = button.SceneObject.Add(new AnimController { animations = { shine, rest } });
    }

    protected override void Awake()
    {
        menu.onClick += match.ButtonClick_Settings;
        map.onClick += match.ButtonClick_MapInfo;
        info.onClick += match.ButtonClick_PlayerInfo;
        actions.onClick += match.turnActionListViewController.ButtonClick_ShowActions;
        WhileAlive.Listen(match.GameReplaced, _ => ShowButtons());
        WhileAlive.Listen(match.ActionCountChanged, ShowActionCount);
        WhileAlive.Listen(match.MapModeChanged, FollowMapMode);
    }

    /// <param name="last">The distance from the first to the last of the tools that both layouts have.</param>
    private void AddTo(SceneObject parent, Vector2 last)
    {
        var cover = new MapCover(match.cameraController) { Place = Place.At(Spot.TOP_LEFT, LEFT, TOP, last.X + menu.Width, last.Y + menu.Height) };
        parent.AddChild(new Box { Name = "Tools", Place = Place.Fill(), Behaviours = [this], Children = [cover, box] });
    }

    private void ShowButtons()
    {
        actions.Active = match.ShouldShowActionsButton;
        hexObjectiveButtonGo?.Active = match.ShouldShowObjectiveButton && match.Game.GetPointOfViewPlayer() != null;
    }

    private void ShowActionCount(int count, bool pulse)
    {
        actions.Count = count;
        ShowButtons();
        if (pulse)
            actionsButtonAnimationController.Play(AnimConstants.PulseKey);
    }

    // The hexagonal layout hides the buttons while the map shows an objective.
    private void FollowMapMode()
    {
        map.IsSelected = match.MapInfoMode;
        bool wasHidden = isHidden;
        isHidden = match.ObjectiveInfoMode && hexObjectiveButtonGo is not null;
        if (isHidden == wasHidden)
            return;

        string key = isHidden ? AnimConstants.CloseKey : AnimConstants.OpenKey;
        buttonsAnimationController.PlayAnimation(key, null, animationFromCurrentState: true, disableOnFinish: isHidden);
    }
}
