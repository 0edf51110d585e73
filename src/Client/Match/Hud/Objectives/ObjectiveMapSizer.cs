namespace EmberAndOath.Client;

/// <summary>Gives the picture of the map the map's own proportions, as soon as its camera knows them.</summary>
public sealed class ObjectiveMapSizer : Component
{
    public required ObjectiveCamera objectiveCamera;

    private bool sizeAdjusted;

    protected override void OnEnable()
    {
        if (!sizeAdjusted)
            StartRoutine(Routines.Until(AdjustSize));
    }

    public bool AdjustSize()
    {
        try
        {
            RectTransform picture = SceneObject.Rect!, room = SceneObject.Parent!.Rect!;
            picture.SetSize(Axis.HORIZONTAL, MathF.Min(objectiveCamera.MapAspectRatio * room.Height, room.Width));
            sizeAdjusted = true;
        }
        catch (InvalidOperationException)
        {
            // The camera doesn't have its map yet.
        }

        return sizeAdjusted;
    }
}
