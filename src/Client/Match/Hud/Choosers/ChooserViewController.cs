namespace EmberAndOath.Client;

/// <summary>Asks which player a card is used on. If it is closed without a choice, the card is cancelled.</summary>
public abstract class ChooserViewController() : UIModalViewController<ChooserView>(ChooserLayout.Build)
{
    public required GameViewController gameViewController;

    /// <summary>Who can be chosen. Set it before the panel opens.</summary>
    public List<Player> Players { get; set; } = [];

    /// <summary>The question. Set it before the panel opens.</summary>
    public LocKey LocKey { get; set; }

    protected abstract float Width { get; }

    public override void Open()
    {
        base.Open();
        view.panel.Title = Localization.Say(LocKey);
        float width = Players.Count > 0 ? Width : ModalPanel.ALERT;
        view.panel.PanelWidth = width;
        view.playerContainer.Width = width - 2 * Panel.MARGIN;
        view.noPlayersAvailableObject.Active = Players.Count == 0;
        Players = [.. Players.OrderBy(player => player.TeamId)];
        ShowPlayers();
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        gameViewController.CancelCardUsage();
    }

    /// <summary>Closes the panel without cancelling the card.</summary>
    public void Dismiss(Action? then = null) => base.Close(then);

    protected abstract void ShowPlayers();
}
