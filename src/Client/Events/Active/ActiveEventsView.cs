/*
 * Holds the list, one page for each kind of event and a spinner in a common frame. It only builds,
 * finds and hides these parts; the controller decides which of them is visible. Build has to run
 * before the loading methods, because it creates the spinner.
 */
namespace EmberAndOath.Client;

/// <summary>Shows either the list of running events or the page of one of them.</summary>
public sealed class ActiveEventsView : View
{
    public readonly ActiveEventListView activeEventListView = new();
    public readonly TournamentEventView tournamentEventView = new();
    public readonly CollectionEventView collectionEventView = new();
    public readonly EliminationEventView eliminationEventView = new();
    public Spinner spinner = null!;

    public EventPageView[] Pages => [tournamentEventView, collectionEventView, eliminationEventView];

    public static Page Build(ActiveEventsView view) => new(view)
    {
        Children =
        [
            ActiveEventListView.Build(view.activeEventListView),
            TournamentEventLayout.Build(view.tournamentEventView),
            CollectionEventLayout.Build(view.collectionEventView),
            EliminationEventLayout.Build(view.eliminationEventView),
            view.spinner = new Spinner(),
        ],
    };

    /// <summary>Starts empty. The controller then shows the list or a page.</summary>
    public override void Show()
    {
        // Switched off directly instead of through Hide, so nothing left from the last visit
        // appears when the frame is shown.
        foreach (View part in Pages.Append<View>(activeEventListView))
            part.SceneObject.Active = false;
        base.Show();
    }

    /// <summary>
    /// The collection page is the fallback: a type that is neither a tournament nor an elimination
    /// ends up there.
    /// </summary>
    public EventPageView PageFor(GameEventType type) =>
        type.IsTournamentEvent() ? tournamentEventView : type.IsEliminationEvent() ? eliminationEventView : collectionEventView;

    public void ShowLoading() => spinner.Show();

    public void ShowLoadingError(LocKey errorKey, Action retry) => spinner.ShowError(errorKey, retry);

    public void HideLoading() => spinner.Hide();
}
