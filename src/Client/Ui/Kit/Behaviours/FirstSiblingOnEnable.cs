namespace EmberAndOath.Client;

/// <summary>Moves its object behind its siblings each time it is enabled.</summary>
public sealed class FirstSiblingOnEnable : Component
{
    protected override void OnEnable() => SceneObject.SetAsFirstSibling();
}
