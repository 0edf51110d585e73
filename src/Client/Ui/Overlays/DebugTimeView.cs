/*
 * Checks the clock's offset in each frame, builds the pill when it is first needed, and hides it
 * while the offset is zero.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the game's date and time while a developer has shifted its clock.</summary>
public sealed class DebugTimeView : Component
{
    private SymbolPill? container;
    private long shownMinute;

    protected override void Update()
    {
        container?.Active = TimeUtils.Offset != 0;
        if (TimeUtils.Offset == 0)
            return;

        // The text is only made anew when the minute changes, not in each frame.
        long now = TimeUtils.GetTimestamp(withOffset: true), minute = now / ServerClock.MINUTE;
        if (minute == shownMinute)
            return;

        shownMinute = minute;
        container ??= UIManager.Instance.overlayUI.AddChild(new SymbolPill { Symbol = "Clock", Place = Place.At(Spot.BOTTOM_LEFT, 24, 24) });
        container.Text = Localization.Prepare(Formats.DateAndTime(now));
    }
}
