namespace EmberAndOath.Client;

public static class ChangeSceneLayout
{
    /// <summary>In front of every screen and its modals, behind messages.</summary>
    private const int ORDER = 500;

    private const float FALL = 0.36f, RISE = 0.42f;

    /// <summary>Doors out of sight: "in" closes them, "out" opens them.</summary>
    public static AnimController Build(SceneObject parent)
    {
        Canvas canvas = parent.AddChild(new Canvas("Doors", ORDER));
        var doors = new Doors
        {
            Active = false,
            // An impatient second click must not reach what lies below them.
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
