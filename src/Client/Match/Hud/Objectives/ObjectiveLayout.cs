/*
 * Builds the mission modal: the map picture on top, and below it a row with the objective, the
 * bonus and the button to continue. The parts that change are stored in the view while the tree is
 * being built, so the view's fields are complete once Build returns.
 */
namespace EmberAndOath.Client;

internal static class ObjectiveLayout
{
    /// <summary>
    /// The width of the wide panel without its two margins, shared by map and foot so that their
    /// sides line up.
    /// </summary>
    private const float WIDTH = ModalPanel.WIDE - 2 * Panel.MARGIN, MAP_HEIGHT = 1390, FOOT = 190;

    /// <summary>
    /// The modal itself is assigned last, after its content, so nothing inside the initializer can
    /// use view.panel yet.
    /// </summary>
    public static Modal Build(ObjectiveView view) => view.panel = new Modal(view)
    {
        PanelWidth = ModalPanel.WIDE,
        Content =
        [
            view.map = new ObjectiveMapPicture { Width = WIDTH, Height = MAP_HEIGHT },
            new Row
            {
                Width = WIDTH, Height = FOOT, Spacing = 60,
                Children =
                [
                    view.objectiveContainer = new Row { Height = FOOT, Grow = 1 },
                    view.bonusGo = BuildBonus(view),
                    view.continueButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.CONTINUE), Width = 720, Height = 168, TextSize = 84, Glow = 60,
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Returns the whole row, trophy included, so that it can be shown or hidden as one, while the
    /// label is stored separately for its text.
    /// </summary>
    private static Row BuildBonus(ObjectiveView view) => new()
    {
        Spacing = 24,
        Children =
        [
            new Image { Sprite = Artwork.Picture("trophy"), Touchable = false, KeepsAspect = true, Width = 110, Height = 110 },
            view.bonusLabel = new Caption { Format = TextStyle.LEAD.In(Palette.VALUE) },
        ],
    };
}
