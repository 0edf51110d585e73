namespace EmberAndOath.Client;

/// <summary>Shows a picture whose atlas is loaded later than the screen is built.</summary>
public sealed class BundleImageLoader : Component
{
    public required string bundleName, spriteName;

    protected override void Start() => SceneObject.Get<Image>()!.Sprite = ResourcesController.Instance?.GetSprite(bundleName, spriteName);
}

/// <summary>Puts its picture back whenever it is switched on.</summary>
public sealed class GeneralImageLoader : Component
{
    public required Sprite thin;

    protected override void OnEnable() => SceneObject.Get<Image>()!.Sprite = thin;
}
