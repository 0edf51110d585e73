namespace EmberAndOath.Server;

/// <summary>A user who waits for a match.</summary>
/// <param name="Deck">Null for a made-up player.</param>
/// <param name="WithClan">True to wait for any other member of the user's clan.</param>
/// <param name="TeammateIds">The users to wait for.</param>
public sealed record QueueTicket(
    User User, QueueType Queue, string? EliminationMatchId, List<CardType>? Deck, bool WithClan, List<long> TeammateIds, long Since)
{
    /// <summary>Tickets with the same line can get into the same match.</summary>
    public (QueueType, string?) Line => (Queue, EliminationMatchId);

    public bool WaitsFor(QueueTicket other) => other.User != User && other.Line == Line
        && (WithClan ? other.WithClan && other.User.ClanId == User.ClanId : TeammateIds.Contains(other.User.Id));
}
