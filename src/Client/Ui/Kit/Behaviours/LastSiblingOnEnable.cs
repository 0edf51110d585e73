namespace EmberAndOath.Client;

/// <summary>Moves its object in front of its siblings each time it is enabled.</summary>
public sealed class LastSiblingOnEnable : Component
{
    protected override void OnEnable() => SceneObject.SetAsLastSibling();
}
