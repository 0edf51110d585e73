namespace EmberAndOath.Client;

/// <summary>
/// The rounds of a finished match, and its state before each of them. A position counts the rounds that have been played; a state
/// is kept once it has been seen or worked out.
/// </summary>
public sealed class ReplayRecord(IReadOnlyList<string> rounds, MapData map)
{
    private readonly Dictionary<int, string> snapshots = [];

    public int LastPosition => rounds.Count;

    /// <summary>What is played next at a position.</summary>
    public List<PlayerAction> ReadRound(int position) => RulesJson.Read<List<PlayerAction>>(rounds[position]);

    /// <summary>Throws if there is a round that this version can't play: better now than when the viewer gets there.</summary>
    public void Check()
    {
        for (int position = 0; position < rounds.Count; position++)
            ReadRound(position);
    }

    public void Keep(int position, Game game)
    {
        if (!snapshots.ContainsKey(position))
            snapshots[position] = game.Write();
    }

    public int FindClosestSnapshot(int position) => snapshots.Keys.Where(kept => kept < position).Max();

    /// <summary>The match as JSON. Rounds that nobody has seen yet are played for it, unseen.</summary>
    public string GetSnapshot(int position)
    {
        if (snapshots.TryGetValue(position, out string? known))
            return known;

        int start = FindClosestSnapshot(position);
        Game game = Game.Read(snapshots[start], map, GameContext.REPLAY);
        for (int round = start; round < position; round++)
        {
            RoundPlay.Play(game, ReadRound(round));
            Keep(round + 1, game);
        }
        return snapshots[position];
    }
}
