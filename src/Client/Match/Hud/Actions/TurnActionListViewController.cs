/*
 * Lists the local player's planned actions in groups by phase and keeps track of the one that is
 * highlighted. UpdateUI reads the actions from the match, refills the pool of groups, which fill
 * their own rows, and then applies the highlight again. The list shares its place on the screen
 * with the view of the played round, so Show folds that view and Hide restores it.
 */
namespace EmberAndOath.Client;

/// <summary>The local player's planned actions, phase by phase. A selected one can be moved, edited or removed.</summary>
public sealed class TurnActionListViewController : View
{
    public ScrollList list = null!;
    public ObjectPool<PlayerActionListGroupItem, List<PlayerAction>> playerActionPool = null!;
    public RoundButton closeButton = null!;
    public Caption emptyLabel = null!;

    /// <summary>
    /// Kept apart from the rows, because a refill may give any row another action. Null if nothing
    /// is highlighted.
    /// </summary>
    private PlayerAction? highlighted;
    /// <summary>
    /// The fold state of the round's panel from before this list opened. It has a meaning only
    /// between Show and Hide.
    /// </summary>
    private bool wasRoundFolded;

    public required GameViewController GameViewController { get; init; }

    public static TurnActionListViewController Build(SceneObject parent, GameViewController gameViewController, Edges around)
    {
        const float WIDTH = 1250;
        var view = new TurnActionListViewController { GameViewController = gameViewController, closeButton = new RoundButton() };
        Column playerActionListContainer = new Column { Across = Align.STRETCH }
            .Pool(out view.playerActionPool, () => PlayerActionListGroupItem.Build(view));
        view.list = new ScrollList(new Column
        {
            Across = Align.STRETCH, Padding = SideList.Padding,
            Children =
            [
                playerActionListContainer,
                view.emptyLabel = new Caption { Format = TextStyle.PARAGRAPH.In(Palette.TEXT_QUIET).Centred, Height = 200 },
            ],
        });
        var title = new Caption { Text = Localization.Say(LocKey.ACTIONS), LocalizesAlignment = true };
        parent.AddChild(new SideList(view, gameViewController.cameraController, WIDTH, around, title, view.list)
        {
            CloseButton = view.closeButton,
        });
        return view;
    }

    public bool IsOpen() => SceneObject.ActiveInHierarchy;

    public override void Show()
    {
        GameViewController.HideAllBreakdowns();
        SideList round = GameViewController.roundSimulationView.panel;   // it stands at the same place, behind this list
        // Must be read before the next line folds the panel, or Hide would always leave it folded.
        wasRoundFolded = round.IsFolded;
        round.IsFolded = true;
        base.Show();
        UpdateUI();
        HighlightAction(null);   // the row that was selected last time may hold another action by now
    }

    public void Hide()
    {
        // Hiding a list that isn't shown must not touch the round's panel, as the remembered state
        // would be out of date, or still the initial false, which unfolds it.
        if (IsShown)
            GameViewController.roundSimulationView.panel.IsFolded = wasRoundFolded;
        Hide(null);
    }

    public void UpdateUI()
    {
        // Types that aren't shown in the list are dropped before grouping and counting. If the
        // only planned action is of such a type, the count is 0 and the label for an empty list
        // appears.
        List<PlayerAction> listed = GameViewController.GetTurnActionsForLocalPlayer().FindAll(action => action.Type.ShowInList());
        playerActionPool.Set(listed.GroupByPhase(action => action.Type), sortItems: false);
        emptyLabel.Active = listed.Count == 0;
        ExplainEmptyList();
        HighlightAction(highlighted);   // it may stand in another row now
    }

    public void ButtonClick_ShowActions()
    {
        if (IsOpen())
            Hide();
        else
            Show();
    }

    /// <summary>
    /// Unlike ButtonClick_ShowActions, which toggles, this only closes.
    /// </summary>
    public void ButtonClick_HideActions()
    {
        if (IsOpen())
            Hide();
    }

    /// <summary>Shows the buttons of one action and hides those of all others.</summary>
    public void HighlightAction(PlayerAction? action)
    {
        // Stored first, so that the next UpdateUI can find the action again. With null, no row
        // matches and all of them close.
        highlighted = action;
        foreach (PlayerActionListItem item in playerActionPool.GetActiveItems().SelectMany(group => group.ActiveItems))
        {
            if (item.PlayerAction == action)
                item.ShowOptions();
            else
                item.HideOptions();
        }
    }

    protected override void Awake()
    {
        closeButton.onClick += ButtonClick_HideActions;
        WhileAlive.Listen(GameViewController.ActionCountChanged, (_, _) => ExplainEmptyList());   // the next round may begin meanwhile
    }

    private void ExplainEmptyList()
    {
        Game game = GameViewController.Game;
        // The order of the cases matters. A finished match, a missing local player, or one who has
        // lost or surrendered gives NO_MORE_ORDERS; only then does it count whether the player can
        // act now. One who is still in the match but can't act is told to wait for the next round.
        emptyLabel.Text = Localization.Say(
            game.Finished || game.GetLocalPlayer() is not { Lost: false, Surrendered: false } player ? LocKey.NO_MORE_ORDERS
            : GameViewController.CanMakeActions(player) ? LocKey.NO_ORDERS_YET
            : LocKey.ORDERS_AGAIN_NEXT_ROUND);
    }
}
