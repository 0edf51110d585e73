/*
 * Build makes the sheet: a grid with a pool of names and a caption for the spectators without one,
 * and behind it a dim of no strength that catches clicks outside. It also fills the view's fields,
 * so it has to run before Show. Show fills the grid, then works out columns and lines and sizes
 * the sheet to fit them.
 */
namespace EmberAndOath.Client;

/// <summary>The names of the spectators, on a sheet beside their counter. Many names stand in several columns.</summary>
public sealed class SpectatorListView : View
{
    private const float MARGIN = 44, GAP = 20;
    private const int MOST_LINES = 11;

    public Dim closeArea = null!;
    public Paper panelTransform = null!;
    public Grid spectatorListContainer = null!;
    public ObjectPool<SpectatorItem, SpectatorInfo> spectatorPool = null!;
    public Caption spectatorsLeftLabel = null!;

    public static Overlay Build(SpectatorListView view)
    {
        view.spectatorListContainer = new Grid { CellWidth = SpectatorItem.WIDTH, CellHeight = SpectatorItem.HEIGHT, Place = Place.Fill(MARGIN) }
            .Pool(out view.spectatorPool, () => new SpectatorItem());
        view.spectatorsLeftLabel = view.spectatorListContainer.AddChild(new Caption { Format = TextStyle.BODY.In(Palette.PAPER_QUIET) });
        view.panelTransform = new Paper { Touchable = false, Children = [view.spectatorListContainer] };

        var frame = new Overlay(view, view.panelTransform);
        view.closeArea = frame.AddChild(new Dim { Strength = 0 });
        view.closeArea.SceneObject.SetAsFirstSibling();
        return frame;
    }

    /// <param name="button">The counter, in one of the corners at the left. The sheet opens from there towards the middle.</param>
    public void Show(RectTransform button, List<SpectatorInfo> named, int count)
    {
        spectatorPool.Set(named);
        spectatorsLeftLabel.Active = count > named.Count;
        spectatorsLeftLabel.Text = Localization.Say(LocKey.X_SPECTATORS_LEFT, count - named.Count);
        // Names and caption are children of the same grid, so the caption is moved behind the
        // names after the pool is set.
        spectatorsLeftLabel.SceneObject.SetAsLastSibling();

        // At least one cell, or columns would be 0 and the division for the lines would fail.
        int cells = Math.Max(1, named.Count + (spectatorsLeftLabel.Active ? 1 : 0));
        // Both divisions round up: 25 cells give 35 / 11 = 3 columns and 27 / 3 = 9 lines.
        int columns = (cells + MOST_LINES - 1) / MOST_LINES;
        int lines = (cells + columns - 1) / columns;
        spectatorListContainer.Columns = columns;
        panelTransform.Place = Place.At(button.AnchorMin.Y == 0 ? Spot.BOTTOM_LEFT : Spot.TOP_LEFT,
            button.AnchoredPosition.X, MathF.Abs(button.AnchoredPosition.Y) + button.Height + GAP,
            columns * SpectatorItem.WIDTH + 2 * MARGIN, lines * SpectatorItem.HEIGHT + 2 * MARGIN);
    }
}
