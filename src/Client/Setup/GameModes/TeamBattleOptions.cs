namespace EmberAndOath.Client;

/// <summary>With whom to form a team. Without either wish it is anybody; with both, the clan.</summary>
public readonly record struct TeamBattleOptions(bool playWithClan = false, bool playWithFriend = false);
