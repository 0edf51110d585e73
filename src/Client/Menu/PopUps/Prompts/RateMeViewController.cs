/*
 * Decides whether a request to rate the game is due, and remembers that it was made. The
 * conditions are chained with &&, and one that fails logs its reason through ShowRule.Skip, which
 * returns false. PersistentData holds the version of the last request and the earliest time for
 * the next.
 */
namespace EmberAndOath.Client;

/// <summary>Asks players who have won a few matches to rate the game, at most once per version and once a week.</summary>
public sealed class RateMeViewController() : UIModalViewController<RateMeView>(RateMeView.Build)
{
    private const int MATCHES = 5;

    private static long Now => TimeUtils.GetTimestamp(withOffset: false);

    /// <summary>Whether the store's dialog is due.</summary>
    public bool ShouldShowNative() => InformationController.SignedInUser is { statsInfo: var stats } && IsTime()
        && (stats.BattleAndTutorialWins >= MATCHES || ShowRule.Skip($"Skip rate me (not enough matches). {stats.BattleAndTutorialWins} < {MATCHES}"))
        && IsNewVersion();

    /// <summary>Whether the game's own dialog is due. It isn't used in this edition.</summary>
    public bool ShouldShow() => InformationController.SignedInUser is { statsInfo: var stats }
        && (!PersistentData.HasKey(Variables.RATE_ME_FINISHED) || ShowRule.Skip("Skip rate me (finished)")) && IsTime()
        && (stats.RankedMatchPlayed >= MATCHES || ShowRule.Skip("Skip rate me (not enough matches)"))
        && IsNewVersion();

    public void ShowNativeRateMe()
    {
        Log.Info("ShowNativeRateMe");
        // Saved before the store is asked, so that a failed request counts too and isn't repeated
        // at once. It is saved again if both steps end without an error.
        SaveRateMeInfo();
        PlatformServices.Review.Request(Then(() => PlatformServices.Review.Launch(Then(SaveRateMeInfo))));
    }

    public void SaveRateMeInfo()
    {
        PersistentData.SetString(Variables.LAST_RATE_ME_PATCH, VersionUtils.ApplicationVersion);
        Postpone();
    }

    public override void Open()
    {
        base.Open();
        Postpone();
    }

    public void Rate(int stars)
    {
        SaveRateMeInfo();
        Close();
    }

    protected override void Connect() => view.BindController(Close, Rate);

    private static Action<string?> Then(Action next) => error =>
    {
        if (error is null)
            next();
        else
            Log.Error(error);
    };

    private static void Postpone()
    {
        PersistentData.SetLong(Variables.NEXT_RATE_ME, Now + Constants.RATE_ME_REMIND_ME_DELAY_D * ServerClock.DAY);
        PersistentData.Save();
    }

    /// <summary>
    /// Without a stored time the default is 0, so the first request needn't wait.
    /// </summary>
    private static bool IsTime() => PersistentData.GetLong(Variables.NEXT_RATE_ME, 0) <= Now || ShowRule.Skip("Skip rate me (time)");

    /// <summary>
    /// Not a pure check: if no version is stored, it stores the current one and returns true, so a
    /// second call in the same version returns false. It therefore has to stay last in the chains,
    /// where it is reached only if all else allows the request.
    /// </summary>
    private static bool IsNewVersion()
    {
        if (PersistentData.GetString(Variables.LAST_RATE_ME_PATCH, null) is { } asked)
            return asked != VersionUtils.ApplicationVersion || ShowRule.Skip("Skip rate me (already shown this patch)");

        PersistentData.SetString(Variables.LAST_RATE_ME_PATCH, VersionUtils.ApplicationVersion);
        PersistentData.Save();
        return true;
    }
}
