namespace EmberAndOath.Client;

/// <summary>What all pages of events have: a poster with the time and the main button, and the rewards.</summary>
public abstract class EventPageView : View
{
    public EventPoster poster = null!;
    public SymbolPill phaseLabel = null!;
    public Caption descriptionLabel = null!;
    public EmberButton playButton = null!;
    public RoundButton closeButton = null!;
    public ObjectPool<GameEventRewardItem, GameEventRewardInfo> rewardPool = null!;

    public Signal<GameEvent, int> OnPlayJoinOrRewards = new();
    public Signal OnClose = new();

    public GameEvent gameEvent { get; private set; } = null!;

    public int serie { get; private set; }

    protected static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>The entry of the player's team; null if it hasn't joined.</summary>
    protected UserGameEvent? Entry => gameEvent.EntryIn(serie);

    public void Show(GameEvent gameEvent, int serie)
    {
        this.gameEvent = gameEvent;
        this.serie = serie;
        Show();
        EventUpdated();
    }

    public virtual void EventUpdated() => UpdateUI();

    public virtual void UpdateUI()
    {
        poster.ShowEvent(gameEvent, serie);
        rewardPool.Set(gameEvent.rewards.Select((reward, index) => new GameEventRewardInfo(index, reward, gameEvent.type, IsHighlight(index))));
        FollowTime();
    }

    public void ButtonClick_PlayJoinOrRewards() => OnPlayJoinOrRewards.Invoke(gameEvent, serie);

    public void ButtonClick_Close() => OnClose.Invoke();

    protected override void Awake()
    {
        playButton.onClick += ButtonClick_PlayJoinOrRewards;
        closeButton.onClick += ButtonClick_Close;
        SceneObject.Add(new EverySecond(FollowTime));
    }

    /// <summary>Called every second, and when the page is updated.</summary>
    protected abstract void ShowTime();

    protected virtual bool IsHighlight(int rewardIndex) => false;

    private void FollowTime()
    {
        ShowTime();
        playButton.IsGreyed = gameEvent.ObstacleIn(serie) is not null;
    }
}
