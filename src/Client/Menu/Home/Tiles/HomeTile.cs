namespace EmberAndOath.Client;

/// <summary>A tile on the home page that opens a feature, and shows whether something can be claimed there.</summary>
public abstract class HomeTile : MenuTile
{
    public const float WIDE = 670;

    private readonly ReadyMark ready;

    protected HomeTile(LocKey title, string symbol)
    {
        Title = Localization.Say(title);
        Symbol = symbol;
        Width = WIDE;
        ready = new ReadyMark(this, Icon);
    }

    public Transform IconTransform => Icon.Transform;

    protected static UserInfo User => InformationController.Instance.UserInfo;

    public void BindController(Action open) => onClick.SetListener(open);

    /// <param name="otherwise">The text if nothing is ready.</param>
    protected void ShowReady(bool isReady, string otherwise = "") =>
        ShowState(isReady, isReady ? Localization.Say(LocKey.HOME_READY) : otherwise);

    /// <summary>For tiles that show a text of their own even if something is ready.</summary>
    protected void ShowState(bool isReady, string words)
    {
        IsReady = isReady;
        Text = words;
        ready.Show(isReady);
    }
}
