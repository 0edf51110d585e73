using EmberAndOath.Client;
using EmberAndOath.Engine;

namespace EmberAndOath.Shots;

/// <summary>Contact sheets: every picture of an atlas with its name, to find the weak ones.</summary>
internal static class AtlasSheets
{
    private const float WIDTH = 3840, HEIGHT = 2160, NAME = 0.14f, GAP = 0.05f;

    /// <summary>A sample for each atlas that ships: "Atlas.cards".</summary>
    public static IEnumerable<Sample> FindAll() =>
        from bundle in ResourcesController.BASE_ASSET_BUNDLES.Concat(ResourcesController.ASSET_BUNDLES)
        from atlas in ShippedAssets.Open(bundle)!.AtlasNames
        orderby atlas
        select new Sample($"Atlas.{atlas}", stage => Build(stage, bundle, atlas));

    private static void Build(TestStage stage, string bundle, string name)
    {
        Atlas atlas = ShippedAssets.Open(bundle)!.ReadAtlas(name);
        Atlases.Add(atlas);
        stage.Add(new Image { Color = Palette.SOOT_3, Place = Place.Fill() });

        int columns = FindColumns(atlas.SpriteNames.Count);
        float cell = WIDTH / columns;
        foreach ((int index, string sprite) in atlas.SpriteNames.Order(StringComparer.Ordinal).Index())
        {
            float left = index % columns * cell, top = index / columns * cell;
            stage.Add(new Image
            {
                Sprite = atlas.Find(sprite), KeepsAspect = true,
                Place = Place.At(Spot.TOP_LEFT, left + GAP * cell, top + GAP * cell, cell * (1 - 2 * GAP), cell * (1 - NAME - GAP)),
            });
            stage.Add(new Label
            {
                Text = sprite, Format = TextStyle.Body(NAME * 0.7f * cell).Centred with { MinSize = 8 },
                Place = Place.At(Spot.TOP_LEFT, left + GAP * cell, top + (1 - NAME) * cell, cell * (1 - 2 * GAP), NAME * cell),
            });
        }
    }

    // The smallest number with which all rows fit on the sheet.
    private static int FindColumns(int count)
    {
        int columns = 1;
        while ((count + columns - 1) / columns * WIDTH / columns > HEIGHT)
            columns++;
        return columns;
    }
}
