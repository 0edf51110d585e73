namespace EmberAndOath.Client;

/// <summary>Gives its image a sprite from a bundle that may not be loaded yet when the screen is built.</summary>
public sealed class BundleImageLoader : Component
{
    public required string bundleName, spriteName;

    protected override void Start() => SceneObject.Get<Image>()!.Sprite = ResourcesController.Instance?.GetSprite(bundleName, spriteName);
}
