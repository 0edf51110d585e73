namespace EmberAndOath.Client;

/// <summary>The player's banner between the player's troops, and the way into a match.</summary>
public sealed class OfflineHomeView : View
{
    public EmberButton playButton = null!, goOnlineButton = null!;

    public Signal OnPlay = new(), OnGoOnline = new();

    public void BindController(Action play, Action goOnline)
    {
        OnPlay.SetListener(play);
        OnGoOnline.SetListener(goOnline);
    }

    public void ButtonClick_Play() => OnPlay.Invoke();

    public void ButtonClick_GoOnline() => OnGoOnline.Invoke();

    protected override void Awake()
    {
        playButton.onClick += ButtonClick_Play;
        goOnlineButton.onClick += ButtonClick_GoOnline;
    }
}
