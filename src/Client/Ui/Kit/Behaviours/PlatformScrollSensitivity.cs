namespace EmberAndOath.Client;

/// <summary>Sets how far one notch of the mouse wheel scrolls the list beside it.</summary>
public sealed class PlatformScrollSensitivity : Component
{
    public float standalonSensitivity = 40, androidSensitivity = 1;

    // The game runs on desktops even where it follows the rules of the edition for phones.
    public float GetSensitivity() => standalonSensitivity;

    protected override void Start() => SceneObject.Get<ScrollView>()?.WheelStep = GetSensitivity();
}
