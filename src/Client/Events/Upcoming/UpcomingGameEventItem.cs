namespace EmberAndOath.Client;

/// <summary>An event with the time until it starts. Its dot means that the player will get no notification then.</summary>
public sealed class UpcomingGameEventItem : EventNotice, IPoolObject<GameEvent>
{
    /// <summary>Null for an event without a date.</summary>
    private long? nextActivationTime;

    public UpcomingGameEventItem()
    {
        phaseLabel.Symbol = "Calendar";
        HasLongTime = true;
        playButton.IsGreyed = true;   // it only says whether there will be a notification
        playButton.onClick += ButtonClick_Play;
    }

    public void Initialize(GameEvent gameEvent)
    {
        nextActivationTime = gameEvent.NextStart;
        phaseLabel.Active = nextActivationTime is not null;
        phaseLabel.Text = nextActivationTime is { } start ? Localization.Prepare(Formats.DateAndTime(start)) : "";
        ShowNotice(gameEvent);
    }

    public void ButtonClick_Play() => LockHint.Show(
        NotificationManager.Instance.NotificationsEnabled ? LocKey.GAME_EVENT_NOT_AVAILABLE : LocKey.GAME_EVENT_ENABLE_NOTIFICATIONS,
        playButton, TooltipSide.BOTTOM_LEFT);

    protected override void ShowTime()
    {
        playButton.Text = nextActivationTime is { } start
            ? Localization.Say(LocKey.GAME_EVENT_STARTS_IN, "<size=75%>",
                StringUtils.GetShortTimeStringFull(ServerClock.SecondsUntil(start)), "</size>")
            : Localization.Say(LocKey.GAME_EVENT_COMING_SOON);
        alertIcon.Active = !NotificationManager.Instance.NotificationsEnabled;
    }
}
