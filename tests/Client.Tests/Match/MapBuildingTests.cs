/*
 * Builds maps from their definitions and checks the geometry, the picking of territories, the sea
 * routes and the refusal of harmful definitions. Most tests read a fresh MapData with BuiltInMaps,
 * some spoil or empty a part of it, and then pass it to MapBuilder or SeaCrossings. Since those
 * changes are made in place, a definition that was altered for one check is read again before the
 * next. The checks on sea routes do their own geometry in local functions, partly with Skia paths.
 */
using System.Numerics;
using SkiaSharp;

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

        // The loop would also pass with no views at all, so the count makes sure that each
        // territory had one.
        Assert.Equal(table.Game.Map.Nations.Count, table.MapViewController.nationViewControllers.Length);
    }

    [Fact]
    public void A_second_match_on_the_same_definition_finds_everything_in_its_place()
    {
        MapData map = BuiltInMaps.Read(MapType.TUTORIAL);
        // The definition is compared as JSON before and after, because a build that moved its
        // points would shift the next match on the same map.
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
    public void The_pictures_of_a_map_have_a_limit_and_each_is_read_once()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var pictures = new MapPictures(folder);
        MapData map = BuiltInMaps.Read(MapType.TUTORIAL);
        // Half the root of the limit gives a picture with a quarter of the allowed pixels. With a
        // limit of 1,000,000, side is 500 and the picture has 250,000.
        int side = (int)Math.Sqrt(MapPictures.MOST_PIXELS) / 2;
        Draw("quarter.png", side);
        // Eight sprites share one picture. Counted per sprite they would need twice the limit, so
        // passing Check shows that the picture counts once.
        for (int sprite = 0; sprite < 8; sprite++)
            map.sprites.Add(new SpriteData { path = "quarter.png", width = 1, height = 1 });
        pictures.Check(map);
        // Two spellings of one path must lead to the same texture object, or a map could load a
        // picture repeatedly.
        Assert.Same(pictures.GetTexture("quarter.png"), pictures.GetTexture("./quarter.png"));

        // On its own this picture stays within the limit; only together with the quarter does it
        // exceed it, at about 1.25 times.
        Draw("large.png", 2 * side);
        map.sprites.Add(new SpriteData { path = "large.png", width = 1, height = 1 });
        Assert.Throws<InvalidDataException>(() => MapBuilder.Build(map, pictures));
        Directory.Delete(folder, recursive: true);

        void Draw(string name, int side)
        {
            using var picture = new SKBitmap(side, side, SKColorType.Gray8, SKAlphaType.Opaque);
            File.WriteAllBytes(Path.Combine(folder, name), picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        }
    }

    [Fact]
    public void A_map_with_endless_outlines_or_sea_routes_is_refused()
    {
        MapData map = BuiltInMaps.Read(MapType.TUTORIAL);
        List<Vector2> outline = map.territories[0].splines[0].points;
        // The list belongs to the map, so this lengthens its outline in place. The copies alone
        // reach MOST_CORNERS, and the corners already there push it beyond.
        outline.AddRange(Enumerable.Repeat(outline[0], MapBuilder.MOST_CORNERS));
        Assert.Throws<InvalidDataException>(() => MapBuilder.Build(map));

        map = BuiltInMaps.Read(MapType.TUTORIAL);
        // The points alternate between x = 0 and x = 1000, so 999 legs add up to 999,000 units: a
        // route that is endless in length rather than in its number of points.
        map.polyLines[0].spline!.points = [.. Enumerable.Range(0, 1000).Select(corner => new Vector2(corner % 2 * 1000, 0))];
        Assert.Throws<InvalidDataException>(() => MapBuilder.Build(map));
    }

    [Theory]
    [InlineData(MapType.CLASSIC_WORLD)]
    [InlineData(MapType.EUROPEAN_THEATER)]
    [InlineData(MapType.STALINGRAD)]
    [InlineData(MapType.PACIFIC_THEATER)]
    [InlineData(MapType.RETRO)]
    public void A_map_that_names_no_sea_routes_gets_one_wherever_neighbours_do_not_touch(MapType type)
    {
        MapData map = BuiltInMaps.Read(type);
        int drawn = map.polyLines.Count;
        map.polyLines.Clear();
        // The routes are cleared first, so those found here come from the outlines and connections
        // alone. The second Check shows that the added routes are themselves acceptable.
        SeaCrossings.AddTo(map, MapBuilder.Check(map));
        MapBuilder.Check(map);

        Assert.Equal(drawn, map.polyLines.Count);
        // A route starts on a coast and ends either on the left or right edge of the map or on the
        // coast of a connected territory.
        Assert.All(SeaRoutes.Lines(map), line => Assert.Contains(map.territories,
            land => Reaches(land, line[0]) && (IsEdge(line[1]) || land.connectionIds.Exists(id => Reaches(map.GetTerritoryData(id)!, line[1])))));
        // Samples each route at 5 to 95 percent of its length. The ends are left out because they
        // lie on a coast and could count as land.
        Assert.DoesNotContain(SeaRoutes.Lines(map), line => Enumerable.Range(1, 19).Any(step => IsLand(Vector2.Lerp(line[0], line[1], step / 20f))));

        bool IsLand(Vector2 place) => map.territories.SelectMany(territory => territory.splines).Any(coast =>
        {
            using var outline = new SKPathBuilder();
            outline.AddPoly([.. coast.points.Select(point => new SKPoint(point.X, point.Y))], close: true);
            using SKPath land = outline.Detach();
            return land.Contains(place.X, place.Y);
        });

        bool IsEdge(Vector2 end) => end.X == 0 || end.X == map.width;

        // The first point is repeated at the end, as the outline would otherwise lack its closing
        // edge.
        static bool Reaches(TerritoryData land, Vector2 end) =>
            land.splines.Exists(coast => SeaRoutes.DistanceTo(end, [.. coast.points, coast.points[0]]) < 0.1f);
    }

    [Fact]
    public void Cloth_goes_on_across_a_border()
    {
        SceneObject built = MapBuilder.Build(BuiltInMaps.Read(MapType.TUTORIAL));
        foreach (MeshRenderer part in built.GetAllBelow<NationPartView>().Select(part => part.meshRenderer))
        {
            // The texture coordinates equal the world x and y, so territories that meet at a
            // border show the same spot of the cloth there and no seam appears.
            Vector3 corner = part.Transform.ToWorld(part.Mesh!.Positions[0]);
            Assert.True(Vector2.Distance(part.Mesh.TexCoords![0], new Vector2(corner.X, corner.Y)) < 0.01f);
        }
    }

    [Theory]
    [InlineData(MapType.CLASSIC_WORLD)]
    [InlineData(MapType.EUROPEAN_THEATER)]
    [InlineData(MapType.OPERATION_OVERLORD)]
    [InlineData(MapType.STALINGRAD)]
    [InlineData(MapType.BATTLE_OF_THE_BULGE)]
    [InlineData(MapType.LARGE_WORLD)]
    [InlineData(MapType.PACIFIC_THEATER)]
    [InlineData(MapType.VERSUS)]
    [InlineData(MapType.TUTORIAL)]
    [InlineData(MapType.RETRO)]
    public void Troops_reach_over_water_only_what_a_drawn_way_leads_to(MapType type)
    {
        MapData map = BuiltInMaps.Read(type);
        var outlines = map.territories.ToDictionary(territory => territory.id, territory => territory.splines.SelectMany(spline => spline.points).ToArray());
        List<Vector2[]> ways = [.. SeaRoutes.Lines(map)];
        foreach (TerritoryData territory in map.territories)
        {
            // Sharing two corners counts as touching along a border; one common corner or none
            // means that troops need a drawn way. Corners are compared exactly, without tolerance.
            foreach (int other in territory.connectionIds.Where(other => outlines[territory.id].Intersect(outlines[other]).Count() < 2))
                Assert.True(ways.Exists(way => Leads(way, territory.id, other)), $"No way leads from {territory.name} to {map.GetTerritoryData(other)!.name}");
        }

        // A way may be drawn in either direction. One that starts at the source may also leave
        // over the left or right edge instead of reaching the target's shore.
        bool Leads(Vector2[] way, int from, int to) => IsAshore(way[0], from) && (IsAshore(way[^1], to) || way[^1].X <= 0 || way[^1].X >= map.width)
            || IsAshore(way[0], to) && IsAshore(way[^1], from);

        bool IsAshore(Vector2 end, int territory) => map.GetTerritoryData(territory)!.splines.Exists(spline =>
            Enumerable.Range(0, spline.points.Count).Any(i => Away(end, spline.points[i], spline.points[(i + 1) % spline.points.Count]) < 10));

        // Projects the point onto the edge and clamps the result to its ends. From (0,0) to
        // (10,0), the point (14,3) gives 140 / 100 = 1.4, clamped to 1, so the distance is 5. An
        // edge of no length gives NaN, which is not below 10 and so never matches.
        static float Away(Vector2 point, Vector2 from, Vector2 to) =>
            Vector2.Distance(point, from + (to - from) * Math.Clamp(Vector2.Dot(point - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1));
    }
}
