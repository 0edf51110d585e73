/*
 * Posts an achievement's progress to its service and hands the callback the result alone, which
 * GetLocKey turns into a text through the table in ResultTexts.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum AchievementServiceResult { SUCCESS = 0, INVALID_DATA = 1, CONNECTION_FAILED = 2, UNKNOWN_ERROR = 3 }

/// <summary>Reports progress of achievements, which only the client can count.</summary>
public static class AchievementService
{
    /// <summary>
    /// The parameter names become the member names of the request, so renaming one changes what is
    /// sent.
    /// </summary>
    public static void SetAchievementProgress(AchievementType achievementType, int progress, Action<AchievementServiceResult> callback) =>
        Post("/api/achievement/setAchievementProgress", new { achievementType, progress }, callback);

    public static LocKey GetLocKey(this AchievementServiceResult result) => ResultTexts.Of(result);
}
