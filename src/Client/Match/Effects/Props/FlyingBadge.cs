/*
 * Presents a picture on a hexagon over turning rays, then carries it to a moving target. Build
 * hangs the glow and the face under one icon and plays the entrance; a caller then runs _Animate,
 * which fades the glow, moves this object and scales the icon. Its last step deactivates the
 * object, and Prop.OnDisable turns that into destruction.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A picture on a hexagon in its player's colour. It appears large and then flies to its target.</summary>
public sealed class FlyingBadge : Prop
{
    private const float SIZE = 700, CHIP = 230;

    /// <summary>
    /// The end slope of 1.6 is steeper than the average of 1, so the badge arrives faster than its
    /// mean speed.
    /// </summary>
    private static readonly Curve movementCurve = new(new CurveKey(0, 0), new CurveKey(1, 1, 1.6f));

    private AnimController iconAnimController = null!;
    private SceneObject icon = null!, face = null!;
    private SpriteRenderer glow = null!;

    public required Sprite? Picture { get; init; }

    /// <summary>Shown on a chip at the lower edge.</summary>
    public int? Troops { get; init; }

    /// <summary>Flies to the destination and disappears there.</summary>
    /// <param name="dest">Called in each frame, because the destination may move.</param>
    public IEnumerator _Animate(Func<Vector3> dest, float seconds, float finalScale)
    {
        iconAnimController.Play("hideGlow");
        Vector3 start = Transform.Position;
        yield return Routines.Over(seconds, share =>
        {
            // Lerp extrapolates outside 0 to 1, so without the clamp an overshooting curve would
            // carry the badge past its target.
            float way = Math.Clamp(movementCurve.Evaluate(share), 0, 1);
            Transform.Position = Vector3.Lerp(start, dest(), way);
            icon.Transform.LocalScale = new Vector3(float.Lerp(1, finalScale, way));
        });
        SceneObject.Active = false;
    }

    protected override void Build()
    {
        // Room for 1000 units in height gives a badge of 420; the cap of 700 applies from about
        // 1667.
        float size = MathF.Min(SIZE, (Room.Top + Room.Bottom) * 0.42f);
        icon = AddPart("Icon");
        glow = AddPicture("Rays", size * 2, AIR, icon);
        face = icon.AddChild(new SceneObject("Face"));
        AddPicture("Hexagon", size, AIR + 1, face).Color = OwnerColor;
        AddPicture(Picture, size * 0.58f, AIR + 2, face);
        if (Troops is { } troops)
            AddChip(face, troops, CHIP, AIR + 3).Transform.LocalPosition = new Vector3(0, -size * 0.42f, 0);
        iconAnimController = AddClips(
            ("show", 1, Show),
            ("hideGlow", Motion.QUICK, share => glow.Color = OwnerColor.WithAlpha(0.8f * (1 - share))));
        iconAnimController.Play("show");
    }

    private void Show(float share)
    {
        face.Transform.LocalScale = new Vector3(Motion.Landing.Evaluate(share / 0.3f));
        Pose(glow, default, MathF.Min(1, share / 0.25f), -24 * share);
        // This is the alpha at which "hideGlow" starts, so the fade begins without a jump.
        glow.Color = OwnerColor.WithAlpha(0.8f);
    }
}
