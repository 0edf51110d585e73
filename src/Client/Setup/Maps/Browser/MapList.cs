namespace EmberAndOath.Client;

/// <summary>The pages of one list of players' maps that have come so far.</summary>
public sealed class MapList
{
    public const int PAGE_SIZE = 12;

    public List<CustomMap> maps = [];
    public bool fetched, allFetched;

    /// <summary>A page that isn't the first is on its way.</summary>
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
