namespace EmberAndOath.Client;

/// <summary>Comes in front of its siblings whenever it is switched on.</summary>
public sealed class LastSiblingOnEnable : Component
{
    protected override void OnEnable() => SceneObject.SetAsLastSibling();
}
