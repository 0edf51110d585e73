/*
 * Keeps one flag per award in PersistentData, keyed by type and identifier, where a missing flag
 * means unseen. Add sets all flags first and then saves once.
 */
namespace EmberAndOath.Client;

/// <summary>The awards that the player has seen on this device.</summary>
public static class SeenAwards
{
    public static bool Contains(UserAward award) => PersistentData.GetBool(KeyOf(award), false);

    public static void Add(IEnumerable<UserAward> awards)
    {
        foreach (UserAward award in awards)
            PersistentData.SetBool(KeyOf(award), true);
        PersistentData.Save();
    }

    private static string KeyOf(UserAward award) => $"{Variables.AWARD_SEEN}{award.awardType}_{award.identifier}";
}
