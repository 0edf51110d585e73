namespace EmberAndOath.Client;

/// <summary>
/// Plans one card, or changes the action that was planned with it. It is in hand only until then, or until the player puts the card back.
/// Energy and cooldown are the deck's concern.
/// </summary>
public abstract class CardTool : LocalPlayerTool
{
    /// <summary>None for what lies in the hand without being a card: handing over a territory, firing a rocket.</summary>
    protected Card? card;

    /// <summary>The action that is being changed; none for a new one.</summary>
    protected PlayerAction? previousAction;

    protected Game Game => gameViewController.Game;

    protected long UserId => LocalPlayer.UserId;

    protected int CardId => card!.Id;

    protected List<PlayerAction> Planned => gameViewController.GetTurnActionsForLocalPlayer();

    /// <summary>Before each use.</summary>
    public void Init(Card? card, PlayerAction? previousAction)
    {
        (Card? before, this.card, this.previousAction) = (this.card, card, previousAction);
        if (!enabled || before is null || card is null)
            return;

        // A hand may hold two of a kind, and the player has turned to the other one.
        gameViewController.CardDeckView.HideCancelCardButton(before);
        gameViewController.CardDeckView.ShowCancelCardButton(card);
    }

    public override void Edit(PlayerAction action)
    {
        Init((action as CardAction)?.GetCard(Game), action);
        base.Edit(action);
    }

    public override bool AllowEndTurn() => false;

    /// <summary>Puts the card back.</summary>
    public override bool StepBack()
    {
        gameViewController.CancelCardUsage();
        return true;
    }

    protected override void OnEnable()
    {
        if (card is not null)
            gameViewController.CardDeckView.ShowCancelCardButton(card);
    }

    protected override void PutAway()
    {
        if (card is not null)
            gameViewController.CardDeckView.HideCancelCardButton(card);
    }

    /// <summary>Asks for a player, for as long as this tool is in hand.</summary>
    protected void Present(ChooserViewController chooser) => gameViewController.Panels.Add(new MatchPanel
    {
        IsDue = () => IsActiveAndEnabled,
        Open = () => gameViewController.Present(chooser),
        IsOpen = chooser.IsOpen,
        Close = () => chooser.Dismiss(),
    });

    /// <summary>Hands the match a new action, or the old one with its new targets: that one keeps the dice that it has rolled.</summary>
    protected void Plan<TAction>(Func<TAction> create, Action<TAction> change) where TAction : PlayerAction
    {
        if (previousAction is TAction planned)
        {
            change(planned);
            gameViewController.EditAction(planned);
        }
        else
        {
            gameViewController.PlayAction(create());
        }
    }
}
