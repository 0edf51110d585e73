/*
 * Looks up an invitation state's text and colour in one table, so the two can't get out of step.
 */
using SkiaSharp;
using static EmberAndOath.Rules.GameEventInvitationState;

namespace EmberAndOath.Client;

/// <summary>The texts and colours for the states of an invitation to a team.</summary>
public static class GameEventInvitationStateExtensions
{
    /// <summary>
    /// Must stay above CATALOG: static fields are initialized in textual order, and the table
    /// copies these colours.
    /// </summary>
    private static readonly SKColor WAITING = new(160, 160, 160), JOINED = new(44, 176, 30), LOST = new(210, 45, 0);

    private static readonly Dictionary<GameEventInvitationState, (LocKey Name, SKColor Color)> CATALOG = new()
    {
        [INVITED] = (LocKey.GAME_EVENT_INVITATION_INVITED, WAITING),
        [ACCEPTED] = (LocKey.GAME_EVENT_INVITATION_ACCEPTED, JOINED),
        [REJECTED] = (LocKey.GAME_EVENT_INVITATION_REJECTED, LOST),
        [ALREADY_HAS_TEAM] = (LocKey.GAME_EVENT_INVITATION_ALREADY_HAS_TEAM, LOST),
    };

    extension(GameEventInvitationState type)
    {
        public LocKey GetLocKey() => Find(type).Name;

        public SKColor GetColor() => Find(type).Color;
    }

    /// <summary>
    /// Throws for a state without an entry, so a new state must be added to CATALOG before it is
    /// shown.
    /// </summary>
    private static (LocKey Name, SKColor Color) Find(GameEventInvitationState type) =>
        CATALOG.TryGetValue(type, out var entry) ? entry : throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
