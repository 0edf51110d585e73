namespace EmberAndOath.Client;

/// <summary>
/// Plans one card, or changes the action that was planned with it. The tool is active until that is done, or the player cancels the card.
/// The deck has already checked energy and cooldown.
/// </summary>
public abstract class CardTool : LocalPlayerTool
{
    /// <summary>Null for the two tools that need no card: they transfer a territory and fire a rocket.</summary>
    protected Card? card;

    /// <summary>The action that is being changed; null for a new one.</summary>
    protected PlayerAction? previousAction;

    protected Game Game => gameViewController.Game;

    protected long UserId => LocalPlayer.UserId;

    protected int CardId => card!.Id;

    protected List<PlayerAction> Planned => gameViewController.GetTurnActionsForLocalPlayer();

    /// <summary>Must be called before each use.</summary>
    public void Init(Card? card, PlayerAction? previousAction)
    {
        Card? before = this.card;
        this.card = card;
        this.previousAction = previousAction;
        if (!enabled || before is null || card is null)
            return;

        // The player has two cards of the same type and has changed to the other one.
        gameViewController.CardDeckView.HideCancelCardButton(before);
        gameViewController.CardDeckView.ShowCancelCardButton(card);
    }

    public override void Edit(PlayerAction action)
    {
        Init((action as CardAction)?.GetCard(Game), action);
        base.Edit(action);
    }

    public override bool AllowEndTurn() => false;

    /// <summary>Cancels the card.</summary>
    public override bool StepBack()
    {
        gameViewController.CancelCardUsage();
        return true;
    }

    protected override void OnEnable() => ShowCancelButtons();

    /// <summary>Shows the buttons that cancel the card. They are grey while it can't be cancelled.</summary>
    protected virtual void ShowCancelButtons()
    {
        if (card is not null)
            gameViewController.CardDeckView.ShowCancelCardButton(card);
    }

    protected override void PutAway()
    {
        if (card is not null)
            gameViewController.CardDeckView.HideCancelCardButton(card);
    }

    /// <summary>Opens a chooser, which is closed when the tool is disabled.</summary>
    protected void Present(ChooserViewController chooser) => gameViewController.Panels.Add(new MatchPanel
    {
        IsDue = () => IsActiveAndEnabled,
        Open = () => gameViewController.Present(chooser),
        IsOpen = chooser.IsOpen,
        Close = () => chooser.Dismiss(),
    });

    /// <summary>Plans a new action, or changes the one that is being edited, which keeps its random numbers.</summary>
    protected void Plan<TAction>(Func<TAction> create, Action<TAction> change) where TAction : PlayerAction
    {
        if (previousAction is TAction planned)
        {
            change(planned);
            gameViewController.Planner.Edit(planned);
        }
        else
        {
            gameViewController.PlayAction(create());
        }
    }
}
