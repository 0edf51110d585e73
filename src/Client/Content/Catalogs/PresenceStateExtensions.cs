/*
 * Maps a friend's state to a text, a coloured dot and whether the match can be watched. Each
 * answer has its own list of states, so a new state must be considered in all three: until then it
 * gets the ERROR text, a green dot and no spectating.
 */
using static EmberAndOath.Rules.PresenceState;

namespace EmberAndOath.Client;

/// <summary>The texts and signs for what a friend is doing.</summary>
public static class PresenceStateExtensions
{
    extension(PresenceState type)
    {
        // Waiting in a queue reads the same as being in the menu.
        public LocKey GetLocKey() => type switch
        {
            OFFLINE => LocKey.PRESENCE_STATE_OFFLINE,
            MENU or QUEUE => LocKey.PRESENCE_STATE_MENU,
            RANKED_MATCH => LocKey.PRESENCE_STATE_RANKED_MATCH,
            LOCAL_MATCH => LocKey.PRESENCE_STATE_LOCAL_MATCH,
            FRIENDLY_MATCH => LocKey.PRESENCE_STATE_FRIENDLY_MATCH,
            MATCH_LOBBY => LocKey.PRESENCE_STATE_MATCH_LOBBY,
            EVENT_MATCH => LocKey.PRESENCE_STATE_EVENT_MATCH,
            REPLAY => LocKey.PRESENCE_STATE_REPLAY,
            LIVE => LocKey.PRESENCE_STATE_LIVE,
            _ => LocKey.ERROR,
        };

        /// <summary>A dot: green for available, red for busy, grey for offline.</summary>
        public Sprite? GetSprite() => Artwork.Picture(type switch
        {
            RANKED_MATCH or LOCAL_MATCH or FRIENDLY_MATCH or EVENT_MATCH or REPLAY or LIVE => "RedDot_Icon",
            OFFLINE => "GreyDot_Icon",
            _ => "GreenDot_Icon",
        });

        // Narrower than the red dot: LOCAL_MATCH, REPLAY and LIVE count as busy but can't be
        // watched.
        public bool CanSpectate() => type is RANKED_MATCH or FRIENDLY_MATCH or EVENT_MATCH;
    }
}
