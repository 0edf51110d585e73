/*
 * Builds the panel that the choosers share and fills the fields of the given view. Caption and
 * column both exist from the start; ChooserViewController.Open decides whether the caption shows.
 */
namespace EmberAndOath.Client;

internal static class ChooserLayout
{
    public static Modal Build(ChooserView view) => view.panel = new Modal(view)
    {
        Content =
        [
            view.playerContainer = new Column { Spacing = PlayerRow.GAP, Across = Align.STRETCH },
            view.noPlayersAvailableObject = new Caption
            {
                Text = Localization.Say(LocKey.NO_PLAYERS_AVAILABLE), Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred, Width = 1400,
                Height = 200,
            },
        ],
    };
}
