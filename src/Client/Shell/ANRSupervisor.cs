/*
 * Start only subscribes to OnInformationInitialized; CreateSupervisor reads the configuration when
 * that signal arrives and then creates and starts the platform's watchdog.
 */
namespace EmberAndOath.Client;

/// <summary>Starts the watchdog after connecting, if the server's configuration asks for it.</summary>
public sealed class ANRSupervisor : Component
{
    /// <summary>
    /// Stays null if the configuration doesn't ask for the watchdog, and ForceAnr then does
    /// nothing.
    /// </summary>
    private IWatchdog? anrSupervisor;

    public void CreateSupervisor()
    {
        if (!InformationController.Instance.GameData.useAnrSupervisor)
            return;

        Log.Info("ANRSupervisor: CreateSupervisor");
        anrSupervisor = PlatformServices.Watchdog;
        anrSupervisor.Create();
        anrSupervisor.Start();
    }

    public void ForceAnr() => anrSupervisor?.GenerateAnrOnMainThreadTest();

    protected override void Start() => WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, CreateSupervisor);
}
