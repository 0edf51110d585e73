namespace EmberAndOath.Client;

/// <summary>Sets the sprite of its image each time it is enabled.</summary>
public sealed class GeneralImageLoader : Component
{
    public required Sprite thin;

    protected override void OnEnable() => SceneObject.Get<Image>()!.Sprite = thin;
}
