namespace EmberAndOath.Client;

/// <summary>The player's banner between the player's troops, and the way into a match.</summary>
public sealed class OfflineHomeView : View
{
    public EmberButton playButton = null!, goOnlineButton = null!;

    public Signal OnPlay = new(), OnGoOnline = new();

    protected override void Awake()
    {
        playButton.onClick += OnPlay.Invoke;
        goOnlineButton.onClick += OnGoOnline.Invoke;
    }
}
