namespace EmberAndOath.Client;

/// <summary>A title bar over the room for one screen after the other.</summary>
public sealed class PlayView : View
{
    public TitleBar titleBar = null!;
    public Box content = null!;

    public Signal OnBack = new();

    public void SetTitle(string text) => titleBar.Text = Localization.Prepare(text);

    public void ButtonClick_Back() => OnBack.Invoke();

    protected override void Awake() => titleBar.backButton.onClick += ButtonClick_Back;
}
