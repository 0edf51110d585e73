namespace EmberAndOath.Client;

/// <summary>Puts its picture back whenever it is switched on.</summary>
public sealed class GeneralImageLoader : Component
{
    public required Sprite thin;

    protected override void OnEnable() => SceneObject.Get<Image>()!.Sprite = thin;
}
