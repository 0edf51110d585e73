using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Reports once to the analytics which campaign led to the installation. While that isn't known, each start tries again.
/// </summary>
public sealed class AttributionHandler : Component
{
    protected override void Start()
    {
        if (!PersistentData.HasKey(Variables.INSTALL_DATA_SENT))
            StartRoutine(Send());
    }

    private static IEnumerator Send()
    {
        yield return Wait.Until(() => AnalyticsController.Instance.UserId is not null);
        ServiceCall.Try(() =>
        {
            if (AdjustAnalyticsProvider.GetAttribution() is not { } attribution)
                return;
            PersistentData.SetObject(Variables.INSTALL_DATA, attribution);
            AnalyticsController.Instance.SetInstallData(attribution);
            PersistentData.SetBool(Variables.INSTALL_DATA_SENT, true);
            PersistentData.Save();
        });
    }
}
