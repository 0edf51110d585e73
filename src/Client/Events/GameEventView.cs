/*
 * Builds the events page and switches it between loading, failed and loaded.
 * GameEventViewController calls ShowLoading first, then either ShowLoadingError or HideLoading.
 */
namespace EmberAndOath.Client;

public sealed class GameEventView : View
{
    private const float LEAGUE_WIDTH = 1010;

    public TabRow tabs = null!;
    public Box room = null!;
    public Spinner spinner = null!;

    /// <summary>
    /// Fills the view's fields while it creates the widgets, so it must run before the other
    /// methods.
    /// </summary>
    public static Page Build(GameEventView view) => new(view)
    {
        Children =
        [
            view.room = new Box { Place = MenuLayout.Sheet },
            view.tabs = new TabRow(
                (LocKey.ACTIVE_GAME_EVENTS, "Events"), (LocKey.UPCOMING_GAME_EVENTS, "Calendar"), (LocKey.PAST_GAME_EVENTS, "Book"))
            {
                Place = Place.Top(TabRow.HEIGHT, LEAGUE_WIDTH, 52, MenuLayout.HEADER_WIDTH + 40),
            },
            view.spinner = new Spinner(),
        ],
    };

    public void ShowLoading()
    {
        tabs.Active = false;
        spinner.Show();
    }

    /// <summary>
    /// The tabs stay hidden from ShowLoading, so only the retry leads on.
    /// </summary>
    public void ShowLoadingError(LocKey errorKey, Action retry) => spinner.ShowError(errorKey, retry);

    public void HideLoading()
    {
        tabs.Active = true;
        spinner.Hide();
    }
}
