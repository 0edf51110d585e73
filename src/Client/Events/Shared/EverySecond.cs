using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Keeps what follows the clock up to date while its object is shown. Whoever gets new data writes it at once by itself.</summary>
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
