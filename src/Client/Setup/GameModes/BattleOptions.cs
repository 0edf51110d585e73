namespace EmberAndOath.Client;

/// <param name="fastMatch">It ends after a number of rounds.</param>
public readonly record struct BattleOptions(bool fastMatch);
