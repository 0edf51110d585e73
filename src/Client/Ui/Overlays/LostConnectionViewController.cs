using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Keeps the player company while a lost connection is made again. The back key gives up.</summary>
public sealed class LostConnectionViewController() : UIModalViewController<LostConnectionView>(LostConnectionView.Build)
{
    public Signal connectionCanceledEvent = new();

    private Routine? blinking;

    public override void Open()
    {
        base.Open();
        blinking ??= StartRoutine(Blink());
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        StopRoutine(blinking);
        blinking = null;
    }

    public override void HandleNavigationBack()
    {
        base.HandleNavigationBack();
        connectionCanceledEvent.Invoke();
    }

    protected override void Connect() => view.cancelButton.onClick += HandleNavigationBack;

    // The fires go out one by one, and the last one keeps trying.
    private IEnumerator Blink()
    {
        foreach (Widget light in view.lights)
            light.Active = true;
        yield return Wait.Seconds(0.25f);
        foreach (Widget light in view.lights)
        {
            yield return Wait.Seconds(0.25f);
            light.Active = false;
        }

        while (true)
        {
            yield return Wait.Seconds(0.5f);
            view.lights[^1].Active = !view.lights[^1].Active;
        }
    }
}
