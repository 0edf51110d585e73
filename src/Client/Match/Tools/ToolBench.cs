using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The widgets that the tools of a match share. <see cref="MoveTools"/>, <see cref="TroopTools"/>, <see cref="PhaseTools"/> and
/// <see cref="CardTools"/> build their tools with it.
/// </summary>
public sealed class ToolBench
{
    private readonly PlatesPlace platesPlace;

    public ToolBench(SceneObject hud, GameViewController match)
    {
        Match = match;
        Table = hud.AddChild(new Box { Name = "Tools", Place = Place.Fill() }).SceneObject;
        Wheel = TroopAmountSelectorController.Build(Table);
        Wheel.OpenChanged += FollowWheel;
        MapCover cover = Table.AddChild(new MapCover(match.cameraController));
        platesPlace = new PlatesPlace { Wheel = Wheel, Cover = cover };
        Plates = Table.AddChild(new Row
        {
            Name = "Plates", Place = Place.At(Spot.BOTTOM, 0, PlatesPlace.LOW), FitsWidth = true, Height = GenericToolView.TALLEST,
            Spacing = 24, Across = Align.END, Behaviours = [platesPlace],
        });
        match.cameraController.wheelHeight = PlatesPlace.ABOVE_WHEEL + ToolPlate.HEIGHT;
        match.cameraController.RiseAboveWheel(null);   // the wheel of an earlier table may have been open
    }

    public GameViewController Match { get; }

    /// <summary>The parent of all widgets of the tools. It fills the whole screen.</summary>
    public SceneObject Table { get; }

    public TroopAmountSelectorController Wheel { get; }

    /// <summary>The small plates at the lower edge, from left to right as they were added.</summary>
    public Row Plates { get; }

    /// <summary>Builds the bench and all tools.</summary>
    public static ToolBench BuildAll(SceneObject hud, GameViewController match)
    {
        var bench = new ToolBench(hud, match);
        MoveTools.Build(bench);
        TroopTools.Build(bench);
        PhaseTools.Build(bench);
        CardTools.Build(bench);
        return bench;
    }

    public void Add(PlayerTools type, LocalPlayerTool tool) => Match.Tools.Add(type, tool);

    /// <inheritdoc cref="PlatesPlace.Avoid"/>
    public void KeepPlatesClearOf(Vector2 reach) => platesPlace.Avoid(reach);

    /// <summary>Keeps the panel right above the plates wherever they move.</summary>
    public void PutOnPlates(Widget panel) => platesPlace.Carry(panel.Rect);

    private void FollowWheel()
    {
        if (Wheel.IsOpen)
            Match.cameraController.wheelHeight = PlatesPlace.ABOVE_WHEEL + platesPlace.Tallest;
        else
            Match.cameraController.RiseAboveWheel(null);
        Match.ToolChanged.Invoke();
    }
}
