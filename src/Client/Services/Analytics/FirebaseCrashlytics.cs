/*
 * Start runs a routine that waits twice: first until the outcome of the Firebase start is known,
 * giving up if it failed, and then until the player's information has been loaded, since the id
 * and country are read from it.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Adds the player's id and country to crash reports.</summary>
public sealed class FirebaseCrashlytics : Component
{
    protected override void Start() => StartRoutine(Tag());

    private static IEnumerator Tag()
    {
        yield return FirebaseManager.Instance.UntilKnown();
        if (FirebaseManager.Instance.Failed)
            yield break;
        yield return Wait.Until(() => InformationController.Instance.Initialized);
        AccountInfo account = InformationController.Instance.UserInfo.accountInfo;
        ServiceCall.Try(() =>
        {
            PlatformServices.CrashReports.SetUserId($"{account.userId}");
            PlatformServices.CrashReports.SetCustomKey("User", $"{account.userId}");
            // A null or empty country code leaves the key out.
            if (account.countryCode is { Length: > 0 } country)
                PlatformServices.CrashReports.SetCustomKey("Country", country);
        });
    }
}
