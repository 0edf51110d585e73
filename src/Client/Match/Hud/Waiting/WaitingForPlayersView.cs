/*
 * Builds a modal that its user can't close, with a column of pooled rows for the players still
 * awaited; Build sets playerPool, so it comes before any use of the pool.
 */
namespace EmberAndOath.Client;

public sealed class WaitingForPlayersView : View
{
    public ObjectPool<WaitingForPlayerItem, Player> playerPool = null!;

    public static Modal Build(WaitingForPlayersView view) => new(view)
    {
        Title = Localization.Say(LocKey.WAITING_FOR_PLAYERS),
        PanelWidth = ModalPanel.ALERT,
        CanClose = false,
        Content =
        [
            new Column { Width = ModalPanel.ALERT - 2 * Panel.MARGIN, Spacing = PlayerRow.GAP, Across = Align.STRETCH }
                .Pool(out view.playerPool, () => new WaitingForPlayerItem()),
        ],
    };
}
