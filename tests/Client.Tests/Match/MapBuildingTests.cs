using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class MapBuildingTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(MapType.CLASSIC_WORLD)]
    [InlineData(MapType.OPERATION_OVERLORD)]
    [InlineData(MapType.PACIFIC_THEATER)]
    [InlineData(MapType.RETRO)]
    public void A_finger_on_the_troops_of_a_territory_finds_that_territory(MapType type)
    {
        MapTable table = MapTestMatch.Set(type);
        Camera camera = table.CameraController.Camera;
        foreach (NationViewController? view in table.MapViewController.nationViewControllers)
        {
            Vector3 seen = camera.WorldToScreen(view!.GetNationIconsPosition());
            NationViewController? found = camera.Pick(new Vector2(seen.X, seen.Y))?.SceneObject.GetInParents<NationViewController>();
            // Troops of small islands may stand in the water beside them.
            Assert.True(found is null || found == view, $"{view} lies below {found}");
        }

        Assert.Equal(table.Game.Map.Nations.Count, table.MapViewController.nationViewControllers.Length);
    }

    [Fact]
    public void A_second_match_on_the_same_definition_finds_everything_in_its_place()
    {
        MapData map = BuiltInMaps.Read(MapType.TUTORIAL);
        string before = RulesJson.Write(map);
        Vector3[] first = Places(MapBuilder.Build(map)), second = Places(MapBuilder.Build(map));

        Assert.Equal(first, second);
        Assert.Equal(before, RulesJson.Write(map));

        static Vector3[] Places(SceneObject built) => [.. built.GetAllBelow<NationViewController>().Select(nation => nation.Transform.Position)];
    }

    [Theory]
    [InlineData("../secret.png")]
    [InlineData("/etc/passwd")]
    [InlineData("")]
    public void A_map_that_names_files_outside_its_folder_is_refused(string path)
    {
        MapData map = BuiltInMaps.Read(MapType.TUTORIAL);
        map.sprites.Add(new SpriteData { path = path, width = 1, height = 1 });
        Assert.Throws<InvalidDataException>(() => MapBuilder.Build(map, new MapPictures(Path.GetTempPath())));
    }

    [Fact]
    public void Cloth_goes_on_across_a_border()
    {
        SceneObject built = MapBuilder.Build(BuiltInMaps.Read(MapType.TUTORIAL));
        foreach (MeshRenderer part in built.GetAllBelow<NationPartView>().Select(part => part.meshRenderer))
        {
            Vector3 corner = part.Transform.ToWorld(part.Mesh!.Positions[0]);
            Assert.True(Vector2.Distance(part.Mesh.TexCoords![0], new Vector2(corner.X, corner.Y)) < 0.01f);
        }
    }
}
