namespace EmberAndOath.Client;

/// <summary>Goes behind its siblings whenever it is switched on.</summary>
public sealed class FirstSiblingOnEnable : Component
{
    protected override void OnEnable() => SceneObject.SetAsFirstSibling();
}
