namespace EmberAndOath.Client;

/// <summary>
/// The rounds of a finished match, and its state before each of them. A position is the number of rounds that have been played. A state is
/// stored once the replay has reached it, or once it was needed for a jump.
/// </summary>
public sealed class ReplayRecord(IReadOnlyList<string> rounds, MapData map)
{
    private readonly Dictionary<int, string> snapshots = [];

    public int LastPosition => rounds.Count;

    /// <summary>The actions of the round that is played next at a position.</summary>
    public List<PlayerAction> ReadRound(int position) => RulesJson.Read<List<PlayerAction>>(rounds[position]);

    /// <summary>Throws if this version can't read one of the rounds, so that the viewer learns it before the replay begins.</summary>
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

    /// <summary>The match as JSON. The rounds since the last stored state are played for it without being shown.</summary>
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
