namespace EmberAndOath.Client;

/// <summary>The framed picture of any map. That of a player's map comes from the server, and so does its name.</summary>
public sealed class MapImage : PictureFrame
{
    private readonly BusyFlames mapSpinnerGo = new() { Place = Place.At(Spot.CENTRE), Active = false };

    private MapChoice shown;
    private bool isAskedFor;

    public MapImage() => AddChild(mapSpinnerGo);

    /// <param name="showName">Gets the name, ready to be read; it is empty while it is on its way.</param>
    public void Show(MapChoice map, Action<string>? showName = null)
    {
        if (isAskedFor && map == shown)
            return;

        shown = map;
        isAskedFor = true;
        if (map is not { Type: MapType.CUSTOM, CustomId: { } id })
        {
            ShowPicture(map.Type.GetSprite());
            showName?.Invoke(Localization.Say(map.Type.GetName()));
            return;
        }

        Sprite = null;
        mapSpinnerGo.Active = true;
        MapThumbnailManager.Instance.GetThumbnail(id, map.Version, (_, thumbnail) =>
        {
            if (StillShows(map))
                ShowPicture(thumbnail ?? Artwork.Picture("Loading_Error"));
        });
        if (showName is null)
            return;

        showName("");
        CacheManager.Instance.GetMap(id, (_, record) =>
        {
            if (record is not null && StillShows(map))
                showName(map.WriteName(record.name));
        });
    }

    // What couldn't be fetched is tried again the next time that it is seen, and not with every refresh of a list.
    protected override void OnDisable()
    {
        base.OnDisable();
        isAskedFor = false;
    }

    private bool StillShows(MapChoice map) => !IsDestroyed && map == shown;

    private void ShowPicture(Sprite? picture)
    {
        Sprite = picture;
        mapSpinnerGo.Active = false;
    }
}
