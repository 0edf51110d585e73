namespace EmberAndOath.Server;

/// <summary>A user who waits for a match.</summary>
/// <param name="Deck">None for a made-up player.</param>
/// <param name="WithClan">Waits for anybody of the clan.</param>
/// <param name="TeammateIds">Waits for these.</param>
public sealed record QueueTicket(
    User User, QueueType Queue, string? EliminationMatchId, List<CardType>? Deck, bool WithClan, List<long> TeammateIds, long Since)
{
    /// <summary>Those with the same can meet in a match.</summary>
    public (QueueType, string?) Line => (Queue, EliminationMatchId);

    public bool WaitsFor(QueueTicket other) => other.User != User && other.Line == Line
        && (WithClan ? other.WithClan && other.User.ClanId == User.ClanId : TeammateIds.Contains(other.User.Id));
}
