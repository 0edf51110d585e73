/*
 * Lays out the statistics modal: tabs at the top left, the key of players beside them, and the
 * graph below with a title on each axis. Build also fills the fields of the StatsView, which
 * StatsViewController relies on once the modal exists. It has no state of its own.
 */
using System.Numerics;

namespace EmberAndOath.Client;

internal static class StatsLayout
{
    private const float WIDTH = ModalPanel.WIDE - 2 * Panel.MARGIN, HEIGHT = 1626;
    /// <summary>
    /// The insets of the graph leave room for the numbers that LineGraph sets outside its edges:
    /// the side labels reach 34 + 200 = 234 to the left, the bottom ones 18 + 70 = 88 below.
    /// </summary>
    private const float TAB_WIDTH = 560, GRAPH_LEFT = 266, GRAPH_TOP = 310, GRAPH_RIGHT = 56, GRAPH_BOTTOM = 146, TITLE = 90;

    public static Modal Build(StatsView view)
    {
        var group = new Group();
        // The group sits on the graph's own object, so that the opening animation can fade the
        // graph without the tabs and the key.
        view.graph = new LineGraph { Place = Place.Fill(GRAPH_LEFT, GRAPH_TOP, GRAPH_RIGHT, GRAPH_BOTTOM), Behaviours = [group] };
        view.graphAnimation = view.graph.SceneObject.Add(new AnimController
        {
            animations = { new Anim(AnimConstants.OpenKey) { new FadeAnim { canvasGroup = group, duration = Motion.SLOW } } },
        });
        // The graph's insets differ at top and bottom, so its middle lies (310 - 146) / 2 = 82
        // away from the box's, and the title is shifted by as much. The central pivot keeps it
        // there when it is turned upright.
        view.sideAxisLabel = new Caption
        {
            Format = AxisTitle,
            Place = Place.At(Spot.LEFT, TITLE, (GRAPH_TOP - GRAPH_BOTTOM) / 2, 1000, TITLE) with { Pivot = new Vector2(0.5f) },
        };
        view.sideAxisLabel.Transform.LocalEuler = new Vector3(0, 0, 90);
        return new Modal(view)
        {
            PanelWidth = ModalPanel.WIDE,
            Title = Localization.Say(LocKey.STATS),
            Content =
            [
                new Box
                {
                    Width = WIDTH, Height = HEIGHT,
                    Children =
                    [
                        BuildTabs(view),
                        new Row { Along = Align.END, Place = Place.Top(StatsPlayerItem.HEIGHT, 2 * TAB_WIDTH + 80, -18, 16) }
                            .Pool(out view.players, () => new StatsPlayerItem()),
                        view.graph,
                        view.sideAxisLabel,
                        new Caption
                        {
                            Text = Localization.Say(LocKey.TURNS), Format = AxisTitle,
                            Place = Place.Bottom(TITLE, GRAPH_LEFT, -26, GRAPH_RIGHT),
                        },
                    ],
                },
            ],
        };
    }

    private static TextFormat AxisTitle => TextStyle.LABEL.In(Palette.BRASS.Bright).Centred;

    private static Row BuildTabs(StatsView view)
    {
        // Both tabs share the group, so that only one of them is on at a time.
        var group = new ToggleGroup();
        return new Row
        {
            Spacing = 24, Across = Align.START, Place = Place.At(Spot.TOP_LEFT, 32, 0, 2 * TAB_WIDTH + 24, 120),
            Children =
            [
                view.combatTab = new Tab { Text = Localization.Say(LocKey.STATISTICS_COMBAT), Width = TAB_WIDTH, Height = 120, Group = group },
                view.economyTab = new Tab
                {
                    Text = Localization.Say(LocKey.STATISTICS_ECONOMY), Width = TAB_WIDTH, Height = 120, Group = group,
                },
            ],
        };
    }
}
