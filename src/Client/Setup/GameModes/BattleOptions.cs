namespace EmberAndOath.Client;

/// <param name="fastMatch">Whether the match ends after a fixed number of rounds.</param>
public readonly record struct BattleOptions(bool fastMatch);
