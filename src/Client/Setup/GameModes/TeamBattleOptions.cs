namespace EmberAndOath.Client;

/// <summary>With whom the player wants to form a team. If both are false, with anybody; if both are true, with a member of his clan.</summary>
public readonly record struct TeamBattleOptions(bool playWithClan = false, bool playWithFriend = false);
