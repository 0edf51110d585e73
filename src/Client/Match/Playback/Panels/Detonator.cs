/*
 * Draws a handle and a box, and moves the handle with two animations: Reset puts it at height 0 at
 * once, and Activate pushes it down by 56.
 */
namespace EmberAndOath.Client;

/// <summary>A box with a handle that is pushed down.</summary>
public sealed class Detonator : Widget
{
    private const float PUSH = 56;

    private readonly AnimController handleAnimController;

    public Detonator()
    {
        Touchable = false;
        // Added before the box, so that the box is drawn over the handle as it sinks.
        Image handle = AddChild(new Image { Sprite = Artwork.MapPiece("Prop_Handle"), Touchable = false, Place = Place.Fill() });
        AddChild(new Image { Sprite = Artwork.MapPiece("Prop_Detonator"), Touchable = false, Place = Place.Fill() });
        handleAnimController = SceneObject.Add(new AnimController
        {
            useTimeScale = true,
            animations =
            {
                new Anim("reset") { new AnchoredPositionYAnim { targetTransform = handle.Rect, toPosition = 0, duration = 0 } },
                new Anim("activate")
                {
                    new AnchoredPositionYAnim { targetTransform = handle.Rect, toPosition = -PUSH, curve = Motion.SpeedingUp },
                },
            },
        });
    }

    public void Reset() => handleAnimController.PlayAnimation("reset", null, animationFromCurrentState: true, disableOnFinish: false);

    /// <summary>
    /// Starts from where the handle is, so a second call doesn't make it jump up again. The
    /// controller stays enabled afterwards, ready for Reset.
    /// </summary>
    public void Activate() => handleAnimController.PlayAnimation("activate", null, animationFromCurrentState: true, disableOnFinish: false);
}
