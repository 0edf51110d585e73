namespace EmberAndOath.Client;

/// <summary>A line below the picture of a map with its numbers of territories and continents.</summary>
public sealed class MapFacts : Widget
{
    private readonly Caption caption;

    public MapFacts() => AddChild(caption = new Caption { Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred, Place = Place.Fill() });

    public void Show(MapType type)
    {
        MapInfo info = type.GetMapInfo();
        caption.Active = type != MapType.CUSTOM;
        caption.Text =
            Localization.Prepare($"{Fact(LocKey.TERRITORIES, info.nationAmount)}  ·  {Fact(LocKey.CONTINENTS, info.continentAmount)}");

        static string Fact(LocKey name, int count) => Formats.Write($"{Localization.LocalizeKey(name)}: {count}");
    }
}
