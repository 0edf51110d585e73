namespace EmberAndOath.Client;

public static class ChangeSceneLayout
{
    /// <summary>In front of all screens and modals, behind alerts.</summary>
    private const int ORDER = 500;

    private const float FALL = 0.36f, RISE = 0.42f;

    /// <summary>Builds open doors. The animation "in" closes them, "out" opens them.</summary>
    public static AnimController Build(SceneObject parent)
    {
        Canvas canvas = parent.AddChild(new Canvas("Doors", ORDER));
        var doors = new Doors
        {
            Active = false,
            // Blocks clicks on the screen behind, also on the part that closing doors don't cover yet.
            Children = [new TouchArea { Place = Place.Fill() with { AnchorMin = new(0, -1) } }],
        };
        canvas.AddChild(doors);
        var close = new AnchoredPositionYAnim { targetTransform = doors.Rect, duration = FALL, curve = Motion.SpeedingUp };
        var open = new AnchoredPositionYAnim { targetTransform = doors.Rect, duration = RISE, curve = Motion.SpeedingUp };
        doors.SceneObject.Add(new ChangeSceneView { doorTransform = doors.Rect, inPositionYAnim = close, outPositionYAnim = open });
        return doors.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey) { close, new PlaySFXAnim { sfx = nameof(SFX.DOOR_CLOSE), duration = 0 } },
                new Anim(AnimConstants.CloseKey) { open, new PlaySFXAnim { sfx = nameof(SFX.DOOR_OPEN), duration = 0 } },
            },
        });
    }
}
