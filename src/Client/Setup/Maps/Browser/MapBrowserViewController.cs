/*
 * Loads the lists of players' maps page by page, with one MapList for each tab. UpdateUI shows the
 * current list, or has LoadMaps get its first page if that is missing; LoadMoreMaps gets the
 * following ones. Both go through Fetch, which stores an answer in the list it was requested for
 * and shows it only if that list is still the current one.
 */
namespace EmberAndOath.Client;

/// <summary>The player chooses one of the maps that players have made. Administrators also check new maps here.</summary>
public sealed class MapBrowserViewController() : UIModalViewController<MapBrowserView>(MapBrowserView.Build)
{
    /// <summary>
    /// Passed where further pages pass the creation date of the last map.
    /// </summary>
    private const long FIRST_PAGE = -1;
    private const string VALIDATION_QUESTION = "Are you sure you want to validate the map?";

    /// <summary>Raised with the chosen map when the browser has closed.</summary>
    public Signal<CustomMap> OnSelectMap = new();

    private Dictionary<MapBrowserMode, MapList> maps = [];
    /// <summary>
    /// Open doesn't reset this, so the browser comes back with the tab that was used last.
    /// </summary>
    private MapBrowserMode currentMode;

    /// <summary>
    /// Needs ClearCache to have run: the dictionary starts empty, and its indexer throws for a
    /// missing key.
    /// </summary>
    private MapList Current => maps[currentMode];

    public void Show(UIViewController parent) => parent.Present(this);

    public override void Open()
    {
        base.Open();
        view.tabs.Tabs[(int)MapBrowserMode.ADMIN].Active = InformationController.SignedInUser is { accountInfo.admin: true };
        ClearCache();
        UpdateUI();
    }

    /// <summary>Creates new lists. Answers to earlier requests still go to the old lists, which are no longer shown.</summary>
    public void ClearCache() => maps = Enum.GetValues<MapBrowserMode>().ToDictionary(mode => mode, _ => new MapList());

    public void UpdateUI()
    {
        view.tabs.Selected = (int)currentMode;
        if (Current.fetched)
            view.Show(Current);
        else
            LoadMaps();
    }

    public void LoadMaps()
    {
        MapList list = Current;
        view.mapPool.ShowLoading();
        // The method is bound to this list object, so a change of tab before the answer can't send
        // the page to another list.
        Fetch(FIRST_PAGE, list.SetValue);
    }

    public void LoadMoreMaps()
    {
        MapList list = Current;
        list.isLoadingMore = true;
        view.Show(list);
        // The date of the last map tells the server where to continue. An empty list would throw
        // here, but its page is shorter than PAGE_SIZE, so the button is hidden.
        Fetch(list.maps[^1].creationDate, list.Append);
    }

    public void SelectMap(CustomMap map) => Close(() => OnSelectMap.Invoke(map));

    public void ValidateMap(CustomMap map) => AlertViewController.Instance.Ask(VALIDATION_QUESTION, () =>
        CallServer(call => MapService.ValidateMap(map.mapId, result =>
        {
            if (!call.Succeeded(result) || !call.IsWanted)
                return;

            // Drops the lists of all tabs, not just the visible one. UpdateUI loads the current
            // list again, and the others follow when their tab is selected.
            ClearCache();
            UpdateUI();
        })));

    protected override void Connect()
    {
        view.tabs.OnSelected += tab => ChangeMode((MapBrowserMode)tab);
        view.loadMoreButton.onClick += LoadMoreMaps;
        view.mapPool.OnNewItem += item =>
        {
            item.OnSelectMap += SelectMap;
            item.OnValidateMap += ValidateMap;
        };
    }

    private void ChangeMode(MapBrowserMode mode)
    {
        currentMode = mode;
        view.mapPool.ScrollToStart();
        UpdateUI();
    }

    private void Fetch(long lastCreationDate, Action<List<CustomMap>> keep)
    {
        // Captured now, because both the mode and the lists can change before the answer arrives.
        MapList list = Current;
        Action<long, Action<MapServiceResult, List<CustomMap>?>> request = currentMode switch
        {
            MapBrowserMode.USER => MapService.GetUserMaps,
            MapBrowserMode.ADMIN => MapService.GetNonValidatedMaps,
            _ => MapService.GetMaps,
        };
        request(lastCreationDate, (result, page) =>
        {
            if (IsDestroyed)
                return;

            // Also reset after a failure, or the flames would stay and the button would not
            // return.
            list.isLoadingMore = false;
            if (result == MapServiceResult.SUCCESS)
                keep(page!);
            else
                AlertViewController.Instance.Tell(result.GetLocKey());

            // The page is already stored at this point, so a list in another tab only misses being
            // drawn and is shown from memory later.
            if (!IsOpen() || list != Current)
                return;

            // When a further page fails, fetched is still true and the maps loaded so far stay
            // visible. Only a failed first page is replaced by the error, which offers LoadMaps as
            // the retry.
            if (list.fetched)
                view.Show(list);
            else
                view.mapPool.ShowError(result.GetLocKey(), LoadMaps);
        });
    }
}
