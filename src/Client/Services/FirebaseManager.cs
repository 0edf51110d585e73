/*
 * Start runs the check as a routine. Initialized and Failed are both false until it ends, then
 * exactly one is true, so code that depends on the backend waits for UntilKnown first and then
 * reads Failed.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Checks at the start whether the backend for crash reports, analytics and push messages can be used.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    public bool Initialized { get; private set; }

    public bool Failed { get; private set; }

    public IWait UntilKnown() => Wait.Until(() => Initialized || Failed);

    protected override void Start() => StartRoutine(Check());

    private IEnumerator Check()
    {
        Task<string> check = PlatformServices.Backend.CheckAndFixDependencies();
        yield return Wait.For(check);
        // Result would throw for a failed or cancelled task, so the error's message takes the
        // status's place.
        string dependencyStatus = check.IsCompletedSuccessfully ? check.Result : check.Exception?.InnerException?.Message ?? "Cancelled";
        Initialized = dependencyStatus == IMobileBackend.AVAILABLE;
        Failed = !Initialized;
        if (Failed)
            Log.Error($"Could not resolve all Firebase dependencies: {dependencyStatus}");
    }
}
