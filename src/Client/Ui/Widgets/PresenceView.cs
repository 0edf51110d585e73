/*
 * Reads a player's presence again and again and turns it into a state and a wording for its one
 * PresenceLine. Init stores whose presence to show and draws it at once; the routine started in
 * OnEnable then repeats UpdateUI, so the elapsed time keeps growing even if the presence itself
 * doesn't change. The presence isn't kept between refreshes.
 */
using static EmberAndOath.Rules.PresenceState;

namespace EmberAndOath.Client;

/// <summary>Shows what a player is doing, and updates itself every second.</summary>
public sealed class PresenceView : Widget
{
    private const float REFRESH_SECONDS = 1;

    private readonly PresenceLine line = new() { Place = Place.Fill(), Active = false };
    private long userId;
    private bool hideIfMissing = true;

    public PresenceView()
    {
        AddChild(line);
        (Width, Height) = (560, 60);
    }

    /// <summary>Whether it is on a light background. Must be set before <see cref="Init"/>.</summary>
    public bool IsOnVellum { get; set; }

    public void Init(long userId, bool hideIfMissing)
    {
        (this.userId, this.hideIfMissing) = (userId, hideIfMissing);
        UpdateUI();
    }

    public void UpdateUI()
    {
        UserPresence? presence = InformationController.HasInstance ? InformationController.Instance.GetPresence(userId) : null;
        // Without a presence the line is hidden, or shows OFFLINE with no wording if hideIfMissing
        // is false.
        line.Active = presence is not null || !hideIfMissing;
        if (line.Active)
            line.Show(presence?.state ?? OFFLINE, presence is null ? "" : Describe(presence), IsOnVellum);
    }

    protected override void OnEnable() => StartRoutine(Routines.Every(REFRESH_SECONDS, UpdateUI));

    /// <summary>
    /// The guarded OFFLINE arm has to come first: 59 seconds reads as just now, 60 as a duration. A
    /// match without a long "matchStart" counts from now, so it shows zero seconds.
    /// </summary>
    private static string Describe(UserPresence presence) => presence.state switch
    {
        OFFLINE when SecondsSince(presence.lastSeenDate) < 60 => Localization.Say(LocKey.PRESENCE_STATE_OFFLINE_JUST_NOW),
        OFFLINE => Lasting(OFFLINE, presence.lastSeenDate),
        RANKED_MATCH or LOCAL_MATCH or FRIENDLY_MATCH or EVENT_MATCH =>
            Lasting(presence.state, presence.data.GetValueOrDefault("matchStart") as long? ?? ServerClock.Now),
        _ => Localization.Say(presence.state.GetLocKey()),
    };

    private static string Lasting(PresenceState state, long since) =>
        Localization.Say(state.GetLocKey(), StringUtils.GetShortTimeString(SecondsSince(since), Localization.SelectedLanguageCursive));

    /// <summary>
    /// Whole seconds, rounded down. A date ahead of the server's clock counts as 0, not as a
    /// negative time.
    /// </summary>
    private static long SecondsSince(long date) => Math.Max(0, ServerClock.Now - date) / ServerClock.SECOND;
}
