/*
 * Shows one action as a row that follows its execution through the events of the match. Initialize
 * binds the row to an action and closes it. When that action begins, the row opens if the viewer
 * may see it, is highlighted and plays its landing animation; when the action is executed or
 * fails, the row is dimmed. Rows are reused, so Initialize has to reset what the previous action
 * left behind.
 */
namespace EmberAndOath.Client;

/// <summary>An action in the list of the round that is played. It has no height until it begins, nor if the viewer can't see it.</summary>
public sealed class ActionViewControllerListItem : Component, IPoolObject<ActionViewController>
{
    private const float OPEN_HEIGHT = 230, ABOVE_TEXT = 24, GAP = 10, DONE = 0.5f;

    private Box box = null!;
    private TintedRow backgroundColor = null!;
    private Caption label = null!;
    private Group canvasGroup = null!;
    private AnimController animController = null!;
    private ActionViewController? actionViewController;

    public required RoundSimulationView List { get; init; }

    public PlayerAction? PlayerAction { get; private set; }

    /// <summary>
    /// The preferred height doubles as the state: SetOpen gives an open row at least OPEN_HEIGHT
    /// and a closed one 0.
    /// </summary>
    private bool IsOpen => box.Sizing.PreferredHeight > 0;

    public static ActionViewControllerListItem Build(RoundSimulationView list)
    {
        var item = new ActionViewControllerListItem { List = list, canvasGroup = new Group() };
        item.box = new Box
        {
            Behaviours = [item, item.canvasGroup],
            Children =
            [
                item.backgroundColor = new TintedRow
                {
                    Place = Place.Fill(0, GAP / 2, 0, GAP / 2),
                    Children =
                    [
                        item.label = new Caption
                        {
                            Format = TextStyle.Body(54) with { Wrap = true }, LocalizesAlignment = true,
                            Place = Place.Fill(132, 10, 48, 10),
                        },
                    ],
                },
            ],
        };
        item.animController = item.backgroundColor.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey) { new LandingAnim { targetTransform = item.backgroundColor.Transform, fromScale = 0.9f } },
            },
        });
        return item;
    }

    public void Initialize(ActionViewController view)
    {
        GameViewController match = List.GameViewController;
        actionViewController = view;
        PlayerAction = view.Action;
        // Also replaces the alpha of 0.5 that a finished action leaves on a reused row.
        SetOpen(false);
        backgroundColor.PlayerColor = view.Action.GetActionOrigin(match.Game)?.ColorType ?? ColorType.NEUTRAL;
        backgroundColor.IsNow = false;
        // The label needs its text already here, because SetOpen measures it when the action
        // begins, before the text is written again.
        Describe();
    }

    protected override void Awake()
    {
        EventsManager events = EventsManager.Instance;
        WhileAlive.Listen(events.OnActionBeganExecution, OnActionBeganExecution);
        WhileAlive.Listen(events.OnActionExecuted, OnActionDone);
        WhileAlive.Listen(events.OnActionFailed, OnActionDone);
    }

    private void OnActionBeganExecution(Game game, PlayerAction action)
    {
        // Every row hears of each action, so it must pick out its own. Rows that are inactive in
        // the hierarchy ignore even that.
        if (action != PlayerAction || !SceneObject.ActiveInHierarchy)
            return;

        // Without a local player each action is shown. Otherwise it must have been visible before
        // or be visible now.
        SetOpen(game.GetLocalPlayer() is not { } viewer || actionViewController!.WasVisible || actionViewController.IsVisible(game, viewer));
        // Follows SetOpen, since the row's new height moves the end of the list.
        List.ScrollToEnd();
        if (!IsOpen)
            return;

        Describe();   // again, because fewer troops may be left by now than were to march
        backgroundColor.IsNow = true;
        animController.Play(AnimConstants.OpenKey);
    }

    private void OnActionDone(Game game, PlayerAction action, Dictionary<long, List<PlayerAction>> executedActions)
    {
        // Handles success and failure alike. A row that stayed closed must be skipped, or its
        // alpha would rise from 0 to 0.5.
        if (action != PlayerAction || !IsOpen)
            return;

        backgroundColor.IsNow = false;
        canvasGroup.Alpha = DONE;
    }

    private void Describe()
    {
        // The game is read from the match at each call, so the sentence fits the one that is
        // current.
        GameViewController match = List.GameViewController;
        label.Text = new ActionSentences(match.Game, match.mapViewController.GetNationName).WritePlayed(PlayerAction!);
    }

    private void SetOpen(bool isOpen)
    {
        canvasGroup.Alpha = isOpen ? 1 : 0;
        backgroundColor.Active = isOpen;
        // A text 150 high needs 150 + 48 = 198 and gets the minimum of 230; one of 240 gets 288.
        // The height of 0 keeps a hidden action from leaving a gap that would betray it.
        box.Height = isOpen ? MathF.Max(OPEN_HEIGHT, label.GetPreferredSize(label.Width).Y + 2 * ABOVE_TEXT) : 0;   // long names take three lines
    }
}
