/*
 * Lays out the missions window as a room for the content and a row of two tabs. Build assigns both
 * fields, so ShowTabs and challengesTab can only be used after it.
 */
namespace EmberAndOath.Client;

public sealed class MissionsView : View
{
    private const float TAB_WIDTH = 690, TAB_HEIGHT = 140;

    public TabRow tabs = null!;
    public Box room = null!;

    public PageTab challengesTab => tabs.Tabs[1];

    public static LargeModal Build(MissionsView view) => new(view)
    {
        PanelWidth = ModalPanel.WIDE, KeepsHeight = true,
        Content =
        [
            view.room = new Box { Place = Place.Fill() },
            view.tabs = new TabRow((LocKey.MISSIONS, "Missions"), (LocKey.CHALLENGES_TITLE, "Defend")),
        ],
    };

    /// <summary>The tabs are on the panel's upper edge, instead of a title.</summary>
    public void ShowTabs(bool hasChallenges)
    {
        challengesTab.Active = hasChallenges;
        // The row shrinks with the number of tabs, 1380 wide for two and 690 for one, so a single
        // tab keeps its width and stays centred.
        tabs.Place = Place.At(Spot.TOP, 0, -116 - TAB_HEIGHT / 2, hasChallenges ? 2 * TAB_WIDTH : TAB_WIDTH, TAB_HEIGHT);
    }
}
