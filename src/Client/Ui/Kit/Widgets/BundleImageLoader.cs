namespace EmberAndOath.Client;

/// <summary>Shows a picture whose atlas is loaded later than the screen is built.</summary>
public sealed class BundleImageLoader : Component
{
    public required string bundleName, spriteName;

    protected override void Start() => SceneObject.Get<Image>()!.Sprite = ResourcesController.Instance?.GetSprite(bundleName, spriteName);
}
