namespace EmberAndOath.Client;

/// <summary>Lets its button open a web page.</summary>
public sealed class OpenLinkButton : Component
{
    public string url = "";

    protected override void Awake() => SceneObject.Get<Button>()!.onClick += () =>
    {
        if (url.Length > 0)
            PlatformServices.Browser.Open(url);
    };
}
