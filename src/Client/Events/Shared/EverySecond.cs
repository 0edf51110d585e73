using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Calls an action every second while its object is active, for texts with a time. The first call comes after one second.</summary>
public sealed class EverySecond(Action write) : Component
{
    protected override void OnEnable() => StartRoutine(Repeat());

    protected override void OnDisable() => StopAllRoutines();

    private IEnumerator Repeat()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            write();
        }
    }
}
