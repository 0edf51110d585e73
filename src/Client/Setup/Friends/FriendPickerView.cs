/*
 * Builds the modal with its two tabs, the list of players and the button that confirms a choice of
 * several. Build assigns the fields which the controller uses, so they are null before it.
 */
namespace EmberAndOath.Client;

public sealed class FriendPickerView : View
{
    /// <summary>
    /// These are positions in the TabRow built below, so they must change together with the order
    /// of its tabs.
    /// </summary>
    public const int FRIENDS = 0, CLAN = 1;

    public LargeModal frame = null!;
    public TabRow tabs = null!;
    public PooledList<FriendPickerItem, FriendPickerItemData> list = null!;
    public EmberButton selectButton = null!;

    public static LargeModal Build(FriendPickerView view) => view.frame = new LargeModal(view)
    {
        PanelWidth = ModalPanel.NARROW,
        Content =
        [
            view.tabs = new TabRow((LocKey.FRIENDS, "Friends"), (LocKey.CLAN, "Clan")),
            new Column
            {
                Place = TabRow.Below, Spacing = 32, Across = Align.STRETCH,
                Children =
                [
                    view.list = new() { Empty = Localization.Say(LocKey.NO_PLAYERS_AVAILABLE), Height = 0, Grow = 1 },
                    view.selectButton = new EmberButton { Text = Localization.Say(LocKey.SELECT), Height = 150 },
                ],
            },
        ],
    };
}
