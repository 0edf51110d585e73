/*
 * Builds the information modal around one stretched column that feeds both pools, so team headings
 * and player rows are siblings and InfoViewController can interleave them by index.
 */
namespace EmberAndOath.Client;

internal static class InfoLayout
{
    private const float WIDTH = ModalPanel.WIDE - 2 * Panel.MARGIN;

    public static Modal Build(InfoView view) => view.panel = new(view)
    {
        PanelWidth = ModalPanel.WIDE,
        Content =
        [
            new Column { Width = WIDTH, Spacing = PlayerRow.GAP, Across = Align.STRETCH }
                .Pool(out view.teamPool, InfoTeamItem.Build)
                .Pool(out view.playerPool, InfoPlayerItem.Build),
        ],
    };
}
