/*
 * Shows a map type as a small picture with its name, in a widget that a pool can reuse. Initialize
 * sets the type, and a tap on the picture reports it through OnSelect.
 */
namespace EmberAndOath.Client;

/// <summary>A small map in the row of all maps.</summary>
public sealed class MapTile : Widget, IPoolObject<MapType>
{
    public const float WIDTH = 340, HEIGHT = 290;

    private const float PICTURE = 204;

    public Signal<MapType> OnSelect = new();

    public readonly PictureFrame picture;

    private readonly Caption name;

    public MapTile()
    {
        AddChild(picture = new PictureFrame { Bite = 22, Place = Place.Top(PICTURE) });
        // The name gets 290 - 204 - 14 = 72, which leaves 14 free below the picture.
        AddChild(name = new Caption { Place = Place.Bottom(HEIGHT - PICTURE - 14) });
        Width = WIDTH;
        Height = HEIGHT;
        picture.onClick += () => OnSelect.Invoke(Type);
    }

    public MapType Type { get; private set; }

    /// <summary>
    /// Initialize doesn't reset this mark, so the owner must set it on each tile after filling the
    /// pool, to false as well.
    /// </summary>
    public bool IsPicked
    {
        set
        {
            picture.IsPicked = value;
            name.Format = TextStyle.SMALL.In(value ? Palette.TEXT : Palette.TEXT_QUIET).Centred;
        }
    }

    public void Initialize(MapType content)
    {
        Type = content;
        picture.Sprite = content.GetSprite();
        name.Text = Localization.Say(content.GetName());
    }
}
