namespace EmberAndOath.Client;

/// <summary>
/// Searches on the server and fills a list with the results. Only the latest search counts. The screen isn't blocked, as the click
/// that ends the typing usually has another aim; the list shows its own spinner if the answer takes long.
/// </summary>
public sealed class ListSearch(Component screen, ScrollList list)
{
    private const float SECONDS_WITHOUT_SPINNER = 0.6f;
    private object? query;
    private Routine? spinnerDelay;

    /// <summary>Whether the list shows the results of this query, or is waiting for them.</summary>
    public bool IsFor(object query) => query.Equals(this.query);

    /// <param name="request">Sends the request, and passes its result to the given function, which returns whether to show the data.</param>
    public void Start(object query, Action<Func<Enum, bool>> request)
    {
        Stop();
        this.query = query;
        Routine search = screen.StartRoutine(Routines.After(SECONDS_WITHOUT_SPINNER, list.ShowLoading));
        spinnerDelay = search;
        request(result => search == spinnerDelay && !screen.IsDestroyed && Succeeded(result, retry: Repeat));

        void Repeat()
        {
            list.ShowLoading();
            Start(query, request);
        }
    }

    /// <summary>Ignores the answer of the present search.</summary>
    public void Stop()
    {
        spinnerDelay?.Stop();
        spinnerDelay = null;
        query = null;
    }

    private bool Succeeded(Enum result, Action retry)
    {
        spinnerDelay!.Stop();
        if (Convert.ToInt32(result) == 0)
            return true;

        query = null;
        list.ShowError(ResultTexts.Of(result), retry);
        return false;
    }
}
