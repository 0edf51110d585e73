namespace EmberAndOath.Client;

// What services send to change the account. These requests have types because their values are needed again if the answer is lost.

internal sealed record AboutUser(long userId);
internal sealed record AboutRole(long userId, ClanRole clanRole);
internal sealed record AboutClan(string clanId);
internal sealed record AboutClanForm(
    string name, string description, AvatarType shieldAvatarType, int shieldColor, ClanJoinType joinType, int requiredPoints, ClanLanguage language);
internal sealed record AboutCard(CardType cardType);
internal sealed record AboutTask(string taskId, int hardReward);
internal sealed record AboutMission(int slot);
internal sealed record AboutWaitingMission(int slot, int hardCurrencyUsed);
internal sealed record AboutPass(int season);
internal sealed record AboutPassStep(int season, int step, bool paid);
