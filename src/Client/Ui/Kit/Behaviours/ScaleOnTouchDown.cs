/*
 * Overwrites the target's X and Y scale on press, and on release writes back the values that Start
 * read.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Scales another object while its own is pressed.</summary>
public sealed class ScaleOnTouchDown : Component, IPressHandler
{
    public required SceneObject obj;
    public Vector2 scale;

    /// <summary>
    /// Read once, in Start, so a release also undoes scale changes made since then.
    /// </summary>
    private Vector2 originalScale;

    public void OnPress(Pointer pointer) => obj.Transform.LocalScale = new Vector3(scale, 0);

    public void OnRelease(Pointer pointer) => obj.Transform.LocalScale = new Vector3(originalScale, 0);

    protected override void Start() => originalScale = new Vector2(obj.Transform.LocalScale.X, obj.Transform.LocalScale.Y);
}
