/*
 * Asks the server about events and turns the replies into typed results for the caller. A method
 * builds a record from the event requests and passes it to Ask; if the reply has data, Answer.To
 * gets a function that picks the callback's further arguments from it, and several arguments
 * travel as a tuple in the callback's order. IfThere marks values that a reply may lack. Some
 * results are handed on as JSON text and others as objects, so check which one a callback gets.
 */
using Bracket = System.Collections.Generic.Dictionary<int, System.Collections.Generic.List<EmberAndOath.Client.GameEventEliminationMatch>>;
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// The server names a refusal by one of these names, so renaming a member here breaks the match
/// with its replies.
/// </summary>
public enum GameEventModuleResult
{
    SUCCESS,
    INVALID_DATA,
    INSUFFICIENT_HARD_CURRENCY,
    /// <summary>
    /// Comes with data when inviting: InviteToGameEvent reads the id of the user concerned from it.
    /// </summary>
    ALREADY_HAS_TEAM,
    /// <summary>
    /// Also comes with data when inviting, in the same form as a new invitation.
    /// </summary>
    ALREADY_HAS_INVITATION_FROM_USER,
    INVITATION_REMOVED,
    JOIN_ALREADY_CLOSED,
    EVENT_REACHED_MAX_TEAMS,
    CONNECTION_FAILED,
    UNKNOWN_ERROR,
}

/// <summary>Tournaments and other events: joining, tickets, teams, brackets and rewards.</summary>
public static class GameEventModule
{
    /// <summary>
    /// Both lists are read without IfThere, so the reply is expected to contain both. The tuple's
    /// order must stay that of the callback's parameters: first the events, then the player's own
    /// records.
    /// </summary>
    public static ClientMessage GetGameEvents(Action<GameEventModuleResult, List<GameEvent>?, List<UserGameEvent>?> callback) =>
        Ask(new GetGameEventsMessage(), Answer.To(callback, data =>
            (data.Unpacked["gameEvents"].As<List<GameEvent>>(), data.Unpacked["userGameEvents"].As<List<UserGameEvent>>())));

    /// <summary>The auto-match and the bracket are null where the event has none.</summary>
    public static ClientMessage GetActiveGameEvent(
        GameEventType gameEventType, int serie,
        Action<GameEventModuleResult, List<UserGameEventPhase>?, List<UserGameEventInvitation>?, UserGameEventAutoMatch?, Bracket?> callback) =>
        Ask(new GetActiveGameEventMessage(gameEventType, serie), Answer.To(callback, data => (
            data.Unpacked["userGameEventPhases"].As<List<UserGameEventPhase>>(),
            data.Unpacked["userGameEventInvitations"].As<List<UserGameEventInvitation>>(),
            data.Unpacked["userGameEventAutoMatch"].IfThere?.As<UserGameEventAutoMatch>(),
            data.Unpacked["gameEventEliminationMatches"].IfThere?.As<Bracket>())));

    /// <summary>Gives the matches by round.</summary>
    public static ClientMessage GetGameEventEliminationMatches(
        GameEventType gameEventType, int serie, Action<GameEventModuleResult, Bracket?> callback) =>
        Ask(new GetGameEventEliminationMatchesMessage(gameEventType, serie), Answer.To(callback, data =>
            data.Unpacked["gameEventEliminationMatches"].As<Bracket>()));

    /// <summary>Gives the <see cref="UserGameEvent"/> and its first <see cref="UserGameEventPhase"/> as JSON.</summary>
    public static ClientMessage JoinGameEvent(GameEventType gameEventType, Action<GameEventModuleResult, string?, string?> callback) =>
        Ask(new JoinGameEventMessage(gameEventType), Answer.To(callback, data =>
            (data["userGameEvent"].Text, data["userGameEventPhase"].Text)));

    /// <summary>Gives the <see cref="UserGameEvent"/> as JSON.</summary>
    public static ClientMessage JoinEliminationEvent(GameEventType gameEventType, Action<GameEventModuleResult, string?> callback) =>
        Ask(new JoinEliminationEventMessage(gameEventType), Answer.To(callback, data => data["userGameEvent"].Text));

    /// <summary>
    /// The callback gets the result alone, so a caller that shows the player's event record can't
    /// refresh it from here.
    /// </summary>
    public static ClientMessage UseGameEventTicket(GameEventType gameEventType, Action<GameEventModuleResult> callback) =>
        Ask(new UseGameEventTicketMessage(gameEventType), callback);

