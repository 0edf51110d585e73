namespace EmberAndOath.Client;

/// <summary>A framed picture of a map. The picture and the name of a player's map are loaded from the server.</summary>
public sealed class MapImage : PictureFrame
{
    private readonly BusyFlames mapSpinnerGo = new() { Place = Place.At(Spot.CENTRE), Active = false };

    private MapChoice shown;
    private bool isAskedFor;

    public MapImage() => AddChild(mapSpinnerGo);

    /// <param name="showName">Called with the name of the map, and before that with an empty text if the name has to be loaded.</param>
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

    // After a failure, the picture is only loaded again when this widget appears again, and not each time that a list is refreshed.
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
