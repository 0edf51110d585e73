/*
 * Wraps a draft request in its message and passes it to Ask, which sends it and later turns the
 * reply into a PlayerDraftModuleResult for the callback.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// Refusals are recognised by name: code 400 with the message "NOT_IN_DRAFT" is parsed to that
/// value, while a message that matches no name here ends as UNKNOWN_ERROR.
/// </summary>
public enum PlayerDraftModuleResult { SUCCESS, INVALID_DATA, NOT_IN_DRAFT, CONNECTION_FAILED, UNKNOWN_ERROR }

/// <summary>What players do between the queue and the start of the match: confirm, vote for a map, change their deck.</summary>
public static class PlayerDraftModule
{
    public static ClientMessage MatchConfirm(long matchId, Action<PlayerDraftModuleResult>? callback = null) =>
        Ask(new MatchConfirmMessage(matchId), callback);

    public static ClientMessage MapVote(long matchId, MapType mapType, Action<PlayerDraftModuleResult>? callback = null) =>
        Ask(new MapVoteMessage(matchId, mapType), callback);

    public static ClientMessage ChangeMatchDeck(
        long matchId, IReadOnlyList<CardType> deck, IReadOnlyList<int> cardLevels, Action<PlayerDraftModuleResult> callback) =>
        Ask(new ChangeMatchDeckMessage(matchId, deck, cardLevels), callback);
}

public static class PlayerDraftModuleResultMethods
{
    public static LocKey GetLocKey(this PlayerDraftModuleResult result) => ResultTexts.Of(result);
}
