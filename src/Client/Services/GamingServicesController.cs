using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Starts the online services that purchases need.</summary>
public sealed class GamingServicesController : Component
{
    private const string ENVIRONMENT = "production";

    /// <summary>Stays false when the services couldn't be started.</summary>
    public bool Initialized { get; private set; }

    protected override void Start() => StartRoutine(Initialize());

    private IEnumerator Initialize()
    {
        Task starting = PlatformServices.GamingServices.Initialize(ENVIRONMENT);
        yield return Wait.For(starting);
        Initialized = starting.IsCompletedSuccessfully;
        if (!Initialized)
            Log.Error("The gaming services can't be started", starting.Exception?.InnerException ?? new TaskCanceledException());
    }
}
