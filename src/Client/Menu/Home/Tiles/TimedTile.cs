/*
 * Keeps a tile current by polling while it is enabled: one routine renews the label each second,
 * another compares the bell icon with the notification setting every five seconds. Subclasses
 * supply IsAvailable and SecondsLeft, from which UpdateLabel chooses the ready mark or the
 * countdown.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A tile for a feature that is available again after some time. Shows the time left, and an icon if notifications are disabled.</summary>
public abstract class TimedTile : HomeTile
{
    private const float NOTIFICATION_SECONDS = 5;

    private readonly SymbolImage notificationDisabledIcon = new()
    {
        Symbol = "Bell", Color = Palette.TEXT_FAINT, Place = Place.At(Spot.BOTTOM_RIGHT, 34, 30, 48, 48), Active = false,
        Children = [new Strike { Place = Place.Fill() }],
    };

    protected TimedTile(LocKey title, string symbol) : base(title, symbol) => AddChild(notificationDisabledIcon);

    protected abstract bool IsAvailable { get; }

    protected abstract int SecondsLeft { get; }

    private static bool CanNotify => NotificationManager.Instance.NotificationsEnabled;

    public void SayNotYet(LocKey withNotifications, LocKey withoutNotifications) =>
        LockHint.Show(CanNotify ? withNotifications : withoutNotifications, Icon, TooltipSide.LEFT);

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(Routines.Every(1, () =>
        {
            // The label is computed from the player's record, so a tick without a signed-in player
            // is skipped.
            if (InformationController.SignedInUser is not null)
                UpdateLabel();
        }));
        StartRoutine(Routines.Every(NOTIFICATION_SECONDS, () => notificationDisabledIcon.Active = !CanNotify));
    }

    /// <summary>
    /// SecondsLeft is read even if the feature is available, so it has to return a value then too.
    /// </summary>
    protected virtual void UpdateLabel() => ShowReady(IsAvailable, Localization.Prepare(Countdown.Plain(SecondsLeft)));

    /// <summary>Crosses the symbol out.</summary>
    private sealed class Strike : Widget
    {
        public Strike() => Touchable = false;

        protected override void Draw(SKCanvas canvas)
        {
            // Turning the canvas about the centre makes diagonals of two upright bars. The 12 wide
            // one is drawn first and leaves a rim of 3 on each side of the 6 wide one.
            canvas.RotateDegrees(45, Width / 2, Height / 2);
            canvas.Fill(SKRect.Create(Width / 2 - 6, -6, 12, Height + 12), Palette.SOOT_1);
            canvas.Fill(SKRect.Create(Width / 2 - 3, -6, 6, Height + 12), Palette.TEXT_FAINT);
        }
    }
}
