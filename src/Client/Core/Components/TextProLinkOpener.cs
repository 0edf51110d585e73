namespace EmberAndOath.Client;

/// <summary>Opens the web page of a link that is clicked in its label's text.</summary>
public sealed class TextProLinkOpener : Component
{
    private Label label = null!;

    protected override void Awake()
    {
        label = SceneObject.Get<Label>()!;
        label.Touchable = true;
        label.onLinkClicked += Open;
    }

    protected override void OnDestroy() => label.onLinkClicked -= Open;

    private static void Open(string address) => PlatformServices.Browser.Open(address);
}
