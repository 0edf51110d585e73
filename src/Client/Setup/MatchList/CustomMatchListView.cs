/*
 * Turns taps on the create button and on the rows into OnCreate and OnJoin for the controller,
 * connecting each row once, when the list creates it.
 */
namespace EmberAndOath.Client;

public sealed class CustomMatchListView : View
{
    public PooledList<MatchLayoutItem, MatchInfo> matches = null!;
    public EmberButton createButton = null!;

    public Signal OnCreate = new();
    public Signal<long> OnJoin = new();

    public void SetMatchesPool(List<MatchInfo> list) => matches.Show(list);

    protected override void Awake()
    {
        createButton.onClick += OnCreate.Invoke;
        matches.OnNewItem += row => row.OnJoin += OnJoin.Invoke;
    }
}
