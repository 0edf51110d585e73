namespace EmberAndOath.Client;

/// <summary>Asks for a player on behalf of a card. Whoever closes it without an answer has put the card back.</summary>
public abstract class ChooserViewController() : UIModalViewController<ChooserView>(ChooserLayout.Build)
{
    public required GameViewController gameViewController;

    /// <summary>Who can be chosen. Set it before it opens, like the question.</summary>
    public List<Player> Players { get; set; } = [];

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

    /// <summary>Closes and leaves the card alone.</summary>
    public void Dismiss(Action? then = null) => base.Close(then);

    protected abstract void ShowPlayers();
}
