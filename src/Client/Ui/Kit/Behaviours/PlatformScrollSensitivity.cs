namespace EmberAndOath.Client;

/// <summary>How far a notch of the wheel scrolls a list, in the edition with a mouse and in the one for fingers.</summary>
public sealed class PlatformScrollSensitivity : Component
{
    public float standalonSensitivity = 40, androidSensitivity = 1;

    // There is always a mouse here, whatever edition's rules apply.
    public float GetSensitivity() => standalonSensitivity;

    protected override void Start() => SceneObject.Get<ScrollView>()?.WheelStep = GetSensitivity();
}
