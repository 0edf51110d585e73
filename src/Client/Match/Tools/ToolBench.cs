namespace EmberAndOath.Client;

/// <summary>What the tools of a match share on the screen. Each family of tools builds itself on it.</summary>
public sealed class ToolBench
{
    /// <summary>What the open wheel takes from the lower edge.</summary>
    public const float WHEEL_ROOM = 282;

    private const float PLATES_LOW = 48, PLATES_HIGH = PLATES_LOW + WHEEL_ROOM;

    public ToolBench(SceneObject hud, GameViewController match)
    {
        Match = match;
        Table = hud.AddChild(new Box { Name = "Tools", Place = Place.Fill() }).SceneObject;
        Wheel = TroopAmountSelectorController.Build(Table);
        Wheel.OpenChanged += FollowWheel;
        Plates = Table.AddChild(new Row
        {
            Name = "Plates", Place = Place.At(Spot.BOTTOM, 0, PLATES_LOW), FitsWidth = true, Height = ToolPlate.HEIGHT, Spacing = 24,
            Behaviours = [new RisesAbove { Wheel = Wheel, Low = PLATES_LOW, High = PLATES_HIGH }],
        });
        match.cameraController.platesHeight = PLATES_LOW + ToolPlate.HEIGHT;
        match.cameraController.wheelHeight = PLATES_HIGH + ToolPlate.HEIGHT;
    }

    public GameViewController Match { get; }

    /// <summary>The whole screen, for what a tool shows by itself.</summary>
    public SceneObject Table { get; }

    public TroopAmountSelectorController Wheel { get; }

    /// <summary>The small plates at the lower edge, from left to right as they were added.</summary>
    public Row Plates { get; }

    public void Add(PlayerTools type, LocalPlayerTool tool) => Match.Tools.Add(type, tool);

    private void FollowWheel()
    {
        if (!Wheel.IsOpen)
            Match.cameraController.RiseAboveWheel(null);
        Match.ToolChanged.Invoke();
    }
}
