/*
 * Shows one player's map in a tile that a pool can fill again with another map. The constructor
 * arranges the parts and connects the clicks, which are passed on as signals together with the
 * map. Initialize replaces the map and updates everything that depends on it, while the author's
 * alias follows later through the user cache.
 */
namespace EmberAndOath.Client;

/// <summary>A player's map in the browser, with its picture, name, author and age.</summary>
public sealed class CustomMapItem : Widget, IPoolObject<CustomMap>
{
    public const float WIDTH = 820, HEIGHT = 660;
    private const float PICTURE = 490, MARGIN = 16, AGE = 220;

    public Signal<CustomMap> OnSelectMap = new(), OnValidateMap = new();

    public readonly MapImage mapImage = new() { Bite = 30, Place = Place.Top(PICTURE) };
    public readonly Seal validateGo = new()
    {
        Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 63, Place = Place.At(Spot.TOP_RIGHT, 28, 28),
    };

    private readonly Caption nameLabel = new()
    {
        Format = TextStyle.PANEL_TITLE with { Ellipsis = true }, Place = Place.Top(90, MARGIN, PICTURE + 14, MARGIN),
    };
    private readonly Caption authorAliasLabel = new()
    {
        Format = TextStyle.BODY.In(Palette.BRASS.Bright), Place = Place.Bottom(66, MARGIN, 0, MARGIN + AGE),
    };
    private readonly Caption dateLabel = new()
    {
        Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).AtRight, Place = Place.At(Spot.BOTTOM_RIGHT, MARGIN, 0, AGE, 66),
    };

    public CustomMapItem()
    {
        Children = [mapImage, nameLabel, authorAliasLabel, dateLabel, validateGo];
        mapImage.onClick += ButtonClick_Select;
        validateGo.onClick += ButtonClick_Validate;
    }

    /// <summary>
    /// Null until the first Initialize. The click methods read it at the time of the click, so a
    /// reused tile reports its new map.
    /// </summary>
    public CustomMap map { get; private set; } = null!;

    public void Initialize(CustomMap content)
    {
        map = content;
        var choice = MapChoice.Of(map);
        // The difference is in milliseconds, so 90,000 gives 90 seconds. The clamp turns a date
        // ahead of the server clock into 0 and keeps the cast to int from overflowing.
        int age = (int)Math.Clamp((ServerClock.Now - map.creationDate) / 1000, 0, int.MaxValue);
        mapImage.Show(choice);
        nameLabel.Text = choice.WriteName(map.name);
        dateLabel.Text = Localization.Prepare(StringUtils.GetShortTimeString(age, Localization.SelectedLanguageCursive));
        validateGo.Active = !map.validated && InformationController.SignedInUser is { accountInfo.admin: true };

        // Cleared before the request, or a reused tile would show the previous author until the
        // answer comes, and for good if there is none.
        authorAliasLabel.Written = "";
        CacheManager.Instance.GetUserInfo(map.authorUserId, (_, author) =>
        {
            // By the time of the answer the tile may be destroyed or hold another map, whose
            // author must not be overwritten.
            if (author is not null && !IsDestroyed && map == content)
                authorAliasLabel.Written = author.accountInfo.alias.Value;
        });
    }

    public void ButtonClick_Select() => OnSelectMap.Invoke(map);

    public void ButtonClick_Validate() => OnValidateMap.Invoke(map);
}
