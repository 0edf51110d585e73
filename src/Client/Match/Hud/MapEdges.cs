using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Marks for the camera of the map how far the panels at the sides reach. Narrow windows have height to spare: there the
/// map lies below the tools and begins at the window's edge.
/// </summary>
public sealed class MapEdges : Component
{
    private const float HEADER = 50, TOOLS = 350, PLAYERS = 366, MARGIN = 24;

    private readonly Box header = new() { Name = "Header" }, tools = new() { Name = "Tools" }, players = new() { Name = "Players" };

    public static MapEdges Build(SceneObject hud, CameraController camera)
    {
        var edges = new MapEdges();
        hud.AddChild(new Box
        {
            Name = "Map edges", Place = Place.Fill(), Touchable = false, Behaviours = [edges],
            Children = [edges.header, edges.tools, edges.players],
        });
        camera.hexBottomBoundOfHeader = edges.header.Rect;
        camera.hexRightBoundOfLeftSidebar = edges.tools.Rect;
        camera.hexLeftBoundOfRightSidebar = edges.players.Rect;
        return edges;
    }

    protected override void Awake()
    {
        WhileAlive.Listen(Screen.Resized, Fit);
        Fit();
    }

    private void Fit()
    {
        header.Place = Place.At(Spot.TOP, 0, HEADER);
        tools.Place = Place.At(Spot.LEFT, ScreenHelper.IsWideScreen() ? TOOLS : MARGIN);
        players.Place = Place.At(Spot.RIGHT, PLAYERS);
    }
}
