/*
 * Lays out a search field above a list of players. Build fills the view's fields while it creates
 * the modal, so Show needs Build to have run.
 */
namespace EmberAndOath.Client;

public sealed class UserPickerView : View
{
    public TextField aliasInput = null!;
    public PooledList<UserPickerItem, UserInfo> list = null!;

    public static LargeModal Build(UserPickerView view) => new(view)
    {
        Title = Localization.Say(LocKey.SEARCH_PLAYER), PanelWidth = ModalPanel.NARROW,
        Content =
        [
            view.aliasInput = new TextField
            {
                Placeholder = Localization.Say(LocKey.SEARCH), Symbol = "Search", Place = Place.Top(TabRow.HEIGHT),
            },
            view.list = new() { Place = TabRow.Below },
        ],
    };

    /// <param name="found">Null if the search text is empty.</param>
    public void Show(IEnumerable<UserInfo>? found)
    {
        // Null and an empty result both leave the list without rows, but only the empty result
        // says that no players are available.
        list.Empty = found is null ? "" : Localization.Say(LocKey.NO_PLAYERS_AVAILABLE);
        list.Show(found ?? []);
    }
}
