namespace EmberAndOath.Client;

/// <summary>Opens the game's page in its store.</summary>
public sealed class StoreButton : Component
{
    protected override void Awake() => SceneObject.Get<Button>()!.onClick += static () => PlatformServices.Browser.Open(Constants.GetStoreUrl());
}