    /// <summary>
    /// Sends no price or amount, just the event type, so the cost isn't the caller's to state.
    /// </summary>
    public static ClientMessage BuyGameEventTicket(GameEventType gameEventType, Action<GameEventModuleResult> callback) =>
        Ask(new BuyGameEventTicketMessage(gameEventType), callback);

    /// <summary>
    /// AskForReward takes the callback directly and supplies the RewardInfo, so no reading function
    /// is given here. The serie must be the run in which the reward was earned, as rewardIndex
    /// alone doesn't identify it.
    /// </summary>
    public static ClientMessage ClaimGameEventReward(
        GameEventType gameEventType, int serie, int rewardIndex, Action<GameEventModuleResult, RewardInfo?> callback) =>
        AskForReward(new ClaimGameEventRewardMessage(gameEventType, serie, rewardIndex), callback);

    /// <summary>
    /// Gives the invitation's id and JSON. With ALREADY_HAS_INVITATION_FROM_USER this is the earlier invitation; with ALREADY_HAS_TEAM
    /// it gives the id of the user who has a team.
    /// </summary>
    public static ClientMessage InviteToGameEvent(
        GameEventType gameEventType, IReadOnlyList<long> userIds, Action<GameEventModuleResult, string?, string?, long> callback) =>
        Ask(new InviteToGameEventMessage(gameEventType, userIds), Answer.To(callback, ReadInvitation)
            .When(GameEventModuleResult.ALREADY_HAS_INVITATION_FROM_USER, ReadInvitation)
            .When(GameEventModuleResult.ALREADY_HAS_TEAM, data => (null, null, data["userId"].As<long>())));

    /// <summary>
    /// Gives whether the team has joined the event. If so, also the <see cref="UserGameEvent"/> and, if there is one, its
    /// <see cref="UserGameEventPhase"/>, as JSON.
    /// </summary>
    public static ClientMessage AcceptGameEventInvitation(
        string invitationId, Action<GameEventModuleResult, bool, string?, string?> callback) =>
        Ask(new AcceptGameEventInvitationMessage(invitationId), Answer.To(callback, data =>
            data["joined"].As<bool>() ? (true, data["userGameEvent"].Text, data["userGameEventPhase"].IfThere?.Text) : default));

    /// <summary>
    /// invitationId is the first string that InviteToGameEvent gives to its callback.
    /// </summary>
    public static ClientMessage CancelGameEventInvitation(string invitationId, Action<GameEventModuleResult> callback) =>
        Ask(new CancelGameEventInvitationMessage(invitationId), callback);

    /// <summary>
    /// Takes an invitation's id like CancelGameEventInvitation but sends another kind of message,
    /// so the two calls aren't interchangeable.
    /// </summary>
    public static ClientMessage RejectGameEventInvitation(string invitationId, Action<GameEventModuleResult> callback) =>
        Ask(new RejectGameEventInvitationMessage(invitationId), callback);

    /// <summary>
    /// Here the whole data is the auto-match record, without a key around it and not packed.
    /// GetActiveGameEvent finds the same type under "userGameEventAutoMatch" in packed data, so the
    /// two readers can't be shared.
    /// </summary>
    public static ClientMessage JoinGameEventAutoMatch(
        GameEventType gameEventType, Action<GameEventModuleResult, UserGameEventAutoMatch?> callback) =>
        Ask(new JoinGameEventAutoMatchMessage(gameEventType), Answer.To(callback, data => data.As<UserGameEventAutoMatch>()));

    /// <summary>
    /// Needs no id from the auto-match record: the event type addresses it, as it does when
    /// joining.
    /// </summary>
    public static ClientMessage CancelGameEventAutoMatch(GameEventType gameEventType, Action<GameEventModuleResult> callback) =>
        Ask(new CancelGameEventAutoMatchMessage(gameEventType), callback);

    /// <summary>
    /// Serves both a new invitation and ALREADY_HAS_INVITATION_FROM_USER, so the callback sees one
    /// form for both. The data is used twice, parsed for the id and as raw text for the JSON:
    /// {"id":"abc"} gives "abc", that same text and 0. The 0 fills the place of the user id, which
    /// has a meaning only with ALREADY_HAS_TEAM.
    /// </summary>
    private static (string?, string?, long) ReadInvitation(Payload data) => (data.As<UserGameEventInvitation>().id, data.Text, 0);
}

public static class GameEventModuleResultMethods
{
    /// <summary>
    /// Goes through ResultTexts like the chat and connection results, so a new member of the enum
    /// needs a text there too.
    /// </summary>
    public static LocKey GetLocKey(this GameEventModuleResult result) => ResultTexts.Of(result);
}
