namespace EmberAndOath.Client;

/// <summary>A list of players' maps, with the pages that have been loaded.</summary>
public sealed class MapList
{
    public const int PAGE_SIZE = 12;

    public List<CustomMap> maps = [];
    public bool fetched, allFetched;

    /// <summary>Whether a further page is being loaded. False for the first page.</summary>
    public bool isLoadingMore;

    public void SetValue(List<CustomMap> firstPage)
    {
        maps = [];
        fetched = true;
        Append(firstPage);
    }

    public void Append(List<CustomMap> page)
    {
        maps.AddRange(page);
        allFetched = page.Count < PAGE_SIZE;
    }
}
