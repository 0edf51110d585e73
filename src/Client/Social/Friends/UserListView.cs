/*
 * Builds a page around one list and stores it in the view, where UserListViewController fills it.
 */
namespace EmberAndOath.Client;

/// <summary>A tab with a list of players and nothing else.</summary>
public sealed class UserListView<TItem> : View where TItem : FriendRow, new()
{
    public PooledList<TItem, UserInfo> list = null!;

    /// <summary>
    /// Returns a function, because the controller's base takes a layout with the view as its only
    /// argument.
    /// </summary>
    public static Func<UserListView<TItem>, ViewFrame> LayoutWith(LocKey whenEmpty) => view => new Page(view)
    {
        Children =
        [
            view.list = new(ScrollList.Rows(gap: 12))
            {
                Empty = Localization.Say(whenEmpty), EmptySymbol = "Players", Fades = false, Place = Place.Fill(0, 0, -ScrollList.BAR_WIDTH, 0),
            },
        ],
    };
}
