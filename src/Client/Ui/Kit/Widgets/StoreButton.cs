namespace EmberAndOath.Client;

/// <summary>Lets its button open the game's page in the store.</summary>
public sealed class StoreButton : Component
{
    protected override void Awake() => SceneObject.Get<Button>()!.onClick += static () => PlatformServices.Browser.Open(Constants.GetStoreUrl());
}
