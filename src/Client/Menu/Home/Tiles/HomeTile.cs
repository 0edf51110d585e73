namespace EmberAndOath.Client;

/// <summary>A tile of the home page: it leads to a feature, and says whether something waits there.</summary>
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

    /// <param name="otherwise">What it says while nothing waits.</param>
    protected void ShowReady(bool isReady, string otherwise = "") =>
        ShowState(isReady, isReady ? Localization.Say(LocKey.HOME_READY) : otherwise);

    /// <summary>For a tile that has more to say than that something waits.</summary>
    protected void ShowState(bool isReady, string words)
    {
        IsReady = isReady;
        Text = words;
        ready.Show(isReady);
    }
}
