namespace EmberAndOath.Client;

// Requests between the queue and the start of the match.

public sealed record MatchConfirmMessage(long matchId) : ClientMessage;
public sealed record MapVoteMessage(long matchId, MapType mapType) : ClientMessage;
public sealed record ChangeMatchDeckMessage(long matchId, IReadOnlyList<CardType> deck, IReadOnlyList<int> cardLevels) : ClientMessage;
