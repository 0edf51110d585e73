namespace EmberAndOath.Client;

/// <summary>A title bar, and the room for the screens below it.</summary>
public sealed class PlayView : View
{
    public TitleBar titleBar = null!;
    public Box content = null!;

    public Signal OnBack = new();

    public void SetTitle(string text) => titleBar.Text = Localization.Prepare(text);

    public void ButtonClick_Back() => OnBack.Invoke();

    protected override void Awake() => titleBar.backButton.onClick += ButtonClick_Back;
}
