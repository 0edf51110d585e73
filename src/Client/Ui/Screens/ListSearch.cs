namespace EmberAndOath.Client;

/// <summary>
/// Fills a list with what the server finds. The screen stays free, because the click that ends the typing is meant for something else;
/// only a slow answer is waited for, under the list's own spinner. Of several searches the latest one counts.
/// </summary>
public sealed class ListSearch(Component screen, ScrollList list)
{
    private const float PATIENCE = 0.6f;

    private object? wish;
    private Routine? patience;

    /// <summary>The list shows this already, or is about to.</summary>
    public bool IsFor(object wish) => wish.Equals(this.wish);

    /// <param name="request">Hands over its result, and hears whether to show what came with it.</param>
    public void Start(object wish, Action<Func<Enum, bool>> request)
    {
        Stop();
        this.wish = wish;
        Routine search = patience = screen.StartRoutine(Routines.After(PATIENCE, list.ShowLoading));
        request(result => search == patience && !screen.IsDestroyed && Succeeded(result, retry: Repeat));

        void Repeat()
        {
            list.ShowLoading();
            Start(wish, request);
        }
    }

    /// <summary>Its answer isn't wanted any more.</summary>
    public void Stop()
    {
        patience?.Stop();
        patience = null;
        wish = null;
    }

    private bool Succeeded(Enum result, Action retry)
    {
        patience!.Stop();
        if (Convert.ToInt32(result) == 0)
            return true;

        wish = null;
        list.ShowError(ResultTexts.Of(result), retry);
        return false;
    }
}
