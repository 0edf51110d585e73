/*
 * Shows one planned action as a row with a strip, an icon and a sentence, and unfolds four buttons
 * below it. Build wires up the scene once, and Initialize fills it with an action each time the
 * row is used. Clicks change nothing here: they go to the list, which decides what row is
 * highlighted and calls ShowOptions or HideOptions, or to the match's planner, which changes the
 * plan.
 */
namespace EmberAndOath.Client;

/// <summary>One planned action. While it is selected, it has buttons that move, edit and remove it.</summary>
public sealed class PlayerActionListItem : Component, IPoolObject<PlayerAction>
{
    private const float HEIGHT = 140, BUTTON_HEIGHT = 112, OPTIONS_HEIGHT = 148;

    private ListRow ground = null!;
    private ColorStrip playerColor = null!;
    private Image icon = null!;
    private Caption label = null!;
    private EmberButton upButton = null!, downButton = null!, editButton = null!, removeButton = null!;
    private AnimController optionsAnimController = null!;

    public required TurnActionListViewController List { get; init; }

    /// <summary>
    /// Null until Initialize has run. The click handlers read it at the time of the click, so they
    /// act on the row's present action even after the row is reused.
    /// </summary>
    public PlayerAction PlayerAction { get; private set; } = null!;

    private GameViewController Match => List.GameViewController;

    public static PlayerActionListItem Build(TurnActionListViewController list)
    {
        var item = new PlayerActionListItem { List = list };
        var group = new Group();
        // Starts inactive, which is also how HideOptions recognises a row whose buttons are
        // already closed.
        var buttonsGo = new Row
        {
            Spacing = 20, Along = Align.STRETCH, Across = Align.START, Padding = new Edges(92, 0, 28, 0), Behaviours = [group], Active = false,
            Children =
            [
                item.upButton = new EmberButton { Symbol = "Up", Kind = ButtonKind.IRON, Height = BUTTON_HEIGHT },
                item.downButton = new EmberButton { Symbol = "Down", Kind = ButtonKind.IRON, Height = BUTTON_HEIGHT },
                item.editButton = new EmberButton { Symbol = "Edit", Kind = ButtonKind.IRON, Height = BUTTON_HEIGHT },
                item.removeButton = new EmberButton { Symbol = "Delete", Kind = ButtonKind.WAX, Height = BUTTON_HEIGHT },
            ],
        };
        // Opening and closing animate the height of the layout element, so that the rows below
        // make room gradually. The height of 148 exceeds that of the buttons by 36, which stays
        // free beneath them.
        item.optionsAnimController = buttonsGo.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    new LayoutElementAnim { layoutElement = buttonsGo.Sizing, to = OPTIONS_HEIGHT, duration = Motion.QUICK },
                    new FadeAnim { canvasGroup = group, duration = Motion.NORMAL },
                },
                new Anim(AnimConstants.CloseKey)
                {
                    new LayoutElementAnim { layoutElement = buttonsGo.Sizing, from = OPTIONS_HEIGHT, duration = Motion.QUICK },
                    new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = Motion.QUICK / 2 },
                },
            },
        });
        // The ground is free of the column's layout and fills it, so it grows with the buttons and
        // catches clicks on the whole row. The sentence is at least 140 - 32 = 108 high; with the
        // padding of 16 above and below, a row without buttons is at least 140 high, and more if
        // the text wraps.
        _ = new Column
        {
            Across = Align.STRETCH, Behaviours = [item],
            Children =
            [
                item.ground = new ListRow { Place = Place.Fill(), Sizing = { IsFree = true } },
                new Row
                {
                    Spacing = 32, Padding = new Edges(16, 16, 28, 16), Across = Align.STRETCH,
                    Children =
                    [
                        item.playerColor = new ColorStrip(),
                        item.icon = new Image { KeepsAspect = true, Touchable = false, Width = 76 },
                        item.label = new Caption
                        {
                            Format = TextStyle.BODY with { Wrap = true }, LocalizesAlignment = true, Grow = 1,
                            Sizing = { MinHeight = HEIGHT - 32 },
                        },
                    ],
                },
                buttonsGo,
            ],
        };
        return item;
    }

    public void Initialize(PlayerAction action)
    {
        PlayerAction = action;
        // An action without an origin gets the neutral colour, and one whose type has no sprite
        // hides its icon, so nothing remains from the row's last use.
        playerColor.PlayerColor = action.GetActionOrigin(Match.Game)?.ColorType ?? ColorType.NEUTRAL;
        icon.Sprite = action.Type.GetSprite();
        icon.Active = icon.Sprite is not null;
        label.Text = new ActionSentences(Match.Game, Match.mapViewController.GetNationName).WritePlanned(action);
    }

    public void ShowOptions()
    {
        // Highlighting alone doesn't open the buttons: the action needs an originating player who
        // can make actions now. Otherwise the row is closed, even if it was open before.
        if (PlayerAction.GetActionOrigin(Match.Game) is not { } player || !Match.CanMakeActions(player))
        {
            HideOptions();
            return;
        }

        ground.IsSelected = true;
        ShowWhatIsAllowed();
        // Scrolling is left to the animation's callback because the row is still growing at this
        // point. The ground spans the buttons too, so revealing it brings them into view.
        optionsAnimController.In(() => List.list.Reveal(ground));
    }

    public void HideOptions()
    {
        ground.IsSelected = false;
        // The list calls this for each row that isn't highlighted, so most calls may find the
        // buttons closed already and must not play the closing animation.
        if (optionsAnimController.SceneObject.Active)
            optionsAnimController.Out();
    }

    public void ButtonClick_SelectAction() => List.HighlightAction(PlayerAction);

    /// <summary>
    /// The offset counts places in the plan: -1 is one earlier, 1 is one later. ShowWhatIsAllowed
    /// tests the same offsets.
    /// </summary>
    public void ButtonClick_MoveUp() => Match.Planner.Move(PlayerAction, -1);

    public void ButtonClick_MoveDown() => Match.Planner.Move(PlayerAction, 1);

    public void ButtonClick_Edit() => Match.Planner.StartEdit(PlayerAction);

    public void ButtonClick_Remove()
    {
        // Done before the removal, so that the list doesn't keep a removed action as its
        // highlighted one and apply it again at its next update.
        List.HighlightAction(null);
        Match.Planner.Remove(PlayerAction);
    }

    protected override void Awake()
    {
        ground.onClick += ButtonClick_SelectAction;
        upButton.onClick += ButtonClick_MoveUp;
        downButton.onClick += ButtonClick_MoveDown;
        editButton.onClick += ButtonClick_Edit;
        removeButton.onClick += ButtonClick_Remove;
        WhileAlive.Listen(Match.ToolChanged, ShowWhatIsAllowed);   // a lesson's next step may allow what this one doesn't
    }

    /// <summary>
    /// The mode can lock all four buttons at once. Beyond that, moving depends on the action's
    /// place in the plan and editing on its type, while removing needs nothing more. Whether the
    /// player can act at all is checked in ShowOptions, not here.
    /// </summary>
    private void ShowWhatIsAllowed()
    {
        bool isAllowed = Match.Mode.AllowsChangingPlan;
        RoundPlans plans = Match.Plans;
        upButton.Interactable = isAllowed && plans.CanMove(PlayerAction, -1);
        downButton.Interactable = isAllowed && plans.CanMove(PlayerAction, 1);
        editButton.Interactable = isAllowed && PlayerAction.Type.CanEdit();
        removeButton.Interactable = isAllowed;
    }
}
