namespace EmberAndOath.Client;

/// <summary>A tile for what comes back after a while. It counts the time, and shows when the game can't call the player for it.</summary>
public abstract class TimedTile : HomeTile
{
    private const float NOTIFICATION_SECONDS = 5;

    private readonly SymbolImage notificationDisabledIcon = new()
    {
        Symbol = "SoundOff", Color = Palette.TEXT_FAINT, Place = Place.At(Spot.BOTTOM_RIGHT, 34, 30, 48, 48), Active = false,
    };

    protected TimedTile(LocKey title, string symbol) : base(title, symbol) => AddChild(notificationDisabledIcon);

    protected abstract bool IsAvailable { get; }

    protected abstract int SecondsLeft { get; }

    private static bool CanCall => NotificationManager.Instance.NotificationsEnabled;

    public void SayNotYet(LocKey promise, LocKey withoutNotifications) =>
        LockHint.Show(CanCall ? promise : withoutNotifications, Icon, TooltipSide.LEFT);

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(Routines.Every(1, () =>
        {
            if (InformationController.SignedInUser is not null)
                UpdateLabel();
        }));
        StartRoutine(Routines.Every(NOTIFICATION_SECONDS, () => notificationDisabledIcon.Active = !CanCall));
    }

    protected virtual void UpdateLabel() => ShowReady(IsAvailable, Localization.Prepare(Countdown.Plain(SecondsLeft)));
}
